import { useRequest } from '@/components/useRequest';
import { AllShenHeList, type ApprovalType } from '@/services/approvalTypes';
import { askSaved, write } from '@/services/ask';
import { definitions } from './definitions';

/** Whether the approval centre shows a type. */
interface ShenHeConfigItem {
  id: string;
  name: string;
  isShow: boolean;
}

/** As long as nobody has saved any. */
const defaultShenHeListConfig: ShenHeConfigItem[] = AllShenHeList.map(({ id, name, BillPage }) => ({
  id,
  name,
  isShow: definitions[BillPage].shown ?? false,
}));

const settingsPath = 'comm/shenhe.ashx?action=Config';

const GetShenHeconfig = async () =>
  (await askSaved<ShenHeConfigItem>(`${settingsPath}_View`)) ?? defaultShenHeListConfig;

/** What the user's centre shows. */
export const useSettings = () => useRequest(GetShenHeconfig, { changes: [settingsPath] });

export const SaveShenHeconfig = (settings: ShenHeConfigItem[]) =>
  write(settingsPath, { body: { Config: JSON.stringify(settings) } }, '保存失败，请重试');

/** Orders at a loss are no matter of taste: they always show. */
export const isOffered = ({ BillPage }: Pick<ApprovalType, 'BillPage'>) => BillPage !== 'chuhuo_lirun';

/** A type that isn't in the settings shows. */
export const isShown = (type: ApprovalType, settings: readonly ShenHeConfigItem[] = []) =>
  !isOffered(type) || (settings.find(({ name }) => name === type.name)?.isShow ?? true);
