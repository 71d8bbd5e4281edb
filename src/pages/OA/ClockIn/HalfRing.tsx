import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/ui/Text';
import { AppColor, space } from '@/components/ui/theme';
import { Path, Svg } from '@/platform/svg';

interface HalfRingProps {
  caption: string;
  done: number;
  due: number;
}

const reach = 100;
const thickness = 20;

/** An arch from the left that ends where the share does. */
function arch(share: number): string {
  const angle = Math.PI * (1 - Math.min(1, Math.max(0, share)));
  const x = reach * Math.cos(angle);
  const y = -reach * Math.sin(angle);
  return `M ${-reach} 0 A ${reach} ${reach} 0 0 1 ${x} ${y}`;
}

/** How much is done of what is due. */
export const HalfRing = ({ caption, done, due }: HalfRingProps) => (
  <View style={styles.ring}>
    <Svg aria-hidden viewBox="-115 -115 230 130" width={230} height={130}>
      <Path d={arch(1)} {...stroke} stroke={AppColor.MainGrey} />
      {done > 0 && <Path d={arch(done / Math.max(1, due))} {...stroke} stroke="rgba(80,143,255,.95)" />}
    </Svg>
    <View style={styles.texts}>
      <Text kind="label">{caption}</Text>
      <Text kind="headline">
        {done} <Text tone="quiet">/</Text> {due}
      </Text>
    </View>
  </View>
);

const stroke = { fill: 'none', strokeWidth: thickness, strokeLinecap: 'round' } as const;

const styles = StyleSheet.create({
  ring: { alignItems: 'center', marginTop: space.md },
  texts: { position: 'absolute', bottom: 0, alignItems: 'center' },
});
