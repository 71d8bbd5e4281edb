import { StyleSheet } from 'react-native';
import { Btn } from '../../ui/Btn';
import { Tag } from '../../ui/Tag';
import { radius, space } from '../../ui/theme';

interface BillListItemBtnProps {
  title: string;
  /** Without it this is a label, and a tap on it reaches the card. */
  onPress?: () => void;
  /** Of the label. */
  tone?: 'blue' | 'green';
}

/** The button at the foot of a card. */
export const BillListItemBtn = ({ title, onPress, tone }: BillListItemBtnProps) =>
  onPress ? (
    <Btn quiet acts title={title} onPress={onPress} btnStyle={styles.button} />
  ) : (
    <Tag text={title} tone={tone} />
  );

const styles = StyleSheet.create({ button: { paddingHorizontal: space.lg, borderRadius: radius.pill } });
