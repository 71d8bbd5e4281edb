import { Platform } from 'react-native';
import { forAsker } from '@/platform/appUser';
import { askForStorage, loadFile, openFile, shareFile, writeFile } from '@/platform/files';
import { addressFromOutside } from '@/platform/outside';
import { AppDownPath, ErpWebSite } from './constants';
import { textOf } from './format';
import { userKey } from './storage';
import type { CellStyle } from './workbook';

/** The finished address of a server file. */
export type FileUrl = string & { readonly encoded: true };

/** Completes a path that the server returned; names may hold blanks, Chinese, "#", "?" and "%". */
export function fileUrl(base: string, path: string): FileUrl {
  const [, file, query = ''] = /^[\\/]*(.*?)(\?[\w-]+=[\w.,=&%+-]*)?$/s.exec(path)!;
  const address = base + file.split(/[\\/]/).map(encodedOnce).join('/');
  // A handler of the server would act on it.
  const hasQuery = query && addressFromOutside(address);
  return (address + (hasQuery ? query : encodeURIComponent(query))) as FileUrl;
}

/** Some rows name their files encoded already. */
function encodedOnce(name: string): string {
  try {
    return encodeURIComponent(decodeURIComponent(name));
  } catch {
    return encodeURIComponent(name);
  }
}

/** The finished address of an upload. Some replies leave out the folder that holds them all. */
export const uploadUrl = (path: string): FileUrl =>
  fileUrl(ErpWebSite, `uploadFile_Img/${path.replace(/^[\\/]*(uploadFile_Img[\\/]+)?/, '')}`);

const folders = { disk: 'disk/', image: 'image/', file: 'file/', table: 'table/' } as const;

/** Names come from the server; only their last segment counts, so that a file never leaves its folder. */
function localName(name: string): string {
  const last = name.split(/[\\/]/).pop() ?? '';
  return /^\.*$/.test(last) ? 'file' : last;
}

/** Where `download` keeps a file: each user of the phone has his own. */
export const localFile = (name: string, second?: keyof typeof folders) => ({
  folder: `${AppDownPath}${localName(userKey().replace(/[/:]+/g, '-'))}/${second ? folders[second] : ''}`,
  name: localName(name),
});

export interface DownloadOptions {
  Path: FileUrl;
  FileName: string;
  second?: 'disk' | 'image' | 'file';
  isNeedOpen?: boolean;
  /** Download on iOS too, where the file would else be shown in the app. */
  needDownload?: boolean;
  navigate?: (page: 'WebLoad', params: { url: string }) => void;
  /** Takes whole percents. */
  downloadCallback?: (percent: number) => void;
}

export interface Downloaded {
  msg: 'success';
  path: string;
}

/** What `download` rejects with: the status of the server's answer, or the failure itself. */
export interface DownloadFailure {
  msg: 'error';
  error: unknown;
}

/** Downloads a file and opens it; gives nothing where the file is shown in the app instead, or its user has gone. */
export async function download({
  Path,
  FileName,
  second,
  isNeedOpen = true,
  needDownload = false,
  navigate,
  downloadCallback = () => undefined,
}: DownloadOptions): Promise<Downloaded | undefined> {
  if (Platform.OS !== 'android' && !needDownload && navigate) {
    navigate('WebLoad', { url: Path });
    return undefined;
  }
  try {
    const load = () =>
      loadFile({
        url: Path,
        ...localFile(FileName, second),
        onProgress: (received, total) => {
          if (total > 0) downloadCallback(Math.round((received / total) * 100));
        },
      });
    const loaded = await forAsker(load, () => undefined);
    if (!loaded) return undefined;
    const { status, path } = loaded;
    if (status !== 200) throw status;
    // The last report may come short of the end, and the callers wait for it.
    downloadCallback(100);
    if (isNeedOpen) await openFile(path);
    return { msg: 'success', path };
  } catch (error) {
    const failure: DownloadFailure = { msg: 'error', error };
    throw failure;
  }
}

export interface ExportOptions {
  tableData: Record<string, unknown>[];
  /** Titles of the columns, and the fields that they show. */
  header?: string[];
  bodyKeys?: string[];
  /** Without extension. */
  fileName?: string;
  tableStyle?: CellStyle[];
}

const grey: CellStyle = { size: 13, color: '999999' };

/** Writes a table into a workbook and opens the share sheet for it. A failure ends it without a message. */
export async function exportDataToExcel({
  tableData,
  header = ['型号', '金额', '利润'],
  bodyKeys = ['name', 'amount', 'profit'],
  fileName = 'export',
  tableStyle = [grey, grey, grey],
}: ExportOptions): Promise<void> {
  try {
    const { writeWorkbook } = await import('./workbook');
    const rows = tableData.map((record) => bodyKeys.map((key) => textOf(record[key])));
    const bytes = await writeWorkbook({
      name: 'Users',
      rows: [header, ...rows],
      styles: tableStyle,
      widths: [30, 20, 20],
    });
    const { folder, name } = localFile(`${fileName}.xlsx`, 'table');
    await shareFile({
      path: await writeFile(folder, name, bytes),
      type: 'application/vnd.openxmlformats-officedocument.spreadsheetml.sheet',
      title: '分享表格',
    });
  } catch {
    // The user sees that no share sheet opens.
  }
}

/** Exports a table; on Android after asking for the storage, whatever the answer. */
export async function downloadTable(options: ExportOptions): Promise<void> {
  await askForStorage().catch(() => undefined);
  exportDataToExcel(options);
}
