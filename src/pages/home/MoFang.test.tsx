import { render, screen } from '@testing-library/react-native';
import { useUser } from '@/services/state';
import MoFang from './MoFang';

jest.mock('@/components/chart/Chart', () => ({ Chart: () => null }));
jest.mock('@/services/ask', () => ({ ask: () => new Promise(() => undefined) }));
jest.mock('@/services/state', () => ({ ...jest.requireActual('@/services/state'), useUser: jest.fn() }));

const ofSales = ['魔方数据', '客户分析', '订单分析', '业务员排行榜', '客户成交分析'];

test.each([
  ['admin', ofSales],
  ['pur', ['魔方数据', '采购分析', '采购分析', '型号排行榜', '供应商分析']],
  ['houqin', ['魔方数据', '其他分析']],
  ['busadmin', []],
])('%s reads what matters to this role', async (role, titles) => {
  jest.mocked(useUser).mockReturnValue({ role, app_channel: '' } as ReturnType<typeof useUser>);
  await render(<MoFang />);
  expect(screen.queryAllByText(/数据$|分析$|榜$/).map(({ props }) => props.children)).toEqual(titles);
});
