import { ScrollView, StyleSheet, View } from 'react-native';
import { BillForm } from '@/components/form/BillForm';
import { field } from '@/components/layout/layout';
import { useTitle } from '@/components/pageHeader';
import { Timeline } from '@/components/record/Timeline';
import { useMenu, type Action } from '@/components/ui/ActionMenu';
import { Btn } from '@/components/ui/Btn';
import { Card } from '@/components/ui/Card';
import { Foot } from '@/components/ui/Foot';
import { usePageInsets } from '@/components/ui/pageInsets';
import { Text } from '@/components/ui/Text';
import { ink, space } from '@/components/ui/theme';
import { BlockTitle } from '@/components/ui/Titles';
import { showError } from '@/services/constants';
import { openPage, usePageParams } from '@/services/navigation';
import { applicationOf, useKind, type ApplicationParams } from './kinds';
import { Person, State } from './parts';

const notYet = () => showError();

/** One application, and how far its approval is. */
export default function ApplicationDetail() {
  const { bottom } = usePageInsets();
  const { word, form } = useKind();
  const { id, type } = usePageParams<ApplicationParams>();
  const application = applicationOf(id);
  const { Name, department, reportTime, reviewType, reviewer, reviewTime } = application;
  const toApprove = type === 'edit';

  useTitle(`${Name}的${word}详情`);
  const edit: Action = ['编辑', () => openPage(form)];
  const menu = useMenu(`${word}申请`, [...(toApprove ? [] : [edit]), ['删除', notYet]], ink.white);

  return (
    <View style={styles.page}>
      <ScrollView contentContainerStyle={{ paddingBottom: bottom + space.lg }}>
        <Card style={styles.head}>
          <BlockTitle title={word}>
            <State application={application} />
          </BlockTitle>
          <Person Name={Name} note={department} />
          <Text kind="note">{`提交于 ${reportTime}`}</Text>
        </Card>
        <BillForm
          title={`${word}详情`}
          record={{ ...application }}
          fields={[
            field('type', `${word}类型`, 'text'),
            field('startTime', '开始时间', 'text'),
            field('endTime', '结束时间', 'text'),
            field('hours', `${word}时长`, 'text'),
            field('reason', `${word}事由`, 'text'),
          ]}
        />
        <Card>
          <BlockTitle title="审批记录" />
          <Timeline
            color={ink.green}
            entries={[
              { title: '提交', date: reportTime, content: <Person size={40} Name={Name} note="已提交" /> },
              {
                title: '审批',
                date: reviewTime,
                content: (
                  <Person size={40} Name={reviewer} note={reviewType === '已通过' ? '已同意' : reviewType} />
                ),
              },
            ]}
          />
        </Card>
      </ScrollView>
      {toApprove && reviewType === '审批中' && (
        <Foot>
          <Btn quiet title="拒绝" onPress={notYet} />
          <Btn title="同意" onPress={notYet} />
        </Foot>
      )}
      {menu}
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 }, head: { gap: space.sm } });
