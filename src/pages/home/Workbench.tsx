import { titleOnly } from '@/components/routes';

export default titleOnly('工作台');
