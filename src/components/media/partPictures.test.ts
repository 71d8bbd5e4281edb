import { ask } from '@/services/ask';
import { searchPictures } from './partPictures';

jest.mock('@/services/ask');

test('shows the pictures of a part when their number could not be read', async () => {
  jest.mocked(ask).mockImplementation(async (path) => {
    if (path.includes('Count')) throw new Error('No answer');
    return { rows: [{ file: 'a.jpg', PartNo: 'TS4054' }] };
  });
  const { pictures, count } = await searchPictures('TS');
  expect([pictures.length, count]).toEqual([1, undefined]);
});
