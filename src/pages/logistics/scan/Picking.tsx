import { second, step } from './flows';
import { ScanList } from './ScanList';
import type { ScanFlow } from './useScan';

const flow: ScanFlow = {
  title: '扫码拣货',
  request: step('houqin/houqinxs.ashx?action=JianHuo', '拣货中'),
  done: () => ({}),
  failed: { step: '拣货', leaveAfter: second },
};

export default function Picking() {
  return <ScanList flow={flow} path="houqin/houqinxs.ashx?action=List_JianHuo" />;
}
