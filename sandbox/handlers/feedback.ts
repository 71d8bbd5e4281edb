import { pathOf, type StoredFile } from '../archive';
import { now } from '../company/calendar';
import type { Handler, Handlers } from '../engine/server';

/** What a user has written to the company. */
export interface Feedback {
  BillID: string;
  /** The handler that took it. */
  handler: string;
  UserId: string;
  CreateTime: string;
  /** As sent: Content, and what the form asks besides. */
  fields: Record<string, string>;
  pictures: StoredFile[];
}

/** Pictures of no document. */
const bill = 0;

const save =
  (handler: string): Handler =>
  ({ fields: { appCookie, ...fields }, files, user, server: { feedback, archive } }) => {
    const about = { UserId: user.name, CreateTime: now() };
    const BillID = String(feedback.length + 1);
    const pictures = files.map(({ name, content }) =>
      archive.store({ bill, name, content: () => content, time: about.CreateTime, user: about.UserId }),
    );
    feedback.push({ BillID, handler, ...about, fields, pictures });
    return { BillID };
  };

const view =
  (handler: string): Handler =>
  ({ query, server }) => {
    const found = server.feedback.find((one) => one.handler === handler && one.BillID === query.BillID);
    if (!found) return {};
    const { BillID, UserId, CreateTime, fields, pictures } = found;
    // The app finds them below the folder of all uploads.
    const Files = pictures.map((picture) => pathOf(picture).replace(/^\w+\//, '')).join(',');
    return { BillID, UserId, CreateTime, ...fields, Files };
  };

export const handlers: Handlers = {
  'sys/feedback.ashx?action=Save': save('sys/feedback.ashx'),
  'sys/feedback.ashx?action=View': view('sys/feedback.ashx'),
  'sys/bug.ashx?action=Save': save('sys/bug.ashx'),
  'sys/bug.ashx?action=View': view('sys/bug.ashx'),
  'cus/cus.ashx?action=Save_FeedBack': save('cus/cus.ashx'),
  'sup/sup.ashx?action=Save_FeedBack': save('sup/sup.ashx'),
};
