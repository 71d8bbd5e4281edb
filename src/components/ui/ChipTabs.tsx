import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Chip } from './Chip';
import { space } from './theme';

interface ChipTabsProps {
  names: readonly string[];
  /** Place of the view that is shown. */
  shown: number;
  onShow: (place: number) => void;
  /** Share of each in the row; they fill it equally unless told otherwise, or are as wide as their words. */
  share?: ViewStyle | 'word';
  style?: StyleProp<ViewStyle>;
}

const equal = { flex: 1 };

/** A row of chips, one for each view of what stands below. */
export const ChipTabs = ({ names, shown, onShow, share = equal, style }: ChipTabsProps) => (
  <View role="tablist" style={[styles.row, style]}>
    {names.map((name, place) => (
      <Chip
        key={name}
        role="tab"
        label={name}
        chosen={place === shown}
        onPress={() => onShow(place)}
        place={share === 'word' ? undefined : share}
      />
    ))}
  </View>
);

const styles = StyleSheet.create({ row: { flexDirection: 'row', gap: space.sm } });
