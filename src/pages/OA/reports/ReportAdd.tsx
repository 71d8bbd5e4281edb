import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FormItem } from '@/components/form/FormItem';
import { FormTemplate } from '@/components/form/FormTemplate';
import { LongInput } from '@/components/form/parts';
import { field } from '@/components/layout/layout';
import { useTitle } from '@/components/pageHeader';
import { useRecord } from '@/components/record/useRecord';
import { once } from '@/components/useLoader';
import { Btn } from '@/components/ui/Btn';
import { ListMenu } from '@/components/ui/Card';
import { Foot } from '@/components/ui/Foot';
import { FormScroll } from '@/components/ui/FormScroll';
import { LoadingPlaceholder } from '@/components/ui/LoadingPlaceholder';
import { RichText } from '@/platform/RichText';
import { GetImList } from '@/services/channel';
import { $ShowToast } from '@/services/events';
import { textOf } from '@/services/format';
import { usePageParams } from '@/services/navigation';
import { tryParseJSON } from '../storedText';
import { kindOf, SaveOaWork, ViewOaWork, type ReportType } from './kinds';

export interface ReportAddParams {
  type: ReportType;
  /** The report to change. */
  BillID?: string;
}

type Report = Record<string, string>;

const empty: Report = { Content: '', Content_Next: '', Help: '', ToUserId: '', CopyUserId: '' };
const texts = ['Content', 'Content_Next', 'Help'] as const;

const readers = [
  field('ToUser', '汇报给谁', 'people', { idKey: 'ToUserId', required: true }),
  field('CopyUser', '抄送对象', 'people', { idKey: 'CopyUserId' }),
];

/** Writes a report, or changes one. */
export default function ReportAdd() {
  const { type, BillID } = usePageParams<ReportAddParams>();
  const kind = kindOf(type);
  useTitle(kind.name);

  const load = async (id: string): Promise<Report> => {
    if (id === 'new') return empty;
    const [report, { rows }] = await Promise.all([ViewOaWork(kind, id), GetImList()]);
    const names = (ids: unknown) =>
      textOf(ids)
        .split(',')
        .flatMap((one) => rows.find((person) => person.id === one.trim())?.Name ?? [])
        .join(',');
    return {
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
  };
  const { content, retry } = useRecord(BillID ?? 'new', load, once);
  return content ? (
    <Form key={BillID} {...{ kind, BillID }} start={content} />
  ) : (
    <LoadingPlaceholder onRetry={retry} />
  );
}

interface FormProps {
  kind: ReturnType<typeof kindOf>;
  BillID?: string;
  start: Report;
}

function Form({ kind, BillID, start }: FormProps) {
  const navigation = useNavigation();
  const [report, setReport] = useState(start);
  const change = (key: string) => (value: unknown) => setReport((now) => ({ ...now, [key]: textOf(value) }));
  const submit = async () => {
    const { ToUser: _to, CopyUser: _copy, ...fields } = report;
    const kept = Object.fromEntries(texts.map((key) => [key, JSON.stringify(report[key] ?? '')]));
    if (!(await SaveOaWork(kind, { ...fields, ...kept }, BillID))) return;
    $ShowToast({ type: 'success', text: '提交成功' });
    if (navigation.isFocused()) navigation.goBack();
  };

  const placeholder = '请输入汇报内容';
  const [now, next] = kind.labels;
  const plain = (key: string, label: string, required = false) => (
    <FormItem label={label} strong required={required} stacked>
      <LongInput value={report[key]} placeholder={placeholder} onChangeText={change(key)} />
    </FormItem>
  );
  return (
    <View style={styles.page}>
      <FormScroll>
        <ListMenu>
          <FormItem label={now} strong required stacked>
            <RichText start={start.Content} placeholder={placeholder} onChange={change('Content')} />
          </FormItem>
          {plain('Content_Next', next, true)}
          {plain('Help', '需要协调和帮助')}
        </ListMenu>
        <FormTemplate fields={readers} record={report} onChange={({ key, value }) => change(key)(value)} />
      </FormScroll>
      <Foot>
        <Btn title="提交" onPress={() => void submit()} />
      </Foot>
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
