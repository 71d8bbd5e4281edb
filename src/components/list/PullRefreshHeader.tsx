import dayjs from 'dayjs';
import { memo, useEffect, useRef, useState, type ReactElement } from 'react';
import { ActivityIndicator, StyleSheet, View, type ViewProps } from 'react-native';
import { PullRefresh } from '@/platform/PullRefresh';
import { Text } from '../ui/Text';
import { AppColor, space } from '../ui/theme';
import { usePull } from '../readings';

interface PullRefreshHeaderProps {
  /**
   * What a pull does besides reading the page anew. The header stays open until that has ended, well or badly; without it, until
   * the page has been read.
   */
  onRefresh?: () => unknown;
  /** Given by the scroll view whose `refreshControl` this is. */
  style?: ViewProps['style'];
  children?: ReactElement;
}

const statusOf = { idle: '下拉可以刷新', refreshing: '正在刷新...', finished: '刷新完成' };
const now = () => dayjs().format('MM-DD HH:mm');

/** The `refreshControl` of lists and scroll views: pulling the content down loads it again. */
export function PullRefreshHeader({ onRefresh, ...scrollView }: PullRefreshHeaderProps) {
  const [phase, setPhase] = useState<keyof typeof statusOf>('idle');
  const [time, setTime] = useState(now);
  const idle = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(idle.current), []);

  const pull = usePull(onRefresh);
  const refresh = async () => {
    clearTimeout(idle.current);
    setPhase('refreshing');
    try {
      await pull();
    } catch {
      // Whoever loads says what went wrong.
    }
    setPhase('finished');
    setTime(now());
  };
  const close = () => {
    idle.current = setTimeout(() => setPhase('idle'), 200);
  };

  const updated = `上次更新：${time}`;
  return (
    <PullRefresh
      {...scrollView}
      onRefresh={refresh}
      onClose={close}
      title={`${statusOf[phase]}  ${updated}`}
      header={<Header phase={phase} updated={updated} />}
    />
  );
}

/** Is drawn by itself: the list around it changes far more often. */
const Header = memo(function Header({ phase, updated }: { phase: keyof typeof statusOf; updated: string }) {
  return (
    <View style={styles.header}>
      <ActivityIndicator
        animating={phase === 'refreshing'}
        hidesWhenStopped={false}
        color={phase === 'refreshing' ? AppColor.ColorGrey : AppColor.MianColor}
      />
      <View>
        <Text kind="note">{statusOf[phase]}</Text>
        <Text kind="note">{updated}</Text>
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: space.md, height: 75 },
});
