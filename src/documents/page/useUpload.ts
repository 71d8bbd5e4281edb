import { useCallback, useLayoutEffect, useRef } from 'react';
import { ErpUpload, UploadSelect } from '@/components/media/upload';
import { $ShowToast } from '@/services/events';
import type { BillRecord } from '@/services/rows';
import { SessionOver } from '@/services/session';
import type { ShownBill } from './useBill';

/** Uploads pictures to the document on screen, or to the line that is given. */
export type Upload = (line?: BillRecord) => void;

/**
 * They go where the user was when choosing them, also when another document has come on screen meanwhile. There must be a
 * document to send them to.
 */
export function useUpload(
  { BillPage, id: BillID, head, failed }: ShownBill,
  done: (line?: BillRecord) => void,
): Upload {
  const latest = useRef(done);
  useLayoutEffect(() => {
    latest.current = done;
  });
  return useCallback(
    (line) => {
      if (!head) {
        const text = failed ? '单据加载失败，无法上传' : '单据加载中，请稍后上传';
        return $ShowToast({ type: 'warning', text });
      }
      UploadSelect(async (picked) => {
        if (!picked?.assets?.length || picked.didCancel || picked.errorCode) return;
        const imageid = String(line?.imageid ?? '');
        try {
          await ErpUpload({
            asset: picked.assets,
            BillPage,
            BillID,
            PENO: String(head.PENO ?? ''),
            ...(line && {
              isOri: true,
              id: String(line.id),
              imageid: imageid === String(line.id) ? '' : imageid,
            }),
          });
          $ShowToast({ type: 'success', text: '上传成功' });
          latest.current(line);
        } catch (reason) {
          if (!(reason instanceof SessionOver)) $ShowToast({ type: 'error', text: '上传失败，请重试' });
        }
      });
    },
    [BillPage, BillID, head, failed],
  );
}
