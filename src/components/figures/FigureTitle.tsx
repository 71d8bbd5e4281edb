import { StyleSheet, View } from 'react-native';
import { Icon } from '../ui/Icon';
import { Text } from '../ui/Text';
import { AppColor, space } from '../ui/theme';

/** Stands under what names a block of figures. */
export const dashedRule = {
  borderBottomWidth: 1,
  borderBottomColor: AppColor.borderColor,
  borderStyle: 'dashed',
} as const;

/** Names a ranking or a chart of a period. */
export const FigureTitle = ({ title }: { title: string }) => (
  <View style={styles.head}>
    <Icon name="ion/bar-chart-outline" size={16} color={AppColor.MianColor} />
    <Text kind="blockTitle" role="heading">
      {title}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.sm,
    marginBottom: space.md,
    paddingBottom: space.md,
    ...dashedRule,
  },
});
