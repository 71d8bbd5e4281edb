import Geolocation from '@react-native-community/geolocation';
import { Location } from 'expo-location/next';
import { Platform } from 'react-native';

interface Position {
  latitude: number;
  longitude: number;
}

// Not every phone has its maker's store and the services that come with it.
Geolocation.setRNConfiguration({ skipPermissionRequests: true, locationProvider: 'auto' });

const onAndroid = (enableHighAccuracy: boolean, timeout: number) =>
  new Promise<Position>((resolve, reject) =>
    Geolocation.getCurrentPosition(({ coords }) => resolve(coords), reject, {
      enableHighAccuracy,
      timeout,
      maximumAge: 0,
    }),
  );

/** An iPhone first tells where it was before. After half a minute it has 10 seconds to find a newer place. */
async function onIPhone(): Promise<Position> {
  const found = await Location.getPosition({ maxCachedAge: 30, timeout: 10 });
  if (!found) throw new Error('No position');
  return found.coordinates;
}

/** Where the phone is now, as exactly as it can tell. Android asks satellites alone at first, which are seldom seen indoors. */
export const currentPosition = (): Promise<Position> =>
  Platform.OS === 'ios' ? onIPhone() : onAndroid(true, 4000).catch(() => onAndroid(false, 10_000));
