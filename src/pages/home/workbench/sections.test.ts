/*
 * Checks the pure steps between the menu table and the screen, without asking the server. The
 * expected names come from the real `benchList`, so editing that table can change these results.
 */
import { chosenSections, localSections } from './sections';
import { switchesOf } from './switches';

const titles = (sections: { key: string }[]) => sections.map(({ key }) => key);
const names = ({ data }: { data: readonly { name: string }[] }) => data.map(({ name }) => name);

test('a post sees its own sections, and in them what it may open', () => {
  const [common, ...others] = localSections('houqin');
  expect(names(common)).toEqual(['库存查询', '虚拟订单']);
  expect(titles(others)).toEqual(['后勤管理', '工厂加工', 'OA管理']);
  expect(names(localSections('bus')[0])).toEqual(['库存查询', '业务询价', '客户查询', '图片库', '虚拟订单']);
});

test("the server's menu decides order, sections and entries", () => {
  const checked = 'checked';
  // Covers each way out of `chosenSections`: an unchecked section is kept if the role has it, an
  // unknown title or a checked section without checked entries is dropped, and 销售管理 appears for
  // `houqin` because it is checked.
  const menu = [
    { Name: 'OA管理', checked: '' },
    { Name: '没有的栏目', checked: '' },
    { Name: '采购管理', checked, list: [{ Name: '采购订单', checked: '' }] },
    { Name: '供应商管理', checked: '' },
    {
      Name: '销售管理',
      checked,
      list: [
        { Name: '出货单', checked },
        { Name: '报价单', checked: '' },
      ],
    },
  ];
  const sections = chosenSections(menu, 'houqin');
  expect(titles(sections)).toEqual(['OA管理', '销售管理']);
  expect(names(sections[1])).toEqual(['出货单']);
});

test('entries of one name keep a switch each', () => {
  const all = switchesOf('pur').flatMap(({ rows }) => rows);
  // The last 采购开票 is the one in 收付申请; switching off just that one shows that equal names are
  // matched in order.
  const last = all.findLastIndex(({ name }) => name === '采购开票');
  const saved = all.map(({ name }, place) => ({ name, isShow: place !== last }));
  const off = switchesOf('pur', saved).flatMap(({ rows }) => rows.filter(({ isOn }) => !isOn));
  expect(off.map(({ id }) => id)).toEqual(['收付申请 采购开票']);
});
