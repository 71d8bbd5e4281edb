/*
 * Runs downloads, the opening of files and the export of a workbook against a phone and a server
 * that exist in memory. The mocked file system keeps its files in a map, the mocked fetch takes
 * its answers from a table by address, and whatever gets opened or shared is noted in a list. The
 * tests fill the table, call the service and compare map and list with what they expect, on iOS
 * and on the other platform.
 */
import { unzipSync, strFromU8 } from 'fflate';
import { Platform } from 'react-native';
import { download, exportDataToExcel, fileUrl, localFile } from './files';
import { store } from './state';
import { login } from './state/login';

/** The phone's files, and the answers of the server by address. */
const mockFiles = new Map<string, unknown>();
/**
 * The pairs in `lengths` are received and total bytes, reported before the file is there.
 */
const mockServer: Record<
  string,
  { status: number; body: string; type?: string; lengths?: [number, number][] }
> = {};
const mockOpened: string[] = [];

// Jest lifts this call above the imports, and its factory may name outer variables only when they
// begin with "mock". They are read when a function runs, by which time they are set.
jest.mock('react-native-blob-util', () => {
  const open = async (path: string) => {
    if (path.endsWith('.xyz')) throw new Error('no app');
    mockOpened.push(path);
  };
  return {
    fs: {
      dirs: { DocumentDir: '/documents', CacheDir: '/cache' },
      mkdir: async () => undefined,
      exists: async (path: string) => mockFiles.has(path),
      unlink: async (path: string) => void mockFiles.delete(path),
      writeFile: async (path: string, bytes: number[]) => void mockFiles.set(path, bytes),
      // Refuses a target that exists, so a former copy has to be out of the way before the new
      // file moves in.
      mv: async (from: string, to: string) => {
        if (mockFiles.has(to)) throw new Error('exists');
        mockFiles.set(to, mockFiles.get(from));
        mockFiles.delete(from);
      },
    },
    config: ({ path }: { path: string }) => ({
      fetch: (_method: string, url: string) => ({
        progress: async (report: (received: number, total: number) => void) => {
          // An address without an entry throws here, as a failed request would.
          const { status, body, type, lengths = [] } = mockServer[url];
          lengths.forEach(([received, total]) => report(received, total));
          // The body is written whatever the status, so an error page lands on the phone, too,
          // until the download removes it.
          mockFiles.set(path, body);
          return { info: () => ({ status, headers: { 'Content-Type': type } }) };
        },
      }),
    }),
    ios: { excludeFromBackupKey: async () => undefined, openDocument: open },
    android: { actionViewIntent: open },
  };
});
jest.mock('expo-sharing', () => ({ shareAsync: async (address: string) => void mockOpened.push(address) }));

// The answers of the server stay from test to test; files, openings and the user start afresh.
beforeEach(() => {
  mockFiles.clear();
  mockOpened.length = 0;
  store.dispatch(login.actions.merged({ app_userid: '7' }));
});

/**
 * The 7 is the id of the user logged in before each test.
 */
const place = '/documents/com.Ombrix.Tessary/7/';
const address = (path: string) => fileUrl('http://erp/', path);

test('a server path is encoded once, segment by segment', () => {
  expect(address('/uploadFile_Img/报价 #1?.pdf')).toBe(
    'http://erp/uploadFile_Img/%E6%8A%A5%E4%BB%B7%20%231%3F.pdf',
  );
  // A lone percent sign is encoded, while the "%20" two lines on is complete already and stays.
  expect(address('a/100%.pdf')).toBe('http://erp/a/100%25.pdf');
  expect(address('\\\\a\\b.png')).toBe('http://erp/a/b.png');
  expect(address('a%20b 报.jpg')).toBe('http://erp/a%20b%20%E6%8A%A5.jpg');
  expect(address('a/c.jpg?v=2')).toBe('http://erp/a/c.jpg?v=2');
  // Unlike "?v=2" behind a picture, this question mark must not begin a query.
  expect(address('a/../../x.ashx?action=Delete')).not.toContain('?');
});

test('a download reports its progress, replaces the former copy and opens it', async () => {
  mockFiles.set(`${place}disk/报价.pdf`, 'old');
  mockServer[address('q.pdf')] = {
    status: 200,
    body: 'new',
    lengths: [
      [10, -1],
      [0, 0],
      [10, 40],
    ],
  };
  const percents: number[] = [];
  const result = await download({
    Path: address('q.pdf'),
    FileName: '报价.pdf',
    second: 'disk',
    downloadCallback: (percent) => percents.push(percent),
  });
  expect(result).toEqual({ msg: 'success', path: `${place}disk/报价.pdf` });
  expect([...mockFiles]).toEqual([[`${place}disk/报价.pdf`, 'new']]);
  // Totals of -1 and 0 give no percentage, and 10 of 40 gives 25. The mock never reports the end,
  // so the 100 comes from the download itself.
  expect(percents).toEqual([25, 100]);
  expect(mockOpened).toEqual([`${place}disk/报价.pdf`]);
});

