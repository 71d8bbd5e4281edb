import { Platform } from 'react-native';
import { showAlert } from '@/platform/alert';
import { capture, pickMedia } from '@/platform/mediaPicker';
import { askFor } from '@/platform/permissions';
import { UploadForm } from '@/platform/UploadForm';
import { AppEvents } from '@/services/events';
import { post } from '@/services/http';
import { setLoginStatus } from '@/services/session';
import { withPicked, type PickedFile } from './picked';
import { attachments, ErpUpload } from './upload';

jest.mock('@/platform/alert');
jest.mock('@/platform/mediaPicker');
jest.mock('@/platform/permissions', () => ({
  ...jest.requireActual('@/platform/permissions'),
  askFor: jest.fn(),
}));

jest.mock('@/services/http', () => ({ ...jest.requireActual('@/services/http'), post: jest.fn() }));
// Node's own form stands where a phone has React Native's.
jest.mock('@/platform/UploadForm', () => {
  globalThis.FormData = jest.requireActual('react-native/Libraries/Network/FormData').default;
  return jest.requireActual('@/platform/UploadForm');
});
const sent = jest.mocked(post);
beforeAll(() => setLoginStatus({ app_userid: '1', app_token: 't' }));
beforeEach(() => sent.mockReset().mockResolvedValue({}));

const bill = { BillPage: 'XiaoShou' as const, BillID: 12, PENO: 'XS1' };
const photo = Object.freeze({ uri: 'file:///cache/a%20b.jpg', fileName: '签收 "1".jpg', type: 'image/jpeg' });

interface Part {
  string?: string;
  uri?: string;
  headers: Record<string, string>;
}

/** The parts as the network layer gets them. */
const parts = () => {
  const body = sent.mock.calls[0][1] as unknown as { getParts: () => Part[] };
  return body.getParts().map(({ string, uri, headers }) => [headers['content-disposition'], string ?? uri]);
};

test('a picture of a line: fields in order, then the file under its own name', async () => {
  await ErpUpload({ ...bill, asset: [photo], id: '7', imageid: '0', isOri: true });
  expect(sent.mock.calls[0][0]).toBe('uploader/uploader_stock_ori.ashx');
  expect(parts()).toEqual([
    ['form-data; name="appCookie"', 'true'],
    ['form-data; name="BillPage"', 'XiaoShou'],
    ['form-data; name="BillID"', '12'],
    ['form-data; name="PENO"', 'XS1'],
    ['form-data; name="id"', '7'],
    ['form-data; name="imageid"', '0'],
    [
      'form-data; name="files"; filename="签收 %221%22.jpg"',
      Platform.OS === 'ios' ? '/cache/a%20b.jpg' : 'file:///cache/a%20b.jpg',
    ],
  ]);
});

test('attachments of the whole document name no line', async () => {
  await ErpUpload({ ...bill, asset: [] });
  expect(sent.mock.calls[0][0]).toBe('uploader/uploader_files.ashx');
  expect(parts()).toHaveLength(4);
});

test('a file that has gone since it was picked is a failure of which the user is told', async () => {
  const toast = jest.fn();
  const stop = AppEvents.addListener('ShowToast', toast);
  jest.spyOn(UploadForm.prototype, 'appendFile').mockRejectedValueOnce(new TypeError('Failed to fetch'));
  expect(await ErpUpload({ ...bill, asset: [photo] })).toBeUndefined();
  expect(toast).toHaveBeenCalledWith({ type: 'error', text: '上传失败，请重试' });
  expect(sent).not.toHaveBeenCalled();
  stop();
});

test('attachments add up, wherever they come from', async () => {
  const photos = (...names: string[]) => ({
    assets: names.map((fileName) => ({ ...photo, uri: `file:///${fileName}`, fileName })),
  });
  jest.mocked(askFor).mockResolvedValue('granted');
  jest
    .mocked(pickMedia)
    .mockResolvedValueOnce(photos('a', 'b'))
    .mockResolvedValueOnce(photos('e'))
    .mockResolvedValueOnce({ didCancel: true });
  jest.mocked(capture).mockResolvedValueOnce(photos('c')).mockResolvedValueOnce(photos('d'));

  let list: PickedFile[] = [];
  const choose = async (text: string) => {
    const picked = attachments.pick();
    const buttons = jest.mocked(showAlert).mock.lastCall![2]!;
    // Android's alert drops what is beyond the third.
    expect(buttons).toHaveLength(Platform.OS === 'android' ? 3 : 4);
    buttons.find((button) => button.text === text)!.onPress!();
    list = withPicked(list, await picked, attachments);
    return list.map(({ name }) => name).join('');
  };
  expect(await choose('从相册选择')).toBe('ab');
  expect(await choose('拍摄')).toBe('abc');
  expect(await choose('拍摄')).toBe('abcd');
  expect(await choose('从相册选择')).toBe('abcde');
  expect(await choose('从相册选择')).toBe('abcde');
});
