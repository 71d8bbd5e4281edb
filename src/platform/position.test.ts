import type { GetPositionOptions } from 'expo-location/next';
import { Platform } from 'react-native';
import { currentPosition } from './position';

const mockPhone: {
  /** How old the position is that it has, in seconds. */
  age?: number;
  /** After how many seconds it finds where it is: by satellites on Android. */
  finds?: number;
} = {};

const mockAfter = <Result>(seconds: number, result: Result) =>
  new Promise<Result>((resolve) => setTimeout(resolve, seconds * 1000, result));

jest.mock('expo-location/next', () => ({
  Location: {
    getPosition: async ({ maxCachedAge = 0, timeout = 30 }: GetPositionOptions) => {
      const { age = Infinity, finds = Infinity } = mockPhone;
      const before = { coordinates: { latitude: 1, longitude: 0 } };
      if (age <= maxCachedAge) return before;
      if (finds > timeout) return mockAfter(timeout, age < Infinity ? before : null);
      return mockAfter(finds, { coordinates: { latitude: 2, longitude: 0 } });
    },
  },
}));

jest.mock('@react-native-community/geolocation', () => ({
  __esModule: true,
  default: {
    setRNConfiguration: () => undefined,
    getCurrentPosition: (
      tell: (found: object) => void,
      fail: (reason: object) => void,
      { enableHighAccuracy = false, timeout = 600_000 },
    ) => {
      const finds = enableHighAccuracy ? (mockPhone.finds ?? Infinity) : 1;
      const found = { coords: { latitude: enableHighAccuracy ? 1 : 2, longitude: 0 } };
      if (finds * 1000 > timeout) void mockAfter(timeout / 1000, { code: 3 }).then(fail);
      else void mockAfter(finds, found).then(tell);
    },
  },
}));

test.each(
  Platform.select({
    ios: [
      ['an iPhone that has just found its place tells that', { age: 5, finds: 3 }, 1, 0],
      ['one that was elsewhere before looks anew', { age: 3600, finds: 3 }, 2, 3],
      ['one that finds no newer place tells the former one', { age: 3600 }, 1, 10],
    ],
    default: [
      ['outdoors, satellites tell the place', { finds: 2 }, 1, 2],
      ['indoors, the network tells it soon', {}, 2, 5],
    ],
  }) as [string, typeof mockPhone, number, number][],
)('%s', async (_, phone, latitude, seconds) => {
  jest.useFakeTimers();
  Object.assign(mockPhone, { age: undefined, finds: undefined }, phone);
  const start = Date.now();
  const asked = currentPosition().then((position) => [position.latitude, (Date.now() - start) / 1000]);
  await jest.advanceTimersByTimeAsync(30_000);
  expect(await asked).toEqual([latitude, seconds]);
  jest.useRealTimers();
});
