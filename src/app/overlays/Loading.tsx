import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FadeIn } from '@/components/ui/FadeIn';
import { radius, space } from '@/components/ui/theme';
import { signsInFront, WaitingMark } from '@/components/ui/Waiting';
import { moment } from '@/components/useLate';
import { useRead } from '@/platform/held';
import { TopLayer } from '@/platform/TopLayer';
import { AppEvents } from '@/services/events';
import { toasts } from './ToastHost';

/** Shows that a request is running, unless the page does, or a toast is to be read. Touches reach the page beneath. */
export function Loading() {
  const [visible, setVisible] = useState(false);
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    return AppEvents.addListener('ToggleLoading', (state) => {
      if (state.visible) {
        // Sooner, it would be in the way of the page's drawing, too.
        timer ??= setTimeout(setVisible, moment, true);
        return;
      }
      clearTimeout(timer);
      timer = undefined;
      setVisible(false);
    });
  }, []);
  const isSaid = useRead(signsInFront, (count) => count > 0);
  const isInWay = useRead(toasts, ({ length }) => length > 0);
  if (!visible || isSaid || isInWay) return null;
  return (
    <TopLayer>
      <View style={styles.place} pointerEvents="none">
        <FadeIn style={styles.box}>
          <WaitingMark />
        </FadeIn>
      </View>
    </TopLayer>
  );
}

const styles = StyleSheet.create({
  place: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  box: {
    alignItems: 'center',
    gap: space.sm,
    paddingHorizontal: space.lg,
    paddingVertical: space.md,
    borderRadius: radius.lg,
    backgroundColor: '#ececee',
  },
});
