import { Pressable, StyleSheet, View } from 'react-native';
import { CustomScrollView } from '@/components/list/CustomScrollView';
import { useHeaderRight } from '@/components/pageHeader';
import { useRecord } from '@/components/record/useRecord';
import { Accordion } from '@/components/ui/Accordion';
import { Badge } from '@/components/ui/Badge';
import { Card } from '@/components/ui/Card';
import { EmptyState } from '@/components/ui/EmptyState';
import { LoadingPlaceholder } from '@/components/ui/LoadingPlaceholder';
import { IconButton } from '@/components/ui/Press';
import { Text } from '@/components/ui/Text';
import { edge, space } from '@/components/ui/theme';
import { GetSH_Counts } from '@/services/approvalCounts';
import { AllShenHeList, type ApprovalType } from '@/services/approvalTypes';
import { openPage } from '@/services/navigation';
import { belongsTo } from '@/services/roleGroups';
import { useUser } from '@/services/state';
import { definitions, sections } from './definitions';
import { approving } from './requests';
import { Sections, TypeIcon, TypeNames } from './Sections';
import { isShown, useSettings } from './settings';

/** Always there, whatever the settings say; each in a colour of its own. */
const quick = (['xiaoshou', 'caigoudd', 'cus', 'sup'] as const).map((key, place) => ({
  type: AllShenHeList.find(({ BillPage }) => BillPage === key) as ApprovalType,
  color: sections[place].color,
}));

/** What waits for the user's approval, by kinds. */
export default function ApprovalCentre() {
  const { role } = useUser();
  const mine = quick.filter(({ type }) => belongsTo(definitions[type.BillPage].by, role));
  const approves = mine.length > 0;

  useHeaderRight(() => {
    const arrange = () => openPage('ShenHePageDIY');
    return approves && <IconButton icon="ion/ellipsis-horizontal" label="自定义审核列表" onPress={arrange} />;
  }, [approves]);

  const counts = useRecord('all', GetSH_Counts, { changes: [approving] });
  const settings = useSettings();

  if (!approves) return <EmptyState icon="material/stamper" text="没有需要您审核的单据" />;
  const badge = ({ BillPage }: ApprovalType) => (
    <Waiting count={counts.content && (counts.content[`${BillPage}_Count`] ?? '')} />
  );
  return (
    <CustomScrollView>
      <Accordion title="常用">
        <Card style={styles.quick}>
          {mine.map(({ type, color }) => (
            <Pressable
              key={type.BillPage}
              accessibilityRole="button"
              onPress={() => open(type)}
              style={({ pressed }) => [styles.tile, pressed && styles.pressed]}
            >
              <TypeIcon {...{ type, color }}>{badge(type)}</TypeIcon>
              <Text kind="note" tone="plain">
                {type.name}
              </Text>
            </Pressable>
          ))}
        </Card>
      </Accordion>
      {settings.content || settings.failed ? (
        <Sections
          shows={(type) => isShown(type, settings.content)}
          row={(type, color) => (
            <Pressable
              key={type.BillPage}
              accessibilityRole="button"
              onPress={() => open(type)}
              style={({ pressed }) => [styles.row, pressed && styles.pressed]}
            >
              <TypeIcon {...{ type, color }}>{badge(type)}</TypeIcon>
              <TypeNames type={type} />
            </Pressable>
          )}
        />
      ) : (
        <LoadingPlaceholder />
      )}
      <View style={styles.end} />
    </CustomScrollView>
  );
}

const open = ({ name, BillPage }: ApprovalType) => openPage('ShenHePageDetail', { title: name, BillPage });

/** How many wait; dots until the server has counted them. */
function Waiting({ count }: { count?: string }) {
  if (count === undefined) return <Badge waiting count="···" />;
  return <Badge count={parseInt(count, 10) || 0} />;
}

const styles = StyleSheet.create({
  quick: { flexDirection: 'row', marginTop: 0 },
  tile: { alignItems: 'center', gap: space.sm, width: '25%' },
  pressed: { opacity: 0.6 },
  row: { flexDirection: 'row', alignItems: 'center', gap: edge.inside, paddingVertical: space.md },
  end: { height: space.xl },
});
