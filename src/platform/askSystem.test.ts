import { AppState, Platform } from 'react-native';
import { askSystem } from './askSystem';

test('the system is asked one question at a time, and one whose answer is lost holds up none for ever', async () => {
  jest.useFakeTimers();
  const asked: string[] = [];
  const ask = (name: string, answer: () => Promise<string>) =>
    askSystem(() => {
      asked.push(name);
      return answer();
    });
  const album = ask('album', () => new Promise(() => {}));
  const camera = ask('camera', () => Promise.reject('no camera')).catch(String);
  const location = ask('location', async () => 'granted');
  await jest.advanceTimersByTimeAsync(60_000);
  expect(asked).toEqual(['album']);
  await jest.advanceTimersByTimeAsync(62_000);
  expect(await Promise.all([album, camera, location])).toEqual([undefined, 'no camera', 'granted']);
});

test('Android is asked once the app is in front', async () => {
  let turn = (_: 'active') => {};
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_, heard) => {
    turn = heard as typeof turn;
    return { remove: () => undefined } as never;
  });
  AppState.currentState = 'background';
  const ask = jest.fn(async () => 'granted');
  const answer = askSystem(ask);
  await jest.advanceTimersByTimeAsync(500);
  expect(ask).toHaveBeenCalledTimes(Platform.OS === 'android' ? 0 : 1);
  turn('active');
  expect(await answer).toBe('granted');
});
