import page from './page/chart.html';

export default page;
