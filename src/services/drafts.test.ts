/*
 * Plays through a session's end with two unsaved forms on the stack, one of which is saved late.
 */
import { draftKey, keepDraft, noteForm, returnToForm } from './drafts';
import { heldPage, navigationRef } from './navigation';

test('a login after an ended session leads to the last form that is still unsaved', () => {
  const [report, notice] = [{ name: 'BugFeedback' }, { name: 'GongGaoEdit' }];
  jest.spyOn(navigationRef, 'isReady').mockReturnValue(true);
  jest
    .spyOn(navigationRef, 'getRootState')
    .mockReturnValue({ routes: [{ name: 'TabRoutes' }, report, notice] } as never);
  for (const page of [report, notice]) keepDraft(draftKey(page), '字');
  noteForm();
  // It was on its way.
  keepDraft(draftKey(notice));
  // The notice has no draft any more, so the pages are held only up to the report.
  returnToForm();
  expect(heldPage()).toMatchObject(report);
});
