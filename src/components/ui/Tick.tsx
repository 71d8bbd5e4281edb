import { Icon } from './Icon';
import { AppColor } from './theme';

/** The round mark of what can be chosen. */
export const Tick = ({ on }: { on: boolean }) => (
  <Icon
    name={on ? 'ion/checkmark-circle' : 'ion/ellipse-outline'}
    size={22}
    color={on ? AppColor.MianColor : AppColor.placeholderGrey}
  />
);
