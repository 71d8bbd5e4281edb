import { SwitchPage, type Switched } from '@/components/form/SwitchPage';
import { AllShenHeList, type ApprovalType } from '@/services/approvalTypes';
import { useUser } from '@/services/state';
import { definitions, mayApprove, sectionsOf } from './definitions';
import { isOffered, isShown, SaveShenHeconfig, useSettings } from './settings';

/** Chooses which kinds of approval the centre shows. */
export default function ApprovalSettings() {
  const { role } = useUser();
  const { content: saved, retry } = useSettings();
  const sections = sectionsOf(role).map(({ types, ...section }) => ({
    ...section,
    rows: types.filter(isOffered).map((type) => {
      const { icon, subTitle: note } = definitions[type.BillPage];
      return { id: type.id, name: type.name, note, icon, isOn: isShown(type, saved) };
    }),
  }));
  /** Of sales, purchases and payments the settings hold all kinds, whoever saves them. */
  const isHeld = (type: ApprovalType) =>
    isOffered(type) && (definitions[type.BillPage].section !== '其他' || mayApprove(type, role));
  const save = (switched: Switched) =>
    SaveShenHeconfig(
      AllShenHeList.filter(isHeld).map((type) => ({
        id: type.id,
        name: type.name,
        isShow: switched[type.id] ?? isShown(type, saved),
      })),
    );
  return <SwitchPage sections={saved && sections} {...{ retry, save }} />;
}
