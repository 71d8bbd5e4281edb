/*
 * Locates the disk's folder on the phone, tells which names can be previewed as pictures, and
 * downloads an entry while reporting progress from 0 to 1.
 */
import { mime } from '@/platform/mime';
import { canBeDrawn } from '@/components/media/picked';
import { $ShowToast } from '@/services/events';
import { download, localFile } from '@/services/files';
import type { DiskEntry } from './requests';

/** Where the user's files of the disk lie on the phone. */
export const ownFolder = () => localFile('', 'disk').folder;

/**
 * A name without a known type counts as no picture.
 */
export const isPicture = (name: string) =>
  (mime.getType(name) ?? '').startsWith('image/') && canBeDrawn(name);

/** Brings a file to the phone. */
export async function fetchFile({ uri, name }: DiskEntry, report: (progress: number) => void): Promise<void> {
  report(0);
  try {
    const kept = await download({
      Path: uri,
      FileName: name,
      second: 'disk',
      needDownload: true,
      isNeedOpen: false,
      // The callback's 50 is reported as 0.5.
      downloadCallback: (percent) => report(percent / 100),
    });
    // A falsy result shows no toast.
    if (kept) $ShowToast({ type: 'success', text: '下载成功' });
  } catch {
    $ShowToast({ type: 'error', text: '下载失败' });
  } finally {
    // Runs after a failure too, so progress ends at 1 either way.
    report(1);
  }
}
