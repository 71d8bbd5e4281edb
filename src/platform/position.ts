import { Accuracy, getCurrentPositionAsync } from 'expo-location';

/** Where the phone is now, as exactly as it can tell. */
export async function currentPosition(): Promise<{ latitude: number; longitude: number }> {
  const { coords } = await getCurrentPositionAsync({ accuracy: Accuracy.High });
  return coords;
}
