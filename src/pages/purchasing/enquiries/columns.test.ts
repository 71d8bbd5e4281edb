import { post } from '@/services/http';
import { getItem_Ls, remove_Ls } from '@/services/storage';
import { loadEnquiryColumns } from './columns';

jest.mock('@/services/http', () => ({ ...jest.requireActual('@/services/http'), post: jest.fn() }));

const stored = 'CGBJSTORETABLEDSL';
const sent = (name: string, key: string, width = '100') => ({ name, key, show: '1', fixed: '0', width });
const looks = async () => (await loadEnquiryColumns()).map(({ name, width }) => `${name} ${width}`);

beforeEach(() => remove_Ls(stored));

test('the server’s columns stand as ours at first, and later as the server sends them', async () => {
  jest.mocked(post).mockImplementation(async () => ({
    rows: [sent('店铺', 'Shop'), sent('品牌', 'Brand'), sent('图片', 'imageid'), sent('型号', 'PartNo')],
  }));
  expect(await looks()).toEqual(['型号 120', '品牌 120', '店铺 100']);
  expect(await looks()).toEqual(['店铺 100', '品牌 100', '型号 150']);
});

test('without an answer there are none, and nothing is kept', async () => {
  jest.mocked(post).mockRejectedValue(new Error('down'));
  await expect(loadEnquiryColumns()).rejects.toThrow('down');
  expect(await getItem_Ls(stored)).toBeNull();
});
