import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { CustomScrollView } from '@/components/list/CustomScrollView';
import { useRecord } from '@/components/record/useRecord';
import { Card } from '@/components/ui/Card';
import { LoadingPlaceholder } from '@/components/ui/LoadingPlaceholder';
import { IconButton } from '@/components/ui/Press';
import { Text } from '@/components/ui/Text';
import { AppColor, edge, radius, space } from '@/components/ui/theme';
import { useWritten } from '@/components/useWritten';
import { GetSH_Counts } from '@/services/approvalCounts';
import { AllShenHeList, type ApprovalType } from '@/services/approvalTypes';
import { openPage } from '@/services/navigation';
import { useUser } from '@/services/state';
import { definitions, sections } from './definitions';
import { approving } from './requests';
import { ReviewAccordion, Sections, TypeIcon, TypeNames } from './Sections';
import { isShown, settingsPath, useSettings } from './settings';

/** Always there, whatever the settings say; each in a colour of its own. */
const quick = (['xiaoshou', 'caigoudd', 'cus', 'sup'] as const).map((key, place) => ({
  type: AllShenHeList.find(({ BillPage }) => BillPage === key) as ApprovalType,
  color: sections[place].color,
}));

/** What waits for the user's approval, by kinds. */
export default function ApprovalCentre() {
  const navigation = useNavigation();
  useLayoutEffect(() => {
    const arrange = () => openPage('ShenHePageDIY');
    navigation.setOptions({
      headerRight: () => (
        <IconButton icon="ion/ellipsis-horizontal" label="自定义审核列表" onPress={arrange} />
      ),
    });
  }, [navigation]);

  const counts = useRecord('all', GetSH_Counts);
  const settings = useSettings();
  useWritten(approving, () => void counts.reload());
  useWritten(settingsPath, () => void settings.reload());

  const { role } = useUser();
  const mine = quick.filter(({ type }) => definitions[type.BillPage].by.some((other) => other === role));
  const badge = ({ BillPage }: ApprovalType) => (
    <Badge count={counts.content && (counts.content[`${BillPage}_Count`] ?? '')} />
  );
  return (
    <CustomScrollView getDatas={() => void counts.reload()}>
      {mine.length > 0 && (
        <ReviewAccordion title="常用">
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
        </ReviewAccordion>
      )}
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
function Badge({ count }: { count?: string }) {
  const number = parseInt(count ?? '', 10) || 0;
  if (count !== undefined && !number) return null;
  return (
    <View style={[styles.badge, count === undefined && styles.waiting]}>
      <Text style={styles.count}>{count === undefined ? '···' : number > 99 ? '99+' : number}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  quick: { flexDirection: 'row', marginTop: 0 },
  tile: { alignItems: 'center', gap: space.sm, width: '25%' },
  pressed: { opacity: 0.6 },
  row: { flexDirection: 'row', alignItems: 'center', gap: edge.inside, paddingVertical: space.md },
  badge: {
    position: 'absolute',
    top: -6,
    right: -12,
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: 24,
    height: 16,
    paddingHorizontal: 4,
    borderRadius: radius.pill,
    backgroundColor: AppColor.colorRed,
  },
  waiting: { backgroundColor: AppColor.ColorGrey },
  count: { fontSize: 10, lineHeight: 14, fontWeight: '600', color: AppColor.ColorW },
  end: { height: space.xl },
});
