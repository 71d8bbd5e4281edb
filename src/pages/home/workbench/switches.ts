import { Platform } from 'react-native';
import type { SwitchSection } from '@/components/form/SwitchPage';
import { askSaved, write } from '@/services/ask';
import { mayOpen, sectionsOfRole } from './sections';

/** Whether an entry shows, as the server keeps it. */
interface WorkBenchConfigItem {
  isShow: boolean;
  name: string;
}

/**
 * The switches of a role. Two sections may have an entry of the same name: the second one takes what was saved for the
 * second.
 */
export function switchesOf(role: string, saved: readonly WorkBenchConfigItem[] = []): SwitchSection[] {
  const left = [...saved];
  return sectionsOfRole(role).map(({ key, color, data }) => ({
    title: key,
    color,
    rows: data
      .filter((item) => mayOpen(item, role) && (!item.hidden || Platform.OS === 'ios'))
      .map(({ name, icon }) => {
        const at = left.findIndex((one) => one.name === name);
        const [found] = at < 0 ? [] : left.splice(at, 1);
        return { id: `${key} ${name}`, name, note: name, icon, isOn: found?.isShow ?? true };
      }),
  }));
}

export const benchConfig = 'home/work.ashx?action=Config';

export const GetWorkBenchConfig = async () =>
  (await askSaved<WorkBenchConfigItem>(`${benchConfig}_View`)) ?? [];

export const SaveWorkBenchConfig = (config: readonly WorkBenchConfigItem[]) =>
  write(benchConfig, { body: { Config: JSON.stringify(config) } }, '保存失败，请重试');
