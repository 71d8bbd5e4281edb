/*
 * Reads and changes the company's disk on the server. A listing is turned into DiskEntry values,
 * and these go back into rename and remove, where the presence of folder decides which action is
 * called and which id is sent. Creating, renaming and deleting share one helper for the address
 * and the form, while uploads have an address of their own.
 */
import type { PickedAsset, PickedFile } from '@/components/media/picked';
import { ask, formOf, write, writeFiles } from '@/services/ask';
import { ErpWebSite } from '@/services/constants';
import { fileUrl, type FileUrl } from '@/services/files';
import { textOf } from '@/services/format';
import { rowsOf } from '@/services/rows';

/** A folder or a file of the company's disk. */
export interface DiskEntry {
  /** Only a folder has one; the id of what lies in it. */
  folder?: string;
  id: string;
  /**
   * Falls back to the row's FileName when its Name is empty.
   */
  name: string;
  CreateTime: string;
  Size?: number;
  uri: FileUrl;
}

export const disk = 'oa/CloudDisk.ashx?action=';

/** The entries of a folder, or those whose names hold the text. */
export const GetCloudDiskListFolder = async (parentid: string, KeyName: string): Promise<DiskEntry[]> =>
  rowsOf(await ask(`${disk}List_Folder`, { body: formOf({ parentid, ...(KeyName && { KeyName }) }) })).map(
    (row) => ({
      folder: row.DiskType === 'directory' ? textOf(row.BillID) : undefined,
      id: textOf(row.id),
      name: textOf(row.Name) || textOf(row.FileName),
      CreateTime: textOf(row.CreateTime),
      Size: row.Size === undefined ? undefined : Number(row.Size),
      uri: fileUrl(ErpWebSite, `uploadFile_Img/${textOf(row.Path)}`),
    }),
  );

const change = (action: string, fields: Record<string, string>, failure: string, sets?: string) =>
  write(disk + action, { body: formOf(fields), sets }, failure);

export const AddCloudDiskListFolder = (parentid: string, Name: string) =>
  change('Add_Folder', { Name, parentid }, '新建失败');

/**
 * A folder is renamed by the same Add_Folder action that creates one, with BillID sent in place of
 * parentid.
 */
export const rename = ({ folder, id }: DiskEntry, name: string) =>
  folder
    ? change('Add_Folder', { BillID: folder, Name: name }, '修改失败，请重试', folder)
    : change('Save_FilesName', { id, FileName: name }, '修改失败，请重试', id);

export const remove = ({ folder, id }: DiskEntry) =>
  folder
    ? change('Delete_Folder', { BillID: folder }, '删除失败')
    : change('Delete_Files', { id }, '删除失败');

export const uploading = 'uploader/uploader_CloudDisk.ashx';

/**
 * The two kinds of picked items keep their file's name under different keys.
 */
type Picked = Pick<PickedFile, 'uri' | 'name'> | Pick<PickedAsset, 'uri' | 'fileName'>;

export const CloudDiskUpload = (
  FolderID: string,
  files: readonly Picked[],
  report?: (progress: number) => void,
) =>
  writeFiles(
    uploading,
    {
      files,
      fields: { FolderID },
      // 50 of 200 bytes give 0.25. An unknown or zero total reports nothing, which avoids a
      // division without a result.
      onUploadProgress: ({ loaded, total }) => total && report?.(loaded / total),
    },
    '上传失败',
  );
