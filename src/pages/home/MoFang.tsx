import { titleOnly } from '@/components/routes';

export default titleOnly('魔方');
