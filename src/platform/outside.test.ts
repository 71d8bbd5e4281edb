import { addressFromOutside } from './outside';

const base = 'https://erp.example/help/';

test.each([
  ['/services_app/comm/shenhe.ashx?action=ShenQingPast&BillID=1'],
  ['../x/../SERVICES_APP/comm/shenhe.ashx'],
  ['//erp.example/services_app/comm/shenhe.ashx'],
  ['\\\\erp.example\\services_app\\comm\\shenhe.ashx'],
  ['https:services_app/comm/shenhe.ashx'],
  ['/ser\tvices_app/comm/shenhe.\nashx'],
  ['/%73ervices_app/comm/shenhe.%61shx'],
  ['/%2573ervices_app/comm/shenhe.%2561shx'],
  ['/%u0073ervices_app/comm/shenhe.%u0061shx'],
  ['/uploadFile_Img/%2e%2e/services_app/comm/shenhe.ashx'],
  ['/uploadFile_Img/..%2f..%5cservices_app/comm/shenhe'],
  ['https://user@ERP.example.:443/services_app/comm/shenhe.ashx/photo.png'],
  ['/channel/bus'],
  ['/crm/GenJin/Delete?id=1'],
  ['javascript:alert(1)'],
  ['file:///etc/hosts'],
  ['https://'],
  ['https://&ast;&semi;x.player.example/v'],
  ['https://player.example"x="/v'],
])('a text may not ask for %j', (address) => {
  expect(addressFromOutside(address, base)).toBeUndefined();
});

test.each([
  [
    '/uploadFile_Img/12/发货单 100%.png',
    'https://erp.example/uploadFile_Img/12/%E5%8F%91%E8%B4%A7%E5%8D%95%20100%.png',
  ],
  ['files/a.mp4', 'https://erp.example/help/files/a.mp4'],
  ['//player.example/v?id=1', 'https://player.example/v?id=1'],
])('a text may show %s', (address, finished) => {
  expect(addressFromOutside(address, base)).toBe(finished);
});
