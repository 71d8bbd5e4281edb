import { useCallback, useLayoutEffect, useRef } from 'react';
import { $ShowToast } from '@/services/events';
import { ErpUpload, UploadSelect } from '@/components/media/upload';
import type { BillQuery } from './requests';

/** A line, and the picture that it has already. */
export interface PicturedLine {
  id: unknown;
  imageid: unknown;
}

/**
 * Uploads pictures to the document on screen, or to one of its lines. They go where the user was when choosing them, also
 * when another document has come on screen meanwhile.
 */
export function useUpload(
  { BillID, BillPage }: BillQuery,
  PENO: string,
  done: (line?: PicturedLine) => void,
) {
  const latest = useRef(done);
  useLayoutEffect(() => {
    latest.current = done;
  });
  return useCallback(
    (line?: PicturedLine) =>
      UploadSelect(async (picked) => {
        if (!picked?.assets?.length || picked.didCancel || picked.errorCode) return;
        const imageid = String(line?.imageid ?? '');
        try {
          await ErpUpload({
            asset: picked.assets,
            BillPage,
            BillID,
            PENO,
            ...(line && {
              isOri: true,
              id: String(line.id),
              imageid: imageid === String(line.id) ? '' : imageid,
            }),
          });
          $ShowToast({ type: 'success', text: '上传成功' });
          latest.current(line);
        } catch {
          $ShowToast({ type: 'error', text: '上传失败，请重试' });
        }
      }),
    [BillID, BillPage, PENO],
  );
}
