import { StyleSheet, View } from 'react-native';
import { AppColor } from './theme';

/** Between the rows of a card, and never after the last one. A list takes it as its `ItemSeparatorComponent`. */
export const Divider = () => <View style={styles.line} />;

const styles = StyleSheet.create({ line: { height: 1, backgroundColor: AppColor.MainGrey } });
