import { showAlert } from '@/platform/alert';
import { shareFile } from '@/platform/files';
import { $ShowToast } from '@/services/events';
import { download, type FileUrl } from '@/services/files';
import { saveAttachment, type Report } from './attachments';

const nameOf = (uri: string) => decodeURIComponent(uri.split('/').pop() ?? '');

/** Offers to keep a picture in the phone's album. */
export const offerToSave = (uri: string, report: Report) =>
  showAlert('提示', '是否保存图片', [
    { text: '取消', style: 'cancel' },
    {
      text: '确定',
      onPress: () => saveAttachment({ type: 'image', uri: uri as FileUrl, localName: nameOf(uri) }, report),
    },
  ]);

/** Downloads a picture and opens the share sheet for it. */
export async function shareImg(uri: string, report: Report): Promise<void> {
  report(0);
  try {
    const kept = await download({
      Path: uri as FileUrl,
      FileName: nameOf(uri),
      second: 'image',
      needDownload: true,
      isNeedOpen: false,
      downloadCallback: (percent) => report(percent / 100),
    });
    report(1);
    if (kept) await shareFile({ path: kept.path, type: 'image/*', title: '分享' }).catch(() => undefined);
  } catch {
    $ShowToast({ type: 'error', text: '下载失败，请重试' });
  } finally {
    report(1);
  }
}
