import { useEffect, useState, type ReactNode } from 'react';
import { Animated, Easing, Platform, StyleSheet, View } from 'react-native';
import { FadeIn } from '@/components/ui/FadeIn';
import { AppColor, radius, space } from '@/components/ui/theme';

const frame = { width: 260, height: 200 };
const edge = { length: 20, thickness: 2 };
const line = { thickness: 2, leg: 1500 };

interface QrCodeMaskProps {
  /** Above and below the frame. */
  top: ReactNode;
  bottom: ReactNode;
  /** Within it, in place of the line. */
  children?: ReactNode;
}

/** A clear frame in a dimmed picture, with a line that goes up and down in it. */
export const QrCodeMask = ({ top, bottom, children }: QrCodeMaskProps) => (
  <View style={styles.mask}>
    <View style={styles.band}>
      <Dimmed />
      <View style={[styles.content, styles.atFoot]}>{top}</View>
    </View>
    <View style={styles.middle}>
      <View style={styles.side}>
        <Dimmed />
      </View>
      <View style={styles.frame}>
        {corners.map((corner, index) => (
          <View key={index} style={[styles.corner, corner]} />
        ))}
        {children || <AnimatedLine />}
      </View>
      <View style={styles.side}>
        <Dimmed />
      </View>
    </View>
    <View style={styles.band}>
      <Dimmed />
      <View style={styles.content}>{bottom}</View>
    </View>
  </View>
);

const Dimmed = () => <FadeIn duration={350} style={styles.dimmed} />;

function AnimatedLine() {
  const first = edge.thickness + 3;
  const last = frame.height - first - line.thickness;
  const [offset] = useState(() => new Animated.Value(first));
  useEffect(() => {
    const leg = (toValue: number) =>
      Animated.timing(offset, {
        toValue,
        duration: line.leg,
        easing: Easing.inOut(Easing.ease),
        useNativeDriver: Platform.OS !== 'web',
      });
    const travel = Animated.loop(Animated.sequence([leg(last), leg(first)]));
    travel.start();
    return () => travel.stop();
  }, [offset, first, last]);
  return <Animated.View style={[styles.line, { transform: [{ translateY: offset }] }]} />;
}

const { thickness } = edge;
const corners = [
  { top: 0, left: 0, borderTopWidth: thickness, borderLeftWidth: thickness },
  { top: 0, right: 0, borderTopWidth: thickness, borderRightWidth: thickness },
  { bottom: 0, left: 0, borderBottomWidth: thickness, borderLeftWidth: thickness },
  { bottom: 0, right: 0, borderBottomWidth: thickness, borderRightWidth: thickness },
];

const styles = StyleSheet.create({
  mask: { flex: 1 },
  band: { flex: 1 },
  dimmed: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0,0,0,.6)' },
  content: { flex: 1, alignItems: 'center', gap: space.lg, padding: space.lg },
  atFoot: { justifyContent: 'flex-end' },
  middle: { flexDirection: 'row', height: frame.height },
  side: { flex: 1 },
  frame,
  corner: {
    position: 'absolute',
    width: edge.length,
    height: edge.length,
    borderColor: AppColor.colorRed,
  },
  line: {
    alignSelf: 'center',
    width: '80%',
    height: line.thickness,
    borderRadius: radius.sm,
    backgroundColor: AppColor.MianColor2,
  },
});
