import Geolocation from '@react-native-community/geolocation';

interface Position {
  latitude: number;
  longitude: number;
}

// Not every phone has its maker's store and the services that come with it.
Geolocation.setRNConfiguration({ skipPermissionRequests: true, locationProvider: 'auto' });

const position = (enableHighAccuracy: boolean) =>
  new Promise<Position>((resolve, reject) =>
    Geolocation.getCurrentPosition(({ coords }) => resolve(coords), reject, {
      enableHighAccuracy,
      timeout: 10_000,
      maximumAge: 0,
    }),
  );

/** Where the phone is now, as exactly as it can tell: satellites are seldom seen indoors. */
export const currentPosition = () => position(true).catch(() => position(false));
