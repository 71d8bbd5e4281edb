/*
 * Draws a scrolling page with a coloured band, a greeting and the menu, under a title bar that
 * fades in. One animated value ties the two together: the scroll view writes its vertical offset
 * there, and the bar's opacity is derived from it. Scrolling therefore moves the bar without
 * rendering the page again.
 */
import { useState } from 'react';
import { Animated, Image, Platform, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Text } from '@/components/ui/Text';
import { AppColor, edge, fontSizeMap, space } from '@/components/ui/theme';
import { AppLogo } from '@/services/constants';
import { useUser } from '@/services/state';
import { ProfileMenu } from './ProfileMenu';

/** The profile tab: a greeting over the menu, and a title that appears while scrolling. */
export default function Meindex() {
  // The band grows by the inset and pads its top by the same amount, so its content keeps 140
  // points on each device: an inset of 47 gives a height of 187.
  const { top } = useSafeAreaInsets();
  const { UserName } = useUser();
  // Kept in state, so that each render uses the same value; a new one would lose the offset and
  // the binding to the scroll event.
  const [offset] = useState(() => new Animated.Value(0));
  // Hidden up to an offset of 50, half visible at 65, solid from 80 on. Without the clamp the
  // opacity would run below 0 and above 1.
  const opacity = offset.interpolate({ inputRange: [50, 80], outputRange: [0, 1], extrapolate: 'clamp' });

  return (
    <View style={styles.page}>
      <Animated.ScrollView
        contentContainerStyle={styles.content}
        scrollEventThrottle={16}
        showsVerticalScrollIndicator={false}
        onScroll={Animated.event([{ nativeEvent: { contentOffset: { y: offset } } }], {
          useNativeDriver: Platform.OS !== 'web',
        })}
      >
        <View style={[styles.band, { height: top + 140, paddingTop: top }]}>
          <View style={styles.bow} />
          <View style={styles.greeting}>
            <View style={styles.ring}>
              <Image source={AppLogo} style={styles.logo} />
            </View>
            <Text tone="white" numberOfLines={1} style={styles.name}>
              Hi，{UserName}
            </Text>
          </View>
        </View>
        <View style={styles.menu}>
          <ProfileMenu />
        </View>
      </Animated.ScrollView>
      <RollingCeiling title="我的" opacity={opacity} />
    </View>
  );
}

interface RollingCeilingProps {
  title: string;
  /**
   * Must be derived from the value that the scroll view drives; a plain number would only change
   * with a render.
   */
  opacity: Animated.AnimatedInterpolation<number>;
}

/**
 * Lies over the scroll view even while it can't be seen, so it must let touches through to the
 * greeting beneath.
 */
function RollingCeiling({ title, opacity }: RollingCeilingProps) {
  const { top } = useSafeAreaInsets();
  return (
    <Animated.View pointerEvents="none" style={[styles.ceiling, { opacity, paddingTop: top + 10 }]}>
      <Text kind="pageTitle">{title}</Text>
    </Animated.View>
  );
}

/**
 * The bow is 48 high and set 24 below the band, so just its lower half sticks out. The menu's
 * margin of -20 draws it up over that curve.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { flexGrow: 1 },
  band: { backgroundColor: AppColor.MianColor },
  /** An ellipse whose lower half bows out of the band. */
  bow: {
    position: 'absolute',
    right: 0,
    bottom: -24,
    left: 0,
    height: 48,
    borderRadius: '50%',
    backgroundColor: AppColor.MianColor,
  },
  greeting: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.md,
    paddingTop: 36,
    paddingHorizontal: edge.text,
  },
  ring: {
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 20,
    backgroundColor: AppColor.ColorW,
  },
  logo: { width: 28, height: 28 },
  name: { flex: 1, fontSize: fontSizeMap.xl },
  menu: { marginTop: -20, paddingBottom: space.xl },
  ceiling: {
    position: 'absolute',
    top: 0,
    right: 0,
    left: 0,
    alignItems: 'center',
    paddingBottom: 10,
    backgroundColor: AppColor.ColorW,
    boxShadow: '0 1px 4px rgba(0,0,0,.12)',
  },
});