// A page of HTML with status 200 counts as missing, too, and both cases fail with 404.
test.each([404, 200])('a missing file leaves the former copy alone, with status %d', async (status) => {
  mockFiles.set(`${place}file/a.pdf`, 'old');
  mockServer[address('gone.pdf')] = { status, body: '<html>', type: 'text/html; charset=utf-8' };
  const options = { Path: address('gone.pdf'), FileName: 'a.pdf', second: 'file' } as const;
  await expect(download(options)).rejects.toEqual({ msg: 'error', error: 404 });
  expect([...mockFiles]).toEqual([[`${place}file/a.pdf`, 'old']]);
});

// Only the last segment of a name counts, with either kind of slash; where that is ".." or
// nothing, the name is "file".
test.each([
  ['../../databases/test.db', 'test.db'],
  ['..\\..\\shared.xml', 'shared.xml'],
  ['x/..', 'file'],
  ['', 'file'],
])('a file named %j by the server stays in its folder', async (FileName, name) => {
  mockServer[address('x')] = { status: 200, body: 'x' };
  await download({ Path: address('x'), FileName, second: 'image', isNeedOpen: false });
  expect([...mockFiles.keys()]).toEqual([`${place}image/${name}`]);
});

test("the next user of the phone doesn't find the former one's files", async () => {
  mockServer[address('x')] = { status: 200, body: 'x' };
  await download({ Path: address('x'), FileName: '工资.xlsx', second: 'disk', isNeedOpen: false });
  const { folder } = localFile('', 'disk');
  expect([...mockFiles.keys()]).toEqual([`${folder}工资.xlsx`]);
  store.dispatch(login.actions.merged({ app_userid: '8' }));
  expect(localFile('', 'disk').folder).not.toBe(folder);
});

test('a file that no app can open is a failure; on iOS the share sheet takes it', async () => {
  mockServer[address('a.xyz')] = { status: 200, body: 'x' };
  // The failure becomes a value here, so that one expectation serves both platforms: sharing
  // rescues iOS, elsewhere the refusal stands.
  const opened = await download({ Path: address('a.xyz'), FileName: 'a.xyz' }).catch((failure) => failure);
  expect(opened).toMatchObject({ msg: Platform.OS === 'ios' ? 'success' : 'error' });
});

test('iOS shows a file in the app where the caller lets it', async () => {
  mockServer[address('a.pdf')] = { status: 200, body: 'x' };
  const navigate = jest.fn();
  await download({ Path: address('a.pdf'), FileName: 'a.pdf', navigate });
  expect(navigate.mock.calls).toEqual(
    Platform.OS === 'ios' ? [['WebLoad', { url: 'http://erp/a.pdf' }]] : [],
  );
  // On iOS the page loads the address itself and nothing is stored; elsewhere `navigate` goes
  // unused and the file is downloaded.
  expect(mockFiles.size).toBe(Platform.OS === 'ios' ? 0 : 1);
});

test('a workbook holds each value under its own title', async () => {
  await exportDataToExcel({
    tableData: [{ a: 'A<1>', b: 12.5 }],
    header: ['乙', '甲'],
    bodyKeys: ['b', 'a'],
    fileName: '表格',
  });
  expect(mockOpened).toEqual([`file://${encodeURI(`${place}table/表格.xlsx`)}`]);
  // A workbook is a zip archive of XML parts, written to the phone as an array of bytes.
  const parts = unzipSync(Uint8Array.from(mockFiles.get(`${place}table/表格.xlsx`) as number[]));
  const text = (name: string) => strFromU8(parts[name]);
  const texts = [...text('xl/sharedStrings.xml').matchAll(/<t[^>]*>(.*?)<\/t>/g)].map((match) => match[1]);
  // A cell holds the index of its text among the shared strings, not the text. The number 12.5 is
  // found there as well, and the angle brackets show escaped, as the XML is read raw.
  const cells = [...text('xl/worksheets/sheet1.xml').matchAll(/<c [^>]*r="(\w+)"[^>]*><v>(\d+)<\/v>/g)];
  expect(cells.map(([, cell, index]) => [cell, texts[Number(index)]])).toEqual([
    ['A1', '乙'],
    ['B1', '甲'],
    ['A2', '12.5'],
    ['B2', 'A&lt;1&gt;'],
  ]);
});
