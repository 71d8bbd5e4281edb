import { Platform } from 'react-native';
import { showAlert } from '@/platform/alert';
import { forAsker } from '@/platform/appUser';
import { askFor } from '@/platform/permissions';
import { FolderError, saveFile } from '@/platform/savedFiles';
import { ErpWebSite } from '@/services/constants';
import { $ShowToast } from '@/services/events';
import {
  download,
  fileUrl,
  localFile,
  type DownloadFailure,
  type DownloadOptions,
  type FileUrl,
} from '@/services/files';
import { textOf } from '@/services/format';
import type { BillRecord } from '@/services/rows';

export interface Attachment {
  fileName: string;
  /** "image", "Video" or "file"; nothing is known of any other. */
  type: string;
  /** Complete address. */
  uri: FileUrl;
  /** The name under which the phone keeps it: with an ending, by which it finds an app for it. */
  localName: string;
  /** When it came, how large it is, and from whom. */
  about: string;
}

const endingOf = (name: string) => /\.\w+$/.exec(name)?.[0] ?? '';

/** The path of its row leads on from the website. */
export function attachmentOf(row: BillRecord, website = ErpWebSite): Attachment {
  const fileName = textOf(row.FileName);
  const path = textOf(row.Path) || fileName;
  return {
    fileName,
    type: textOf(row.Type),
    uri: fileUrl(website, path),
    localName: endingOf(fileName) ? fileName : fileName + endingOf(path),
    about: [row.CreateTime, row.size, row.UserId].map(textOf).filter(Boolean).join(' · '),
  };
}

/** Takes a part of 1: from 0, when a file sets out, to 1, when it has come or won't. */
export type Report = (progress: number) => void;

/** What opening a document has of its own. */
export interface Opening extends Pick<DownloadOptions, 'second'> {
  /** Said when it can't be opened. */
  failure?: string;
}

/** Downloads a document and hands it to the phone's viewer. */
export async function openDocument(
  { uri, localName }: Pick<Attachment, 'uri' | 'localName'>,
  report: Report,
  { failure, second = 'file' }: Opening = {},
): Promise<void> {
  report(0);
  try {
    const opened = await download({
      Path: uri,
      FileName: localName,
      second,
      needDownload: true,
      downloadCallback: (percent) => report(percent / 100),
    });
    if (opened) $ShowToast({ type: 'success', text: '下载成功' });
  } catch (reason) {
    if (failure) return showAlert('提示', failure, [{ text: '确认' }]);
    const missing = (reason as DownloadFailure).error === 404;
    $ShowToast({ type: 'error', text: missing ? '找不到文件路径，打开失败' : '打开失败' });
  } finally {
    report(1);
  }
}

const kinds = new Map<string, 'image' | 'video'>([
  ['image', 'image'],
  ['Video', 'video'],
]);

/** Saves an attachment where the user finds it outside the app. */
export async function saveAttachment(
  { type, uri, localName }: Pick<Attachment, 'type' | 'uri' | 'localName'>,
  report: Report,
): Promise<void> {
  const kind = kinds.get(type) ?? 'document';
  // On iOS documents go through the share sheet, which needs no permission.
  if ((Platform.OS === 'android' || kind !== 'document') && !(await mayUseAlbum())) return;
  report(0);
  try {
    const save = () =>
      saveFile({
        kind,
        url: uri,
        name: localFile(localName).name,
        onProgress: (received, total) => {
          if (total > 0) report(received / total);
        },
      });
    const saved = await forAsker(save, () => false);
    if (saved) showAlert('保存成功');
  } catch (failure) {
    if (failure instanceof FolderError) showAlert('错误', `创建目录失败: ${failure.message}`);
    else $ShowToast({ type: 'error', text: '保存失败，请重试' });
  } finally {
    report(1);
  }
}

/** Android lets an app add to the album even where the user has refused to show it. */
async function mayUseAlbum(): Promise<boolean> {
  const state = await askFor('album', {
    title: '相册权限申请',
    message: '需要申请相册权限，用于图片上传',
  });
  if (state === 'blocked') showAlert('请先打开权限');
  return state !== null && state !== 'blocked';
}
