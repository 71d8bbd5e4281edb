/*
 * Checks that pages and addresses translate into each other both ways, and what happens to
 * addresses that fit no page.
 */
import { addressOf, pageAt } from './addresses';

// Query values stay text: '007' keeps its zeros, and a plus sign is read as a space.
test.each([
  ['/CaiGouDD?BillID=007', { name: 'CaiGouDD', params: { BillID: '007' } }],
  ['/CaiGouDD?title=%E5%8D%95+1%262', { name: 'CaiGouDD', params: { title: '单 1&2' } }],
  ['/RuKu', { name: 'RuKu', params: undefined }],
  ['/Workbench', { name: 'TabRoutes', params: { screen: 'Workbench' } }],
])('%s is the address of a page', (address, page) => {
  expect(pageAt(address)).toEqual(page);
  expect(addressOf(page)).toBe(address);
});

test('an unknown address leads home, and records stay out of addresses', () => {
  for (const address of ['/', '//', '/%', '/Nowhere?x=1'])
    expect(pageAt(address)).toEqual({ name: 'TabRoutes' });
  // The function and the array are dropped; the plain text stays.
  expect(
    addressOf({ name: 'SelectCus', params: { type: 'supname', select: () => undefined, rows: [1] } }),
  ).toBe('/SelectCus?type=supname');
});
