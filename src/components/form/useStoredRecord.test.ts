/*
 * Checks that a form's record is loaded at once, but that the load waits while a save begun under
 * the same draft key is running.
 */
import { act, renderHook } from '@testing-library/react-native';
import { draftKey } from '@/services/drafts';
import { begin } from '@/services/underWay';
import { useStoredRecord } from './useStoredRecord';

const mockRoute = { name: 'Form' };
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual<object>('@react-navigation/native'),
  useRoute: () => mockRoute,
}));

test('a record is asked for at once, unless its form is still being saved', async () => {
  const load = jest.fn(async () => 'record');
  renderHook(() => useStoredRecord('1', load)).unmount();
  expect(load).toHaveBeenCalledTimes(1);

  let end = () => {};
  void begin(draftKey(mockRoute), () => new Promise<void>((resolve) => (end = resolve)));
  const { result } = renderHook(() => useStoredRecord('1', load));
  // Lets pending promises run first, so a count still at 1 shows that the second load is held back
  // and not merely late.
  await act(async () => undefined);
  expect(load).toHaveBeenCalledTimes(1);
  await act(async () => end());
  expect(result.current.content).toBe('record');
});
