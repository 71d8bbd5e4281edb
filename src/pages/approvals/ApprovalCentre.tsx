import { Pressable, StyleSheet, View } from 'react-native';
import { CustomScrollView } from '@/components/list/CustomScrollView';
import { useHeaderRight } from '@/components/pageHeader';
import { Accordion } from '@/components/ui/Accordion';
import { Badge } from '@/components/ui/Badge';
import { Card, ListMenu } from '@/components/ui/Card';
import { EmptyState } from '@/components/ui/EmptyState';
import { IconTile } from '@/components/ui/IconTile';
import { LoadingPlaceholder } from '@/components/ui/LoadingPlaceholder';
import { IconButton } from '@/components/ui/Press';
import { Text } from '@/components/ui/Text';
import { edge, space } from '@/components/ui/theme';
import { useRequest } from '@/components/useRequest';
import { GetSH_Counts } from '@/services/approvalCounts';
import { AllShenHeList, type ApprovalType } from '@/services/approvalTypes';
import { openPage } from '@/services/navigation';
import { useUser } from '@/services/state';
import { definitions, mayApprove, sections, sectionsOf } from './definitions';
import { approving } from './requests';
import { isShown, useSettings } from './settings';

/** Always there, whatever the settings say; each in a colour of its own. */
const quick = (['xiaoshou', 'caigoudd', 'cus', 'sup'] as const).map((key, place) => ({
  type: AllShenHeList.find(({ BillPage }) => BillPage === key) as ApprovalType,
  color: sections[place].color,
}));

/** What waits for the user's approval, by kinds. */
export default function ApprovalCentre() {
  const { role } = useUser();
  const mine = quick.filter(({ type }) => mayApprove(type, role));
  const approves = mine.length > 0;

  useHeaderRight(() => {
    const arrange = () => openPage('ShenHePageDIY');
    return approves && <IconButton icon="ion/ellipsis-horizontal" label="自定义审核列表" onPress={arrange} />;
  }, [approves]);

  const counts = useRequest(GetSH_Counts, { changes: [approving] });
  const settings = useSettings();

  if (!approves) return <EmptyState icon="material/stamper" text="没有需要您审核的单据" />;
  const icon = ({ BillPage }: ApprovalType, color: string) => (
    <IconTile icon={definitions[BillPage].icon} color={color} size={36}>
      <Count of={counts.content && (counts.content[`${BillPage}_Count`] ?? '')} />
    </IconTile>
  );
  return (
    <CustomScrollView>
      <Accordion title="常用">
        <Card style={styles.quick}>
          {mine.map(({ type, color }) => (
            <Pressable
              key={type.id}
              accessibilityRole="button"
              onPress={() => open(type)}
              style={({ pressed }) => [styles.tile, pressed && styles.pressed]}
            >
              {icon(type, color)}
              <Text kind="note" tone="plain">
                {type.name}
              </Text>
            </Pressable>
          ))}
        </Card>
      </Accordion>
      {settings.content || settings.failed ? (
        sectionsOf(role).map(({ title, color, types }) => {
          const shown = types.filter((type) => isShown(type, settings.content));
          if (!shown.length) return null;
          return (
            <Accordion key={title} title={title}>
              <ListMenu style={styles.section}>
                {shown.map((type) => (
                  <Pressable
                    key={type.id}
                    accessibilityRole="button"
                    onPress={() => open(type)}
                    style={({ pressed }) => [styles.row, pressed && styles.pressed]}
                  >
                    {icon(type, color)}
                    <Names type={type} />
                  </Pressable>
                ))}
              </ListMenu>
            </Accordion>
          );
        })
      ) : (
        <LoadingPlaceholder />
      )}
      <View style={styles.end} />
    </CustomScrollView>
  );
}

const open = ({ name, BillPage }: ApprovalType) => openPage('ShenHePageDetail', { title: name, BillPage });

/** How many wait; dots until the server has counted them. */
const Count = ({ of }: { of?: string }) =>
  of === undefined ? <Badge waiting count="···" /> : <Badge count={parseInt(of, 10) || 0} />;

function Names({ type: { BillPage, name } }: { type: ApprovalType }) {
  const { subTitle } = definitions[BillPage];
  return (
    <View style={styles.names}>
      <Text kind="title">{name}</Text>
      {subTitle && <Text kind="note">{subTitle}</Text>}
    </View>
  );
}

const styles = StyleSheet.create({
  quick: { flexDirection: 'row', marginTop: 0 },
  tile: { alignItems: 'center', gap: space.sm, width: '25%' },
  pressed: { opacity: 0.6 },
  section: { marginTop: 0 },
  row: { flexDirection: 'row', alignItems: 'center', gap: edge.inside, paddingVertical: space.md },
  names: { flex: 1, gap: 2 },
  end: { height: space.xl },
});
