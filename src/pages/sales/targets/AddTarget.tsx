/*
 * Collects a sales target in a draft and saves it under the name of the current user. The month
 * fields open a picker that writes back into the draft, and the other fields change it directly.
 * On submitting, the amounts are read as numbers first; only if that works is the target kept and
 * success announced.
 */
import dayjs from 'dayjs';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FormTemplate } from '@/components/form/FormTemplate';
import { useDraft } from '@/components/form/useDraft';
import { field } from '@/components/layout/layout';
import { Btn } from '@/components/ui/Btn';
import { Foot } from '@/components/ui/Foot';
import { FormScroll } from '@/components/ui/FormScroll';
import { MonthIos } from '@/components/ui/pickers/MonthIos';
import { showAlert } from '@/platform/alert';
import { showFailure } from '@/services/ask';
import { withNumbers } from '@/services/numbers';
import { useUser } from '@/services/state';
import { keepTarget, monthText } from './targets';

/**
 * Amounts stay text in the draft, and submit turns them into numbers.
 */
const amount = { keyboard: 'tel', placeholder: '请输入金额' } as const;
const fields = [
  field('owner', '负责人', 'jump'),
  field('start', '开始时间', 'jump'),
  field('end', '结束时间', 'jump'),
  field('amount', '目标金额', 'input', amount),
  field('profit', '目标利润', 'input', amount),
  field('reached', '初始完成金额', 'input', amount),
  field('remark', '备注', 'remark', { placeholder: '请填写备注,最多200字', maxLength: 200 }),
];

/** Sets a target for a few months. */
export default function AddTarget() {
  const { UserName } = useUser();
  // Both months start as the current one. entered is set with the draft and saved along with it,
  // whereas updated is taken afresh at each save.
  const form = useDraft(() => {
    const month = dayjs().format('YYYY-MM');
    const entered = Date.now();
    return { entered, start: month, end: month, amount: '', profit: '', reached: '', remark: '' };
  });
  const { value: target, enter } = form;
  // Names the field whose month is being picked, and keeps the picker open while it is set.
  const [asked, setAsked] = useState<'start' | 'end'>();
  // Without a field asked for, dayjs(undefined) is simply now. dayjs counts months from 0, so
  // March reads as 2 and the picker below is given month() + 1, which is 3.
  const shown = dayjs(asked && target[asked]);

  const submit = () => {
    // A falsy result ends the submit before anything is saved. The texts name the fields by their
    // labels on the form.
    const read = withNumbers(target, { amount: '目标金额', profit: '目标利润', reached: '初始完成金额' });
    if (!read) return;
    // The owner comes from the signed-in user; the 个人 shown on the form is display only. A
    // rejection is caught here and shown, so form.submit gets a result and no rejected promise
    // from a failed save.
    const save = () =>
      keepTarget({ ...read, owner: UserName, updated: Date.now() }).then(
        () => true,
        (reason) => showFailure(reason, '提交失败，请重试'),
      );
    void form.submit(save, done);
  };
  const done = () => {
    // Fills the form with target as it was when submit ran, with the amounts as typed and not the
    // numbers that were saved.
    form.fill(() => target);
    showAlert('提交成功');
  };
  return (
    <View style={styles.page}>
      <FormScroll form={form}>
        <FormTemplate
          fields={fields}
          record={{ ...target, owner: '个人', start: monthText(target.start), end: monthText(target.end) }}
          onChange={({ key, value }) => enter((now) => ({ ...now, [key]: value }))}
          jumps={{ start: () => setAsked('start'), end: () => setAsked('end') }}
        />
      </FormScroll>
      <Foot>
        <Btn acts title="完成" onPress={submit} />
      </Foot>
      {asked && (
        <MonthIos
          checkDate={{ year: shown.year(), month: shown.month() + 1, day: 1 }}
          lastYear={dayjs().year() + 5}
          onChoose={(month) => enter((now) => ({ ...now, [asked]: month }))}
          onClose={() => setAsked(undefined)}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
