import { loginReply, PASSWORD, staffByNumber } from '../sessions';
import type { Handlers, OpenHandler } from '../engine/server';

export const openHandlers: Record<string, OpenHandler> = {
  '_login.ashx?action=Login': ({ fields: { UserNo, Password, YZM }, server: { sessions } }) => {
    const user = staffByNumber(UserNo);
    if (!user || Password !== PASSWORD) return { Msg: '用户名或密码错误' };
    if (YZM && YZM !== sessions.codes.get(UserNo)) return { Msg: '验证码错误' };
    return loginReply(sessions.begin(user));
  },
  '_login.ashx?action=SendCode': ({ fields: { Mobile, UserNo }, server: { sessions } }) => {
    if (!staffByNumber(UserNo) || !/^1\d{10}$/.test(Mobile)) return { Msg: '发送失败，' };
    sessions.sendCode(UserNo);
    return { Msg: '发送成功' };
  },
  '_login.ashx?action=isLogin': ({ session }) => ({ isLogin: String(Boolean(session)) }),
  'comm/version.ashx': ({ server: { versions } }) => ({
    version: versions.version,
    description: versions.description,
  }),
  'comm/version.ashx?action=block': ({ server: { versions } }) => ({ version: versions.blocked }),
};

export const handlers: Handlers = {
  'home/qiehuan.ashx?action=List': ({ user }) => ({
    rows: (user.standsInFor ?? []).map((userNo) => ({ UserNo: userNo, Name: staffByNumber(userNo)!.name })),
  }),
  'home/qiehuan.ashx?action=QieHuan': ({ user, query: { UserNo }, server: { sessions } }) => {
    if (!user.standsInFor?.includes(UserNo)) return { Msg: '无权切换到该账号' };
    return {
      ...loginReply(sessions.begin(staffByNumber(UserNo)!, user)),
      UserNo,
      MainUserNo: user.userNo,
    };
  },
  'home/qiehuan.ashx?action=QieHuanMain': ({ session: { main }, query, server: { sessions } }) =>
    main?.userNo === query.MainUserNo ? loginReply(sessions.begin(main)) : { Msg: '无法返回主账号' },
};
