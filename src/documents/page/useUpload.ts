import { uploadPictures } from '@/components/media/upload';
import { useSteady } from '@/platform/useSteady';
import { $ShowToast } from '@/services/events';
import { textOf } from '@/services/format';
import type { BillRecord } from '@/services/rows';
import type { ShownBill } from './useBill';

/** Uploads pictures to the document on screen, or to the line that is given. */
export type Upload = (line?: BillRecord) => void;

/**
 * They go where the user was when choosing them, also when another document has come on screen meanwhile. There must be a
 * document to send them to.
 */
export function useUpload(
  { BillPage, id: BillID, head, failed, isWalking }: ShownBill,
  done: (line?: BillRecord) => void,
): Upload {
  const finish = useSteady(done);
  return useSteady((line) => {
    if (!head || isWalking) {
      const text = failed && !isWalking ? '单据加载失败，无法上传' : '单据加载中，请稍后上传';
      return $ShowToast({ type: 'warning', text });
    }
    const document = { BillPage, BillID, PENO: textOf(head.PENO) };
    if (!line) return uploadPictures(document, () => finish());
    const [id, imageid] = [textOf(line.id), textOf(line.imageid)];
    const picture = { isOri: true, id, imageid: imageid === id ? '' : imageid };
    uploadPictures({ ...document, ...picture }, () => finish(line));
  });
}
