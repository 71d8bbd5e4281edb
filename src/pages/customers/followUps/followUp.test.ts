import { changed, draftOf, fieldsOf, newFollowUp } from './followUp';

const stored = {
  BillID: 7,
  CompanyName: '甲',
  Content: null,
  Files: [{ file: '1/a.png' }],
  Date_Next: '',
  Date_Begin: '2026/3/5 9:00',
  Date_End: '另行通知',
  RenWu: '88',
};

test('an edited follow-up keeps what nobody has touched', () => {
  const draft = draftOf(stored);
  expect([draft.Date_Next, draft.Date_End]).toEqual([undefined, undefined]);
  const sent = fieldsOf(changed(draft, 'Date_Next', new Date(2026, 2, 9, 8, 5).getTime()), stored);
  expect(sent).toMatchObject({
    BillID: '7',
    RenWu: '88',
    Content: '',
    Date_Next: '2026-03-09 08:05:00',
    Date_Begin: '2026/3/5 9:00',
    Date_End: '另行通知',
  });
  expect(sent).not.toHaveProperty('Files');
});

test('a new follow-up goes out in its order', () => {
  expect(Object.keys(fieldsOf({ ...newFollowUp(0), file: [] }))).toEqual(
    'CompanyName VendorID ContactID Content Type FeedBack address Positioning Date_Next Date_Begin Date_End'.split(
      ' ',
    ),
  );
});

test('a contact goes with his customer', () => {
  const draft = { ...newFollowUp(0), VendorID: 5, ContactID: '王丽' };
  expect(changed(draft, 'VendorID', '5').ContactID).toBe('王丽');
  expect(changed(draft, 'VendorID', '6').ContactID).toBe('');
});
