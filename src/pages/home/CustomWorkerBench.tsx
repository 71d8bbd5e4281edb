import { SwitchPage, type Switched } from '@/components/form/SwitchPage';
import { useRequest } from '@/components/useRequest';
import { useUser } from '@/services/state';
import { benchConfig, GetWorkBenchConfig, SaveWorkBenchConfig, switchesOf } from './workbench/switches';

/** Switches the entries of the workbench on and off. */
export default function CustomWorkerBench() {
  const { role } = useUser();
  const { content: saved, retry } = useRequest(GetWorkBenchConfig, { changes: [benchConfig] });
  const sections = switchesOf(role, saved);
  const save = (switched: Switched) =>
    SaveWorkBenchConfig(
      sections
        .flatMap(({ rows }) => rows)
        .map(({ id, name, isOn }) => ({ isShow: switched[id] ?? isOn, name })),
    );
  return <SwitchPage sections={saved && sections} {...{ retry, save }} />;
}
