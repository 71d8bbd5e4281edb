import { staff } from '../company/staff';
import type { Handlers } from '../engine/server';
import { channelOf } from '../sessions';

export const handlers: Handlers = {
  'im/im.ashx?action=List': ({ user }) => ({
    rows: staff
      .filter((person) => person !== user)
      .map((person) => ({ id: person.id, Name: person.name, channel: channelOf(person) })),
  }),
};
