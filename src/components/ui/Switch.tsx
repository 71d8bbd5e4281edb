import { Switch as NativeSwitch, type SwitchProps } from 'react-native';
import { AppColor } from './theme';

/** A browser's switch takes the colour of its lit thumb apart. */
const thumb = { thumbColor: AppColor.ColorW, activeThumbColor: AppColor.ColorW };

export const Switch = (props: SwitchProps) => (
  <NativeSwitch
    trackColor={{ false: AppColor.placeholderGrey, true: AppColor.MianColor }}
    {...thumb}
    {...props}
  />
);
