import axe, { type AxeResults, type NodeResult } from 'axe-core';
import { expect, test, type Page, type Role } from './harness';

interface Visit {
  role?: Role;
  /** Pressed one after the other once the page stands. */
  press?: string[];
}

const visits: Record<string, Visit> = {
  '/Login': {},
  '/Home_index': { role: 'admin', press: ['账号'] },
  '/Workbench': { role: 'admin' },
  '/CountShipment?action=Month': { role: 'admin' },
  '/MeHome': { role: 'admin' },
  '/SettingPage': { role: 'admin' },
  '/NewAddressList': { role: 'admin', press: ['管理'] },
  '/NewAddressItem': { role: 'admin' },
  '/HelpIndexPage': { role: 'admin' },
  '/BugFeedback': { role: 'admin' },
  '/Share': { role: 'admin', press: ['多选'] },
  '/CaiGouDD': { role: 'admin' },
  '/DeliveryAndReceipt': { role: 'houqin' },
  '/ScanCodeDelivery': { role: 'houqin' },
  '/expressPage': { role: 'houqin', press: ['物品信息'] },
  '/LiaoHao': { role: 'admin' },
  '/ShenHePage': { role: 'admin' },
  '/ChuHuoDan': { role: 'admin', press: ['筛选'] },
  '/RuKu': { role: 'admin', press: ['单号'] },
  '/CusYingShou?BillID=5031': { role: 'finance' },
  '/IncomeStatement': { role: 'finance' },
  '/AssetsLiabilities': { role: 'finance' },
  '/CaiGouBJ': { role: 'pur', press: ['下一页'] },
  '/DDFenPei': { role: 'bus', press: ['下一页'] },
  '/CusListBillCh?BillID=5031': { role: 'admin' },
  '/CusListBill?BillID=5001': { role: 'admin' },
  '/CusTable?board=CusCategory&name=客户类型': { role: 'admin', press: ['代工厂'] },
  '/SupTouSuList': { role: 'admin', press: ['退货单'] },
  '/CustomerVisit': { role: 'admin', press: ['新增客户跟进'] },
  '/PersonnelManagement': { role: 'admin' },
  '/ToDoList': { role: 'admin' },
  '/OutwardApplication': { role: 'admin' },
  '/LeaveApplicationAdd': { role: 'admin' },
  '/YeWuKPI': { role: 'admin' },
  '/Week_Sales_Manager': { role: 'admin', press: ['筛选'] },
};

for (const [address, { role, press = [] }] of Object.entries(visits)) {
  test.describe(address, () => {
    test.use({ role });

    test('is heard as it is seen, and hit by a finger', async ({ page }) => {
      await page.goto(address);
      for (const name of press) await page.getByRole('button', { name }).first().tap();
      await page.waitForLoadState('networkidle');
      await page.evaluate(axe.source);
      await page.evaluate(pagesHaveTabs);
      await expect(async () => {
        expect([...(await faults(page)), ...(await tooSmall(page))]).toEqual([]);
      }).toPass({ timeout: 10_000 });
    });
  });
}

/** Pages side by side scroll, but the keyboard reaches them by their tabs, also while none holds anything to press. */
const pagesHaveTabs =
  "axe.configure({ rules: [{ id: 'scrollable-region-focusable', selector: ':not(:has([inert]))' }] })";

/** Amounts and states are red in the whole system. */
const givenColours = ['#ff0000'];
/** Of charts and rankings, with white figures in their bars. */
const givenGround = '#416afe';

function isGiven({ any: [reason] }: NodeResult) {
  const { fgColor = '', bgColor } = (reason?.data ?? {}) as { fgColor?: string; bgColor?: string };
  return givenColours.includes(fgColor) || bgColor === givenGround;
}

async function faults(page: Page): Promise<string[]> {
  const { violations } = (await page.evaluate(
    "axe.run({ runOnly: ['wcag2a', 'wcag2aa', 'wcag21a', 'wcag21aa'] })",
  )) as AxeResults;
  return violations.flatMap(({ id, nodes }) =>
    nodes.filter((node) => !isGiven(node)).map(({ html }) => `${id}: ${html}`),
  );
}

/**
 * What is pressed and less than 44 high, or much narrower: ten page buttons stand side by side on a phone. Links inside a
 * sentence are as high as their line.
 */
const tooSmall = (page: Page) =>
  page
    .locator(':is([role=button], [role=tab], [role=checkbox], [role=radio], [role=switch]):not([inert] *)')
    .filter({ visible: true })
    .evaluateAll((elements) =>
      elements
        .map((element) => ({ element, box: element.getBoundingClientRect() }))
        .filter(({ box }) => box.height < 43.5 || box.width < 32)
        .map(
          ({ element, box }) =>
            `${Math.round(box.width)} × ${Math.round(box.height)}: ${element.getAttribute('aria-label') ?? element.textContent}`,
        ),
    );
