import { staff, type Staff } from '../company/staff';
import type { Handlers, Server } from '../engine/server';
import { channelOf } from '../sessions';

/** When one has last written to the other; 0 when he never has. */
const written = ({ channels }: Server, from: Staff, to: Staff) =>
  channels.latest(channelOf(to)).findLast(({ content }) => content.includes(`"id":"${from.id}"`))?.time ?? 0;

const talked = (server: Server, one: Staff, other: Staff) =>
  Math.max(written(server, one, other), written(server, other, one));

export const handlers: Handlers = {
  // Whoever has been talked to last comes first.
  'im/im.ashx?action=List': ({ user, server }) => ({
    rows: staff
      .filter(({ id }) => id !== user.id)
      .sort((one, other) => talked(server, user, other) - talked(server, user, one))
      .map((person) => ({ id: person.id, Name: person.name, channel: channelOf(person) })),
  }),
};
