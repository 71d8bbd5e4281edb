import page from './page/reader.html';

export default page;
