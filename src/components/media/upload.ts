import { Platform } from 'react-native';
import { showAlert } from '@/platform/alert';
import {
  capture,
  pickMedia,
  type MediaKind,
  type PickedAsset,
  type PickedMedia,
} from '@/platform/mediaPicker';
import { allows, askFor, openSystemSettings } from '@/platform/permissions';
import { writeFiles, type Failure } from '@/services/ask';
import { ApiNext } from '@/services/endpoints';
import { nameElsewhere } from '@/services/navigation';
import type { BillPage } from '@/services/billPages';
import { $ShowToast } from '@/services/events';
import { files, type PickedFile, type PickedList } from './picked';

export type { PickedAsset, PickedMedia };

/** Gets null after "取消"; may not be called when the question is dismissed, nor when the camera stays forbidden. */
type OnPicked = (picked: PickedMedia | null) => void;

const atOnce = 15;

const choose = (kind: MediaKind, fromLibrary: string) => (callback: OnPicked) =>
  showAlert(
    '选择上传方式',
    '请选择你的上传方式',
    [
      { text: '拍摄', onPress: () => takeOne(kind, callback) },
      { text: fromLibrary, onPress: async () => callback(await pickMedia(kind, atOnce)) },
      { text: '取消', style: 'cancel', onPress: () => callback(null) },
    ],
    true,
  );

/** Asks for pictures, from the camera or from the library. */
export const UploadSelect = choose('images', '从相册选择');
/** Asks for videos, from the camera or from the library. */
export const UploadVideoSelect = choose('videos', '从视频选择');

const filesOf = (picked: PickedMedia | null): PickedFile[] =>
  (picked?.assets ?? []).map(({ uri, fileName, type, size }) => ({
    uri,
    name: fileName,
    mimeType: type,
    size,
  }));

/** Asks for files of any kind, from wherever they are; none when the user cancels. */
const chooseFiles = () =>
  new Promise<PickedFile[]>((resolve) =>
    showAlert(
      '上传方式',
      '请选择你的上传方式',
      [
        { text: '拍摄', onPress: () => takeOne('images', (picked) => resolve(filesOf(picked))) },
        { text: '从相册选择', onPress: async () => resolve(filesOf(await pickMedia('images', atOnce))) },
        { text: '从文件选择', onPress: async () => resolve(await files.pick()) },
        // Android has room for three; there a tap beside them closes the question.
        ...(Platform.OS === 'android'
          ? []
          : [{ text: '取消', style: 'cancel' as const, onPress: () => resolve([]) }]),
      ],
      true,
    ),
  );

export const attachments: PickedList<PickedFile> = {
  limit: atOnce,
  heading: `最多选择${atOnce}个附件`,
  button: '上传附件',
  pick: chooseFiles,
};

const explanation = Platform.select({
  android: { title: '拍摄权限申请', message: '需要申请拍摄权限，用于拍照上传' },
});

/** Takes a picture or a video with the camera, once the user allows it. */
export async function takeOne(kind: MediaKind, callback: OnPicked): Promise<void> {
  const state = await askFor('camera', explanation);
  if (!state) return;
  if (allows(state)) return callback(await capture(kind));
  $ShowToast({ type: 'error', text: '请您先开启相机权限' });
  openSystemSettings();
}

export interface Upload {
  asset: readonly Pick<PickedAsset, 'uri' | 'fileName'>[];
  BillPage: BillPage;
  BillID: string | number;
  PENO: string;
  /** The line that the pictures show; "0" for the whole document. */
  id?: string;
  /** The picture that the line has already. */
  imageid?: string;
  /** Pictures of a line, or of stock. */
  isOri?: boolean;
}

/** Uploads files to a document or to one of its lines. Gives nothing when that has failed, of which the user has been told. */
export const ErpUpload = (
  { asset, BillPage, BillID, PENO, id = '0', imageid = '', isOri }: Upload,
  failure: Failure = '上传失败，请重试',
  about?: () => string,
) =>
  writeFiles(
    isOri ? 'uploader/uploader_stock_ori.ashx' : ApiNext.Uploader_Files,
    {
      files: asset,
      about,
      fields: {
        BillPage,
        BillID: String(BillID),
        PENO,
        ...(id !== '0' && { id }),
        ...(imageid !== '' && { imageid }),
      },
    },
    failure,
  );

/** Asks for pictures, uploads them and says what became of that. `done` reads anew what shows them. */
export const uploadPictures = (
  target: Omit<Upload, 'asset'>,
  done: () => void = () => undefined,
  failure?: string,
): void => {
  // Large files are still being read after the picker has closed.
  const about = nameElsewhere(target.PENO || String(target.BillID));
  UploadSelect(async (picked) => {
    if (!picked?.assets?.length || picked.didCancel || picked.errorCode) return;
    if (await ErpUpload({ ...target, asset: picked.assets }, failure, about))
      $ShowToast({ type: 'success', text: `${about()}上传成功` });
    // The answer alone may be lost.
    done();
  });
};
