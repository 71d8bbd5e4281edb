import { randomBytes, randomInt } from 'node:crypto';
import { EventEmitter } from 'node:events';
import { posts, staff, type Staff } from './company/staff';

export const PASSWORD = 'tessary';

export interface Session {
  token: string;
  user: Staff;
  /** Whoever logged in, while the session is that of another account. */
  main?: Staff;
}

/** Every login gets a token of its own; older ones stay valid, so that one user can work in several places. */
export class Sessions {
  private open = new Map<string, Session>();
  /** Tells by its token that a session has ended. */
  readonly ended = new EventEmitter().setMaxListeners(0);
  /** User number → the code last sent. There is no phone: the control page shows them. */
  readonly codes = new Map<string, string>();

  begin(user: Staff, main?: Staff): Session {
    const session = { token: randomBytes(16).toString('hex'), user, main };
    this.open.set(session.token, session);
    return session;
  }

  all = () => [...this.open.values()];

  /** Takes over the sessions of a server that has ended. */
  resume(sessions: Session[]) {
    for (const session of sessions) this.open.set(session.token, session);
  }

  /** The session that the cookies name, if it is still valid and theirs. */
  of(cookies: Record<string, string>): Session | undefined {
    const session = this.open.get(cookies.app_token);
    return session && String(session.user.id) === cookies.app_userid ? session : undefined;
  }

  /** Ends the sessions of one user, or all. */
  expire(userNo?: string) {
    for (const { token, user } of this.open.values()) {
      if (!userNo || user.userNo === userNo) {
        this.open.delete(token);
        this.ended.emit(token);
      }
    }
  }

  sendCode(userNo: string) {
    this.codes.set(userNo, String(randomInt(100_000, 1_000_000)));
  }
}

export const staffByNumber = (userNo: string) => staff.find((person) => person.userNo === userNo);

export const channelOf = ({ id }: Staff) => `tessary_${id}`;

/** What the app is told at a login or an account switch. */
export const loginReply = ({ token, user }: Session) => ({
  Msg: '登录成功',
  app_token: token,
  app_userid: String(user.id),
  app_companyid: String(user.company),
  app_groupid: String(user.department),
  app_channel: channelOf(user),
  app_domain: 'sandbox',
  app_role: user.role ? posts[user.role] : '',
  UserName: user.name,
});
