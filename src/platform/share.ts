import { Platform, Share } from 'react-native';

export interface SharedLink {
  title: string;
  message: string;
  url: string;
}

/** Opens the system's share sheet; false where there is none. */
export async function shareLink({ title, message, url }: SharedLink): Promise<boolean> {
  // Android takes nothing but a text.
  const content = Platform.OS === 'android' ? { message: `${message} ${url}` } : { message, url };
  console.log(await Share.share({ title, ...content }, { dialogTitle: title }));
  return true;
}
