import {
  launchCameraAsync,
  launchImageLibraryAsync,
  UIImagePickerPreferredAssetRepresentationMode,
  type ImagePickerAsset,
  type ImagePickerResult,
} from 'expo-image-picker';
import { Platform } from 'react-native';
import { showAlert } from './alert';
import { coverApp } from './appInFront';
import { forAsker } from './appUser';
import { noteCamera } from './lostPhoto';
import { addToAlbum } from './photoAlbum';
import { readingFiles } from './reading';

export { keepLost } from './lostPhoto';

export type MediaKind = 'images' | 'videos';

/** A picture or a video that the user has chosen or taken. */
export interface PickedAsset {
  uri: string;
  /** The name that it has in the library. */
  fileName: string;
  /** MIME type. */
  type: string;
  /** In bytes, where the phone says it. */
  size?: number;
}

export interface PickedMedia {
  didCancel?: boolean;
  errorCode?: string;
  /** Absent when the user has cancelled, and after a failure. */
  assets?: PickedAsset[];
}

/** Lets the user choose from the phone's library. A browser's file dialog knows no limit. */
export async function pickMedia(kind: MediaKind, limit: number): Promise<PickedMedia> {
  const picked = await read(kind, () =>
    launchImageLibraryAsync({
      mediaTypes: [kind],
      quality: 1,
      allowsMultipleSelection: true,
      selectionLimit: limit,
      orderedSelection: true,
      // Colleagues look at these pictures in browsers, which don't know the phone's own format.
      preferredAssetRepresentationMode: UIImagePickerPreferredAssetRepresentationMode.Compatible,
    }),
  );
  // The picker (expo-image-picker 58.0.10) gives all or none.
  if (picked.errorCode)
    showAlert('无法读取', '所选内容中有无法读取的文件，因此全部没有添加。请重新选择，并跳过该文件。');
  return picked;
}

/** Tells that the latest camera has closed. */
let uncover = () => {};

/** Takes one picture or video with the camera, which the phone's album keeps as well. */
export async function capture(kind: MediaKind): Promise<PickedMedia> {
  // Android's is another app. One that a second tap has opened twice answers the second time only.
  if (Platform.OS === 'ios') {
    uncover();
    uncover = coverApp();
  }
  const taken = await read(kind, () =>
    noteCamera(() => launchCameraAsync({ mediaTypes: [kind], quality: 1 })),
  ).finally(uncover);
  taken.assets?.forEach(({ uri }) => addToAlbum(uri).catch(() => undefined));
  return taken;
}

let awaited = 0;

/**
 * Whether a picker hasn't answered yet. One under which Android builds the app's window anew never does, and until the app
 * ends, all later ones count as cancelled (expo-image-picker 58.0.10).
 */
export const isPickerOpen = () => awaited > 0;

async function read(kind: MediaKind, open: () => Promise<ImagePickerResult>): Promise<PickedMedia> {
  awaited++;
  try {
    const { canceled, assets } = await forAsker<ImagePickerResult>(
      () => readingFiles(open()),
      () => ({ canceled: true, assets: null }),
    );
    return canceled ? { didCancel: true } : { assets: assets.map(assetOf(kind)) };
  } catch (failure) {
    return { errorCode: String((failure as { code?: unknown }).code ?? 'others') };
  } finally {
    awaited--;
  }
}

const defaults = {
  images: { ending: '.jpg', type: 'image/jpeg' },
  videos: { ending: '.mp4', type: 'video/mp4' },
};

const assetOf =
  (kind: MediaKind) =>
  ({ uri, fileName, mimeType, fileSize }: ImagePickerAsset, index: number): PickedAsset => ({
    uri,
    fileName: fileName || Date.now() + index + defaults[kind].ending,
    type: mimeType || defaults[kind].type,
    size: fileSize,
  });
