import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { RequiredMark } from '@/components/form/FormItem';
import { FormTemplate } from '@/components/form/FormTemplate';
import type { FormRecord } from '@/components/form/parts';
import { useDraft } from '@/components/form/useDraft';
import { field } from '@/components/layout/layout';
import { Timeline } from '@/components/record/Timeline';
import { useMenu } from '@/components/ui/ActionMenu';
import { Btn } from '@/components/ui/Btn';
import { Card } from '@/components/ui/Card';
import { Foot } from '@/components/ui/Foot';
import { FormScroll } from '@/components/ui/FormScroll';
import { IconButton } from '@/components/ui/Press';
import { AppColor, ink, radius, space } from '@/components/ui/theme';
import { BlockTitle } from '@/components/ui/Titles';
import { showError } from '@/services/constants';
import { useKind } from './kinds';

const reasons = async () => ['客户拜访', '出差'].map((label) => ({ label, value: label }));
const required = true;
const notYet = () => showError();

const actions = ['编辑', '删除'].map((name) => [name, notYet] as const);

const steps = [
  { title: '发起' },
  {
    title: (
      <>
        审批
        <RequiredMark />
      </>
    ),
    content: (
      <IconButton
        icon="ion/add"
        label="选择审批人"
        color={AppColor.MianColor}
        onPress={notYet}
        style={{ width: 50, borderWidth: 1, borderColor: AppColor.MianColor, borderRadius: radius.md }}
      />
    ),
  },
  { title: '结束' },
];

/** Applies for leave, for a business trip and the like. */
export default function ApplicationAdd() {
  const { word } = useKind();
  const menu = useMenu(`${word}申请`, actions, ink.white);
  const form = useDraft((): FormRecord => {
    const now = Date.now();
    return { type: '', startTime: now, endTime: now, reason: '', picture: [] };
  });
  const fields = useMemo(
    () => [
      field('type', `${word}类型`, 'select', { placeholder: '请选择类型', options: reasons, required }),
      field('startTime', '开始时间', 'time', { required }),
      field('endTime', '结束时间', 'time', { required }),
      field('reason', `${word}事由`, 'remark', { placeholder: '请输入事由', required }),
      field('picture', '图片', 'pictures'),
    ],
    [word],
  );
  return (
    <View style={styles.page}>
      <FormScroll form={form} contentContainerStyle={styles.content}>
        <FormTemplate
          fields={fields}
          record={form.value}
          onChange={({ key, value }) => form.enter((now) => ({ ...now, [key]: value }))}
        />
        <Card>
          <BlockTitle title="审批流程" />
          <Timeline entries={steps} color={AppColor.colorGreen} />
        </Card>
      </FormScroll>
      <Foot>
        <Btn title="提交" onPress={notYet} />
      </Foot>
      {menu}
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 }, content: { paddingBottom: space.xl } });
