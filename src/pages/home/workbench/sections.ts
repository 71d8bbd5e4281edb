import { documentsFolder, writeFile } from '@/platform/files';
import { ask, formOf } from '@/services/ask';
import { belongsTo, everyone } from '@/services/roleGroups';
import { recordsOf } from '@/services/rows';
import { benchList, type BenchMenuItem, type BenchSection } from './benchList';

/** One section of the menu that the server keeps. */
interface InitWorkSection {
  Name?: string;
  /** "checked": only the entries that are checked themselves. */
  checked?: string;
  list?: { Name?: string; checked?: string }[] | null;
}

export const mayOpen = ({ role: roles = everyone }: BenchMenuItem, role: string) => belongsTo(roles, role);

export const sectionsOfRole = (role: string) => benchList.filter((section) => belongsTo(section.role, role));

const offered = (section: BenchSection, test: (item: BenchMenuItem) => boolean = () => true) => ({
  ...section,
  data: section.data.filter((item) => !item.hidden && test(item)),
});

/** What the workbench offers to a role where the server keeps no menu. */
export const localSections = (role: string) =>
  sectionsOfRole(role).map((section) => offered(section, (item) => mayOpen(item, role)));

/** The sections of the server's menu, in its order: each whole, or with the entries that are checked. */
export function chosenSections(menu: readonly InitWorkSection[], role: string): BenchSection[] {
  return menu.flatMap(({ Name, checked, list }) => {
    const section = benchList.find(({ key }) => key === Name);
    if (!section) return [];
    if (checked !== 'checked') return belongsTo(section.role, role) ? [section] : [];
    const names = recordsOf(list).flatMap((entry) => (entry.checked === 'checked' ? entry.Name : []));
    const data = section.data.filter(({ name }) => names.includes(name));
    return names.length ? [{ ...section, role: everyone, data }] : [];
  });
}

/** Leaves the server's menu in the phone's documents folder, for whoever looks after the phone. */
async function writeRoleBenchList(sections: readonly BenchSection[]) {
  if (!documentsFolder) return;
  const list = sections.map(({ key, role, data }) => ({
    key,
    role,
    data: data.map(({ name, path }) => ({ name, path })),
  }));
  const text = new TextEncoder().encode(JSON.stringify(list, null, 2));
  await writeFile(documentsFolder, 'roleBenchList.json', text).then(
    (path) => console.log('roleBenchList 已写入:', path),
    (reason) => console.log('写文件失败', reason),
  );
}

const quietly = () => ({ body: formOf(), quiet: true });

/** Asks whose menu holds, and for the server's where that is the one. */
export async function loadSections(role: string): Promise<BenchSection[]> {
  const { is_Work } = await ask<{ is_Work: string }>('role/user_role.ashx?action=is_Work', quietly());
  if (is_Work !== 'true') return localSections(role);
  const menu = await ask('role/user_role.ashx?action=init_Work', { body: formOf() });
  if (!Array.isArray(menu)) throw new Error('No menu');
  const sections = chosenSections(recordsOf(menu), role);
  void writeRoleBenchList(sections);
  return sections.map((section) => offered(section)).filter(({ data }) => data.length > 0);
}

const deliveries = 'houqin/houqinxs.ashx?action=Count';
const collections = 'houqin/houqincg.ashx?action=Count';

/** How many sign-offs wait, by the page that lists them. */
export async function loadWaiting(): Promise<Record<string, number>> {
  const [DeliveryAndReceipt, SignGoods] = await Promise.all(
    [deliveries, collections].map(async (path) => {
      const { Count } = await ask<{ Count: string | number }>(path, quietly());
      return Number(Count) || 0;
    }),
  );
  return { DeliveryAndReceipt, SignGoods };
}
