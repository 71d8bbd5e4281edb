import { Pressable, StyleSheet, View } from 'react-native';
import { Icon } from '@/components/ui/Icon';
import { IconButton } from '@/components/ui/Press';
import { Text } from '@/components/ui/Text';
import { edge, space } from '@/components/ui/theme';
import { openPage } from '@/services/navigation';

/** Announces the weekly report. `onDone` is called once the user has opened that, or doesn't want to. */
export function HomeWarn({ onDone }: { onDone: () => void }) {
  return (
    <View style={styles.bar}>
      <Pressable
        accessibilityRole="button"
        onPress={() => {
          openPage('Week_Sales_Manager');
          onDone();
        }}
        style={styles.notice}
      >
        <Icon name="ion/notifications-outline" size={18} color={orange} />
        <Text numberOfLines={1} style={styles.text}>
          您本期周报已生成，请查看
        </Text>
      </Pressable>
      <IconButton
        icon="ion/close"
        label="关闭提示"
        size={18}
        color={orange}
        onPress={onDone}
        style={styles.close}
      />
    </View>
  );
}

const orange = '#a84300';

const styles = StyleSheet.create({
  // Lower than a finger is wide: what is pressed reaches over its edges.
  bar: { flexDirection: 'row', height: 40, backgroundColor: '#fffbe8' },
  notice: {
    flex: 1,
    marginVertical: -2,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.sm,
    paddingLeft: edge.text,
  },
  text: { flex: 1, color: orange },
  close: { marginVertical: -2, marginRight: edge.card - 2 },
});
