import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FormItem } from '@/components/form/FormItem';
import { FormTemplate } from '@/components/form/FormTemplate';
import { LongInput } from '@/components/form/parts';
import { useDraft } from '@/components/form/useDraft';
import { useStoredRecord } from '@/components/form/useStoredRecord';
import { field } from '@/components/layout/layout';
import { Btn } from '@/components/ui/Btn';
import { ListMenu } from '@/components/ui/Card';
import { Foot } from '@/components/ui/Foot';
import { FormScroll } from '@/components/ui/FormScroll';
import { LoadingPlaceholder } from '@/components/ui/LoadingPlaceholder';
import { GetImList } from '@/services/channel';
import { $ShowToast } from '@/services/events';
import { joinedIn, textOf } from '@/services/format';
import { usePageParams } from '@/services/navigation';
import { useUser } from '@/services/state';
import { RichInput } from '../RichInput';
import { isHtml, tryParseJSON } from '../storedText';
import { kindOf, SaveOaWork, ViewOaWork, type ReportType } from './kinds';

export interface ReportAddParams {
  type: ReportType;
  /** The report to change. */
  BillID?: string;
}

type Report = Record<string, string>;

interface Stored {
  /** What the form begins with. */
  start: Report;
  /** The texts of a report that is changed, as the server has them. */
  sent?: Report;
}

const empty: Report = { Content: '', Content_Next: '', Help: '', ToUserId: '', CopyUserId: '' };
const texts = ['Content', 'Content_Next', 'Help'] as const;

const readers = [
  field('ToUser', '汇报给谁', 'people', { idKey: 'ToUserId', required: true }),
  field('CopyUser', '抄送对象', 'people', { idKey: 'CopyUserId' }),
];
/** Names follow their ids. */
const followed = { ToUser: ['ToUserId'], CopyUser: ['CopyUserId'] };

/** Writes a report, or changes one. */
export default function ReportAdd() {
  const { type, BillID } = usePageParams<ReportAddParams>();
  const kind = kindOf(type);
  const { app_userid, UserName } = useUser();

  const load = async (id: string): Promise<Stored> => {
    if (id === 'new') return { start: empty };
    const [report, people] = await Promise.all([
      ViewOaWork(kind, id),
      GetImList().then(
        ({ rows }) => rows,
        () => undefined,
      ),
    ]);
    const names = (list: unknown) => {
      const ids = joinedIn(list);
      if (!people?.length) return ids.length ? `${ids.length}位同事` : '';
      // The list lacks the user himself, and whoever has left.
      const known = [...people, { id: app_userid, Name: UserName }];
      return ids.map((id) => known.find((person) => person.id === id)?.Name ?? id).join(',');
    };
    const start = {
      // The comments, for instance, aren't for the form to send back.
      ...Object.fromEntries(
        Object.entries(report).flatMap(([key, value]) =>
          Array.isArray(value) ? [] : [[key, textOf(value)]],
        ),
      ),
      ...Object.fromEntries(texts.map((key) => [key, tryParseJSON(report[key])])),
      ToUser: names(report.ToUserId),
      CopyUser: names(report.CopyUserId),
    };
    return { start, sent: Object.fromEntries(texts.map((key) => [key, textOf(report[key])])) };
  };
  const { content, retry } = useStoredRecord(BillID ?? 'new', load);
  return content ? (
    <Form key={BillID} {...{ kind, BillID }} {...content} />
  ) : (
    <LoadingPlaceholder onRetry={retry} />
  );
}

interface FormProps extends Stored {
  kind: ReturnType<typeof kindOf>;
  BillID?: string;
}

function Form({ kind, BillID, start, sent }: FormProps) {
  const form = useDraft(start, { stored: !!sent, followed });
  const report = form.value;
  const [opened] = useState(report);
  const change = (key: string) => (value: unknown) => form.enter((now) => ({ ...now, [key]: textOf(value) }));
  const save = async () => {
    const { ToUser: _to, CopyUser: _copy, ...fields } = report;
    // What nobody has changed goes back as it came.
    const kept = Object.fromEntries(
      texts.map((key) => [
        key,
        sent && report[key] === start[key] ? sent[key] : JSON.stringify(report[key] ?? ''),
      ]),
    );
    if (!(await SaveOaWork(kind, { ...fields, ...kept }, BillID))) return false;
    $ShowToast({ type: 'success', text: '提交成功' });
    return true;
  };

  const placeholder = '请输入汇报内容';
  const [now, next] = kind.labels;
  const plain = (key: string, label: string, required = false) => (
    <FormItem label={label} strong required={required} stacked>
      {[start, opened].some((text) => isHtml(text[key])) ? (
        <RichInput value={report[key]} placeholder={placeholder} onChange={change(key)} />
      ) : (
        <LongInput value={report[key]} placeholder={placeholder} onChangeText={change(key)} />
      )}
    </FormItem>
  );
  return (
    <View style={styles.page}>
      <FormScroll form={form}>
        <ListMenu>
          <FormItem label={now} strong required stacked>
            <RichInput value={report.Content} placeholder={placeholder} onChange={change('Content')} />
          </FormItem>
          {plain('Content_Next', next, true)}
          {plain('Help', '需要协调和帮助')}
        </ListMenu>
        <FormTemplate fields={readers} record={report} onChange={({ key, value }) => change(key)(value)} />
      </FormScroll>
      <Foot>
        <Btn acts title="提交" onPress={() => void form.submit(save)} />
      </Foot>
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
