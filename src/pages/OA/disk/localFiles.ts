import { canBeDrawn, lookOf } from '@/components/media/picked';
import { $ShowToast } from '@/services/events';
import { download, localFile, type DownloadFailure } from '@/services/files';
import type { DiskEntry } from './requests';

/** Where the user's files of the disk lie on the phone. */
export const ownFolder = () => localFile('', 'disk').folder;

export const isPicture = (name: string) => lookOf(name).icon === lookOf('a.png').icon && canBeDrawn(name);

/** Brings a file to the phone, and shows it there when asked to. */
export async function fetchFile(
  { uri, name }: DiskEntry,
  report: (progress: number) => void,
  { open = false } = {},
): Promise<void> {
  report(0);
  try {
    await download({
      Path: uri,
      FileName: name,
      second: 'disk',
      needDownload: true,
      isNeedOpen: open,
      downloadCallback: (percent) => report(percent / 100),
    });
    $ShowToast({ type: 'success', text: '下载成功' });
  } catch (failure) {
    const missing = open && (failure as DownloadFailure).error === 404;
    const text = missing ? '找不到文件路径，打开失败' : open ? '打开失败' : '下载失败';
    $ShowToast({ type: 'error', text });
  } finally {
    report(1);
  }
}
