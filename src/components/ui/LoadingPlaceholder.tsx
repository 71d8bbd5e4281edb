import type { ReactNode } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { Text } from './Text';
import { AppColor, fontSizeMap, space } from './theme';

interface LoadingPlaceholderProps {
  isEmpty?: boolean;
  data?: readonly unknown[];
  /** The request has failed; a tap asks again. */
  onRetry?: () => void;
  children?: ReactNode;
}

/** Stands in for a list until it has arrived, and where there is none. */
export function LoadingPlaceholder({ isEmpty, data, onRetry, children }: LoadingPlaceholderProps) {
  if (onRetry) {
    return (
      <Pressable accessibilityRole="button" onPress={onRetry}>
        <Text style={styles.text}>
          加载失败，<Text style={[styles.text, styles.retry]}>点击重试</Text>
        </Text>
      </Pressable>
    );
  }
  if (isEmpty) return <Text style={styles.text}>暂无数据。</Text>;
  if (!data?.length) return <Text style={styles.text}>正在加载数据中，请稍后...</Text>;
  return children;
}

const styles = StyleSheet.create({
  text: {
    paddingVertical: space.lg,
    textAlign: 'center',
    fontSize: fontSizeMap.md,
    color: AppColor.Color6,
  },
  retry: { color: AppColor.MianColor },
});
