import { withHeadStart } from './headStart';

const server = jest.fn(async (id: number) => `answer to ${id}`);
const view = withHeadStart(server);
beforeEach(() => server.mockClear());

test('what was sent ahead is asked for once, and given to whoever asks for the same', async () => {
  view.ahead(1);
  expect(await view(1)).toBe('answer to 1');
  expect(server).toHaveBeenCalledTimes(1);
  await view(1);
  expect(server).toHaveBeenCalledTimes(2);
});

test('an answer that nobody has fetched for long is asked for anew', async () => {
  await view.ahead(1);
  jest.spyOn(Date, 'now').mockReturnValueOnce(Date.now() + 10_000);
  await view(1);
  expect(server).toHaveBeenCalledTimes(2);
});

test('another question gets its own answer, and ends the wait for the first', async () => {
  view.ahead(1);
  expect(await view(2)).toBe('answer to 2');
  expect(await view(1)).toBe('answer to 1');
  expect(server).toHaveBeenCalledTimes(3);
});

test('a request waits for leave, and is sent once whoever comes first', async () => {
  view.aheadOnce(Promise.resolve(true), 1);
  expect(server).not.toHaveBeenCalled();
  expect(await view(1)).toBe('answer to 1');
  expect(server).toHaveBeenCalledTimes(1);
});

test('after a refusal or a failure the page asks for itself', async () => {
  await expect(view.aheadOnce(Promise.resolve(false), 1)).rejects.toThrow('Refused');
  expect(server).not.toHaveBeenCalled();
  expect(await view(1)).toBe('answer to 1');
});
