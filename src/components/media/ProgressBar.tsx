import { useState } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { Circle, Svg } from '@/platform/svg';
import { TopLayer } from '@/platform/TopLayer';
import { FadeIn } from '../ui/FadeIn';
import { Overlay } from '../ui/Overlay';
import { Text } from '../ui/Text';
import { AppColor, radius } from '../ui/theme';

const size = 70;
const line = 5;
const round = Math.PI * (size - line);

/** A dial over the whole screen while a file is on its way: from 0 to 1, at which nothing is. */
export function ProgressBar({ progress }: { progress: number }) {
  /** The user looks away; the file comes all the same. */
  const [closed, setClosed] = useState(false);
  if (closed && progress >= 1) setClosed(false);
  if (closed || progress >= 1) return null;
  const dial = (
    <FadeIn delay={150} style={styles.veil}>
      <View role="progressbar" aria-label="传输进度" aria-valuenow={percent(progress)} style={styles.box}>
        <Svg width={size} height={size}>
          <Circle {...circle} stroke={AppColor.borderColor} />
          <Circle
            {...circle}
            stroke={AppColor.MianColor}
            strokeLinecap="round"
            strokeDasharray={`${round * progress} ${round}`}
            // Fills from the top.
            transform={`rotate(-90 ${size / 2} ${size / 2})`}
          />
        </Svg>
        <Text kind="title" tone="blue" style={styles.percent}>
          {percent(progress)}%
        </Text>
      </View>
    </FadeIn>
  );
  // iOS shows no viewer or share sheet while a dialog closes; this layer is none.
  if (Platform.OS === 'ios') return <TopLayer>{dial}</TopLayer>;
  return (
    <Overlay transparent onClose={() => setClosed(true)}>
      {dial}
    </Overlay>
  );
}

const percent = (progress: number) => Math.round(progress * 100);
const circle = { cx: size / 2, cy: size / 2, r: (size - line) / 2, strokeWidth: line, fill: 'none' };

const styles = StyleSheet.create({
  veil: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: AppColor.mask },
  box: { padding: 20, borderRadius: radius.lg, backgroundColor: AppColor.ColorW },
  percent: {
    position: 'absolute',
    top: 20,
    right: 0,
    left: 0,
    lineHeight: size,
    textAlign: 'center',
  },
});
