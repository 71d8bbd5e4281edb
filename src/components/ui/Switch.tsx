import { Switch as NativeSwitch, Platform, Pressable, StyleSheet, type SwitchProps } from 'react-native';
import { InertView } from '@/platform/InertView';
import { AppColor, finger } from './theme';

/** A browser's switch (react-native-web 0.21.4) takes the colour of its lit thumb apart. */
const thumb = { thumbColor: AppColor.ColorW, activeThumbColor: AppColor.ColorW };

export function Switch(props: SwitchProps) {
  const lever = (
    <NativeSwitch
      trackColor={{ false: AppColor.placeholderGrey, true: AppColor.MianColor }}
      {...thumb}
      {...props}
    />
  );
  if (Platform.OS !== 'web') return lever;
  const { value = false, onValueChange, disabled, accessibilityLabel } = props;
  return (
    // A browser's own is too low for a finger.
    <Pressable
      role="switch"
      aria-checked={value}
      aria-label={accessibilityLabel}
      disabled={disabled}
      onPress={() => onValueChange?.(!value)}
      style={styles.area}
    >
      <InertView inert>{lever}</InertView>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  area: { minWidth: finger, height: finger, alignItems: 'flex-end', justifyContent: 'center' },
});
