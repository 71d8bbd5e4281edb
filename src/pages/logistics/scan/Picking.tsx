import { ApiNext } from '@/services/endpoints';
import { second, step } from './flows';
import { ScanList } from './ScanList';
import type { ScanFlow } from './useScan';

const flow: ScanFlow = {
  title: '扫码拣货',
  request: step(ApiNext.ScanCodeJianHuo, '拣货中'),
  done: () => ({}),
  failed: { say: '拣货失败', leaveAfter: second },
};

export default function Picking() {
  return <ScanList flow={flow} path={ApiNext.JianHuo_List} />;
}
