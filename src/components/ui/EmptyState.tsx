import { StyleSheet, View } from 'react-native';
import type { Retry } from '../readings';
import { Btn } from './Btn';
import { Icon, type IconName } from './Icon';
import { Text } from './Text';
import { AppColor, radius, space } from './theme';

interface EmptyStateProps {
  text?: string;
  detail?: string;
  /** Where a whole page is empty. */
  icon?: IconName;
  action?: string;
  /** Something has failed, and this tries again; or the way on that `action` names. */
  onPress?: Retry;
}

/** Fills a place that has nothing to show: because there is nothing, because it failed, or because it isn't open yet. */
export function EmptyState({
  onPress,
  text = onPress ? '加载失败' : '暂无数据',
  detail = onPress?.refusal,
  icon,
  action = '点击重试',
}: EmptyStateProps) {
  return (
    <View style={[styles.place, icon && styles.page]}>
      {icon && (
        <View style={styles.icon}>
          <Icon name={icon} size={56} color={AppColor.placeholderGrey} />
        </View>
      )}
      <Text kind="title" tone="quiet" style={styles.text}>
        {text}
      </Text>
      {detail && (
        <Text kind="note" style={styles.text}>
          {detail}
        </Text>
      )}
      {onPress && <Btn quiet title={action} onPress={onPress} btnStyle={styles.button} />}
    </View>
  );
}

const styles = StyleSheet.create({
  place: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: space.xs, padding: space.lg },
  /** A little above the middle, where the eye looks for it. */
  page: { paddingBottom: '40%' },
  icon: { marginBottom: space.md },
  text: { textAlign: 'center' },
  button: { marginTop: space.md, paddingHorizontal: space.xl, borderRadius: radius.pill },
});
