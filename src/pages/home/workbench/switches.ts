import { Platform } from 'react-native';
import { askSaved, write } from '@/services/ask';
import type { BenchMenuItem, BenchSection } from './benchList';
import { mayOpen, sectionsOfRole } from './sections';

/** Whether an entry shows, as the server keeps it. */
interface WorkBenchConfigItem {
  isShow: boolean;
  name: string;
}

export interface BenchSwitch {
  place: number;
  section: BenchSection;
  item: BenchMenuItem;
  isShow: boolean;
}

/**
 * The switches of a role. Two sections may have an entry of the same name: the second one takes what was saved for the
 * second.
 */
export function switchesOf(role: string, saved: readonly WorkBenchConfigItem[] = []): BenchSwitch[] {
  const left = [...saved];
  return sectionsOfRole(role)
    .flatMap((section) =>
      section.data
        .filter((item) => mayOpen(item, role) && (!item.hidden || Platform.OS === 'ios'))
        .map((item) => ({ section, item })),
    )
    .map((entry, place) => {
      const at = left.findIndex(({ name }) => name === entry.item.name);
      const [found] = at < 0 ? [] : left.splice(at, 1);
      return { ...entry, place, isShow: found?.isShow ?? true };
    });
}

const path = 'home/work.ashx?action=Config';

export const GetWorkBenchConfig = async () => (await askSaved<WorkBenchConfigItem>(`${path}_View`)) ?? [];

export const SaveWorkBenchConfig = (switches: readonly BenchSwitch[]) =>
  write(
    path,
    { body: { Config: JSON.stringify(switches.map(({ isShow, item: { name } }) => ({ isShow, name }))) } },
    '保存失败，请重试',
  );
