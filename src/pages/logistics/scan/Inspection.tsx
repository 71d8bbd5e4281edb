import { step } from './flows';
import { ScanList } from './ScanList';
import type { ScanFlow } from './useScan';

const flow: ScanFlow = {
  title: '扫码验货',
  request: step('houqin/houqinxs.ashx?action=YanHuo', '开始验货'),
  done: () => ({ say: '开始验货' }),
  failed: { step: '扫码' },
};

export default function Inspection() {
  return <ScanList flow={flow} path="houqin/houqinxs.ashx?action=List_YanHuo" />;
}
