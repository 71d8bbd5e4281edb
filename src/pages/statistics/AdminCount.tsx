import { titleOnly } from '@/components/routes';

export default titleOnly('');
