import { Platform } from 'react-native';
import { appUser } from './appUser';
import { addressOf, cacheFolder, filesIn } from './files';
import { keyValue } from './keyValue';
import { addToAlbum } from './photoAlbum';

/** Here expo-image-picker (58.0.10) makes an empty file for the phone's camera. It deletes that only after the answer. */
const folder = `${cacheFolder}ImagePicker/`;

/** Where it stands since when this user has had the camera open. */
const noteOfUser = () => `CAMERA_${appUser()}`;

/** Android may end the app while the camera is open. Nobody gets the photo then: the note leads `keepLost` to it. */
export async function noteCamera<Taken>(open: () => Promise<Taken>): Promise<Taken> {
  if (Platform.OS !== 'android') return open();
  const note = noteOfUser();
  await keyValue.set(note, `${Date.now()}`).catch(() => undefined);
  return open().finally(() => keyValue.remove(note).catch(() => undefined));
}

/**
 * Puts into the album what this user had taken as Android ended the app, and says whether there was something. When that fails,
 * the next start tries again.
 */
export async function keepLost(): Promise<boolean> {
  const note = noteOfUser();
  const since = await keyValue.get(note);
  if (!since) return false;
  // Some phones give the times of files in whole seconds.
  const files = (await filesIn(folder)).filter(({ time }) => time > Number(since) - 1000);
  // All others are made later. After a cancel it is still empty.
  const [photo] = files.sort((one, other) => one.time - other.time);
  const isTaken = photo?.size > 0;
  if (isTaken) await addToAlbum(addressOf(folder + photo.name));
  await keyValue.remove(note);
  return isTaken;
}
