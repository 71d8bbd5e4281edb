import { Asset, requestPermissionsAsync } from 'expo-media-library';
import { Platform } from 'react-native';
import { askSystem } from './askSystem';

/** From this version on Android lets every app add pictures to the album. */
const ANDROID_11 = 30;

/** Copies a picture or video, given by its "file://" address, into the phone's photo album. */
export async function addToAlbum(uri: string): Promise<void> {
  if (Platform.OS === 'ios' || Number(Platform.Version) < ANDROID_11)
    await askSystem(() => requestPermissionsAsync(true));
  await Asset.create(uri);
}
