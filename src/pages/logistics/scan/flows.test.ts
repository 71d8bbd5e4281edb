import { AppEvents } from '@/services/events';
import { flows, type ScanPageKey } from './flows';
import { beginToLook, isJustTaken, noteTaken } from './justTaken';
import type { ScanParams } from './useScan';

const asked = (key: ScanPageKey, code: string, params: ScanParams = {}) => flows[key].request?.(code, params);

test.each<[ScanPageKey, code: string, accepted: boolean]>([
  ['ExpressDelivery', 'ChuHuo;45', true],
  ['ExpressDelivery', 'ChuHuoDan;45;x', true],
  ['ExpressDelivery', 'RuKu;45', false],
  ['ExpressDelivery', 'ChuHuo;', false],
  ['ExpressDelivery', ';45', false],
  ['ExpressDelivery', '45', false],
  ['OpenDoorSelf', 'XiaoShou;7', true],
  ['OpenDoorSelf', 'RuKu;7', false],
  ['ScanExpress', 'SF1390', true],
  ['ScanExpress', 'ChuHuoDan;45', false],
  ['ScanCodePutOnKuWei', 'A-01;2', true],
  ['ScanCodePutOnKuWei', 'Stock;45', false],
  ['ScanBillPutOnPiHao', 'RuKuTZ;45', false],
])('%s takes %s: %s', (key, code, accepted) => {
  expect(Boolean(asked(key, code))).toBe(accepted);
});

test('a waybill goes to the document that the page is about, a label to its notice and line', () => {
  const waybill = (BillPage: string) => asked('ScanExpress', 'SF1&BillID=9', { BillPage, BillID: 45 });
  expect(waybill('ChuHuoDan')).toMatchObject({
    path: expect.stringMatching(/Proce$/),
    query: { BillID: 45 },
  });
  expect(waybill('ChuHuo')).toMatchObject({ path: expect.stringMatching(/Proce_ChuHuo$/) });
  expect(asked('ScanCodeTakeQrCode', 'A;B;C', { BillID: 3, id: '8' })?.query).toEqual({
    BillID: 3,
    ScanCode: 'A',
    id: '8',
  });
});

test.each([
  ['Stock;12', '12'],
  ['RuKu;12;x', '12'],
  ['12', '12'],
])('the label %s opens stock row %s', (code, id) => {
  expect(flows.ScanCodePutOn.done(code, {}).open?.params).toEqual({ id });
});

test('a label of something else than a receipt is told, and opens nothing', () => {
  const { open, say } = flows.ScanBillPutOn.done('ChuHuoDan;12', {});
  expect([open, say]).toEqual([undefined, expect.stringContaining('ChuHuoDan;12')]);
});

test('the label of the goods, bare or after any word, is neither their place nor their batch', () => {
  const params = { id: 30001873, BillID: '77' };
  for (const code of ['30001873', 'KuCun;30001873', '77']) {
    expect(flows.ScanCodePutOnKuWei.passesOver?.(code, params)).toBe(true);
    expect(asked('ScanCodePutOnPiHao', code, params)).toBeUndefined();
  }
  expect(asked('ScanCodePutOnKuWei', '78', params)).toBeDefined();
});

test.each([
  ['a shelf takes other goods, and is no batch', true, [false, true]],
  ['a paper is taken once, and then for its next step', false, [true, false]],
])('as long as a label is seen, %s', (_, takesAgain, still) => {
  jest.useFakeTimers();
  const seen = (...times: number[]) =>
    times.map((time) => {
      jest.advanceTimersByTime(time);
      return [isJustTaken('A-01', '扫描库位'), isJustTaken('A-01', '扫描批号')];
    });
  noteTaken('A-01', '扫描库位', takesAgain);
  expect(isJustTaken('A-02', '扫描批号')).toBe(false);
  const gone = [false, false];
  expect(seen(2000, 1000, 1400, 1400, 1600)).toEqual([still, still, still, still, gone]);
  beginToLook();
  expect(seen(2000, 1600)).toEqual([still, gone]);
  jest.useRealTimers();
});

test.each<[ScanPageKey, action: string]>([
  ['ScanCodePutOnKuWei', 'ShangJia'],
  ['ScanBillPutOnKuWei', 'ShangJia'],
  ['ScanCodePutOnPiHao', 'ShangJia_DC'],
  ['ScanBillPutOnPiHao', 'ShangJia_DC'],
])('%s stores its code by %s', (key, action) => {
  expect(asked(key, '7')?.path).toBe(`houqin/shangjia.ashx?action=${action}`);
});

test('a pick-up whose shipment the server does not name is told, and opens nothing', () => {
  const { say, open } = flows.OpenDoorSelf.done('XiaoShou;7', {});
  expect([say, open]).toEqual(['上门自提', undefined]);
  const code = jest.fn();
  AppEvents.addListener('code', code);
  flows.ScanExpress.done('SF1', {}, { BillPage: 'ChuHuo', BillID: 45 });
  expect(code).toHaveBeenCalledWith({ code: 'SF1', BillPage: 'ChuHuo', BillID: '45' });
});
