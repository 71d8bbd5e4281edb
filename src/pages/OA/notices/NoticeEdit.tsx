import { StyleSheet, View } from 'react-native';
import { FormItem } from '@/components/form/FormItem';
import { LongInput } from '@/components/form/parts';
import { useDraft } from '@/components/form/useDraft';
import { useStoredRecord } from '@/components/form/useStoredRecord';
import { Btn } from '@/components/ui/Btn';
import { ListMenu } from '@/components/ui/Card';
import { Foot } from '@/components/ui/Foot';
import { FormScroll } from '@/components/ui/FormScroll';
import { LoadingPlaceholder } from '@/components/ui/LoadingPlaceholder';
import { $ShowToast } from '@/services/events';
import { textOf } from '@/services/format';
import { usePageParams } from '@/services/navigation';
import type { NoticeParams } from './NoticeDetail';
import { SaveOaNotice, ViewOaNotice } from './requests';

type Notice = Record<'Title' | 'Content', string>;

const load = async (BillID: string): Promise<Notice> => {
  if (BillID === 'new') return { Title: '', Content: '' };
  const { Title, Content } = await ViewOaNotice(BillID);
  return { Title: textOf(Title), Content: textOf(Content) };
};

/** Publishes a notice, or changes one. */
export default function NoticeEdit() {
  const { BillID } = usePageParams<NoticeParams>();
  const { content, retry } = useStoredRecord(BillID ?? 'new', load);
  return content ? (
    <Form key={BillID} {...{ BillID }} start={content} />
  ) : (
    <LoadingPlaceholder onRetry={retry} />
  );
}

/** Of what is typed; a longer text stays whole. */
const most = 40;

function Form({ BillID, start }: { BillID?: string; start: Notice }) {
  const form = useDraft(start, { stored: !!BillID });
  const notice = form.value;
  const save = async () => {
    if (!(await SaveOaNotice({ ...notice, ...(BillID && { BillID }) }))) return false;
    $ShowToast({ type: 'success', text: '提交成功' });
    return true;
  };
  const input = (key: keyof Notice, label: string) => (
    <FormItem label={label} strong required stacked>
      <LongInput
        aria-label={label}
        value={notice[key]}
        maxLength={Math.max(most, start[key].length)}
        placeholder={`请输入${label}`}
        onChangeText={(text) => form.enter((now) => ({ ...now, [key]: text }))}
      />
    </FormItem>
  );
  return (
    <View style={styles.page}>
      <FormScroll form={form}>
        <ListMenu>
          {input('Title', '公告标题')}
          {input('Content', '公告内容')}
        </ListMenu>
      </FormScroll>
      <Foot>
        <Btn acts title="提交" onPress={() => void form.submit(save)} />
      </Foot>
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
