import { routeTo, type MapApp } from './maps';

jest.mock('@/platform/position', () => ({}));

const place = '深圳 A&B 大厦 #3';
const encoded = encodeURIComponent(place);

test.each<[MapApp, string, string]>([
  ['高德地图', 'android', `androidamap://route?sourceApplication=appname&dev=0&m=0&t=1&dname=${encoded}`],
  ['高德地图', 'ios', `iosamap://path?sourceApplication=appname&dev=0&m=0&t=1&dname=${encoded}`],
  ['腾讯地图', 'ios', `qqmap://map/routeplan?type=drive&to=${encoded}&from=${encodeURIComponent('广州 #1')}`],
])('%s on %s gets the whole address as one value', (app, system, link) => {
  expect(routeTo(app, place, '广州 #1', system).link).toBe(link);
});

test('the page of a map is led to the same place', () => {
  const { page } = routeTo('百度地图', place, '', 'android');
  expect(new URL(page, 'https://map.example').searchParams.get('destination')).toBe(place);
});
