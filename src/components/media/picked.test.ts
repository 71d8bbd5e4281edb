import { galleryAt } from './gallery';
import { files, images, videos, withPicked } from './picked';

const some = (count: number, from = 0) =>
  Array.from({ length: count }, (_, index) => {
    const name = String(from + index);
    return { name, fileName: name, uri: `file:///${name}`, mimeType: '', type: '' };
  });

test.each([
  ['pictures', images, 7, some(5, 7), ['7', '8']],
  ['pictures', images, 9, some(1, 9), []],
  ['videos', videos, 0, some(4), ['0', '1', '2']],
  ['files', files, 4, some(3, 4), ['4']],
  ['files', files, 3, some(4, 2), ['3', '4']],
])('%s: what there is no room for, or is there already, stays out', (_, kind, held, picked, added) => {
  const list = some(held);
  const result = withPicked(list, picked, kind as typeof files);
  expect(result.slice(held).map(({ name }) => name)).toEqual(added);
  expect(list).toEqual(some(held));
});

test('the gallery opens at the picture that was tapped, though others could not be loaded', () => {
  const [first, second, third, fourth] = some(4);
  const failed = new Set([first.uri, fourth.uri]);
  expect(galleryAt([first, second, third, fourth], failed, 2)).toEqual({
    images: [second, third],
    first: 1,
  });
});
