import { span, within } from '../engine/figures';
import { kept } from '../engine/kept';
import type { Call, Handler, Handlers } from '../engine/server';
import type { Bill } from '../engine/types';

/** The house in Hong Kong keeps the menu of its workbench itself. */
const menu = [
  {
    Name: 'OA管理',
    checked: 'checked',
    list: ['日报', '公告', '考勤'].map((Name) => ({ Name, checked: 'checked' })),
  },
  { Name: '常用功能', checked: '', list: [] },
  {
    Name: '后勤管理',
    checked: 'checked',
    list: [
      { Name: '扫码送货', checked: 'checked' },
      { Name: '送货签收', checked: 'checked' },
      { Name: '拿货签收', checked: 'checked' },
      { Name: '扫码验货', checked: '' },
    ],
  },
];

/** The switches of each user's own workbench, as the app has written them. */
const configs = kept(() => new Map<Call['user'], string>());

/** How many documents stand in the list with which the page of an entry opens. */
const waiting =
  (type: string, of: (bill: Bill) => boolean): Handler =>
  ({ server, user }) => ({
    Count: String(
      server.company.of(type, user).filter((bill) => of(bill) && !bill.states.has('refused')).length,
    ),
  });

export const handlers: Handlers = {
  'role/user_role.ashx?action=is_Work': ({ user }) => ({ is_Work: String(user.company === 2) }),
  'role/user_role.ashx?action=init_Work': () => menu,
  'home/work.ashx?action=Config_View': ({ server, user }) =>
    JSON.parse(configs(server).get(user) ?? '[]') as unknown,
  'home/work.ashx?action=Config'({ server, user, fields }) {
    JSON.parse(fields.Config);
    configs(server).set(user, fields.Config);
    return { Msg: '保存成功' };
  },

  'houqin/houqinxs.ashx?action=Count': waiting('ChuHuoDan', ({ states }) => states.has('sent')),
  'houqin/houqincg.ashx?action=Count': waiting(
    'RuKuTZ',
    ({ states }) => !states.has('fetching') && !states.has('collected'),
  ),
  'houqin/home.ashx?action=Total'({ server: { company }, user }) {
    const written = (type: string) => company.of(type, user).filter(within(span('Month')));
    const gone = written('ChuHuoDan').filter(({ states }) => states.has('sent') || states.has('signed'));
    const couriers = gone.map(({ head }) => head.KuaiDiCompanyID);
    return {
      SongHuo: String(couriers.filter((name) => name === '同城专送').length),
      KuaiDi: String(couriers.filter((name) => !['同城专送', '客户自提'].includes(String(name))).length),
      NaHuo: String(written('RuKuTZ').filter(({ states }) => states.has('collected')).length),
    };
  },
};
