import { render } from '@testing-library/react-native';
import { post } from '@/services/http';
import { CrmFiles } from './CrmFiles';

jest.mock('@/platform/PicturePager', () => ({}));
jest.mock('@/platform/Video', () => ({}));
jest.mock('@/services/http', () => ({ ...jest.requireActual('@/services/http'), post: jest.fn() }));

const list = {
  BillPage: 'GenJin',
  url: 'crm/files.ashx?action=List',
  Name: 'Title',
  Time: 'Made',
  Size: 'Bytes',
};

it('lists the files that the CRM server keeps for a document', async () => {
  const file = { FileName: 'b7.PDF', Title: '三月报价', Path: 'a/b7.PDF', Made: '2026-03-05', Bytes: '2 MB' };
  jest.mocked(post).mockResolvedValue({ files: [file] });
  const { findByText } = await render(<CrmFiles DataBill={{ BillID: '7' }} {...list} />);
  await findByText('共 1 个附件');
  await findByText('三月报价');
  await findByText('2026-03-05 · 2 MB');
  const [path, body, options] = jest.mocked(post).mock.calls[0];
  expect([path, (body as FormData).get('TopData[BillID]'), (body as FormData).get('WebType')]).toEqual([
    list.url,
    '7',
    'APP_CRM',
  ]);
  expect(options?.baseURL).toBe('http://localhost:8080/crm/');
});
