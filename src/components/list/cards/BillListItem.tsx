import { Fragment, type ReactNode } from 'react';
import { Pressable, StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { formatAmount, formDate, textOf } from '@/services/format';
import { Text } from '../../ui/Text';
import { AppColor, radius, space } from '../../ui/theme';
import type { LabelledKey, Row } from './card';

interface BillListItemProps {
  customStyle?: StyleProp<ViewStyle>;
  children: ReactNode;
}

export const BillListItem = ({ customStyle, children }: BillListItemProps) => (
  <View style={[styles.item, customStyle]}>{children}</View>
);

interface TitleProps {
  title?: string;
  customStyle?: StyleProp<TextStyle>;
}

export const BillListItemTitle = ({ title, customStyle }: TitleProps) => (
  <Text numberOfLines={1} style={customStyle}>
    {title}
  </Text>
);

interface DateProps {
  /** A text stays as it is; a number counts milliseconds. */
  time?: unknown;
  customStyle?: StyleProp<TextStyle>;
}

export const BillListItemDate = ({ time, customStyle }: DateProps) =>
  time ? (
    <Text style={[styles.date, customStyle]}>
      {typeof time === 'string' ? time : formDate(time as number | Date)}
    </Text>
  ) : null;

interface BtnProps {
  title?: string;
  onPress?: () => void;
  /** Off: a plain label. */
  needClick?: boolean;
  customStyle?: StyleProp<ViewStyle>;
  customTextStyle?: StyleProp<TextStyle>;
}

export function BillListItemBtn({
  title,
  onPress,
  needClick = true,
  customStyle,
  customTextStyle,
}: BtnProps) {
  const label = <Text style={[styles.btnText, customTextStyle]}>{title}</Text>;
  return needClick ? (
    <Pressable accessibilityRole="button" onPress={() => onPress?.()} style={[styles.btn, customStyle]}>
      {label}
    </Pressable>
  ) : (
    <View style={[styles.btn, customStyle]}>{label}</View>
  );
}

/** A row's key, with or without a label. */
export type FieldEntry = string | LabelledKey;

interface CustomFieldProps {
  field: readonly FieldEntry[];
  data: Row;
  /** Short bars between the values. */
  isNeedLine?: boolean;
  /** Weights with which amounts share the free width, by place in `field`. */
  customFlex?: readonly number[];
  customFieldWrapStyle?: StyleProp<ViewStyle>;
  customFieldWrapItemStyle?: StyleProp<TextStyle>;
  customFieldItemTextStyle?: StyleProp<TextStyle>;
}

const amounts = ['Amount', 'InPriceTax', 'OriginAmount', 'RMBHasPaid'];
const keyOf = (entry: FieldEntry) => (typeof entry === 'string' ? entry : entry.key);

/** Values of a row side by side. An amount takes the free width, so that it stands at the right. */
export function BillListItemCustomField({
  field,
  data,
  isNeedLine = true,
  customFlex = [],
  customFieldWrapStyle,
  customFieldWrapItemStyle,
  customFieldItemTextStyle,
}: CustomFieldProps) {
  const last = field.length - 1;
  return (
    <View style={[styles.fields, customFieldWrapStyle]}>
      {field.map((entry, index) => {
        const key = keyOf(entry);
        const value = key === 'Amount' ? formatAmount(data[key] as string | number | null) : data[key];
        const followed = isNeedLine && index < last && !amounts.includes(keyOf(field[index + 1]));
        return (
          <Fragment key={index}>
            <Text
              numberOfLines={1}
              style={[
                styles.value,
                index === last && styles.lastValue,
                amounts.includes(key) && { flexGrow: customFlex[index] || 1 },
                customFieldWrapItemStyle,
                customFieldItemTextStyle,
              ]}
            >
              {typeof entry === 'string' ? '' : entry.name}
              {value ? textOf(value) : <Text style={styles.none}> - </Text>}
            </Text>
            {followed && <View style={styles.bar} />}
          </Fragment>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  item: { justifyContent: 'center', paddingHorizontal: 4 },
  date: { color: AppColor.ColorGrey },
  btn: {
    justifyContent: 'center',
    paddingHorizontal: space.md,
    paddingVertical: 5,
    borderRadius: radius.sm,
    backgroundColor: AppColor.MianColor2,
  },
  btnText: { color: AppColor.Color6 },
  fields: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center' },
  value: { flexShrink: 0, maxWidth: '90%', lineHeight: 20, color: AppColor.ColorGrey },
  lastValue: { textAlign: 'right' },
  none: { color: AppColor.LightGrey },
  bar: { width: 1, height: 10, marginHorizontal: space.sm, backgroundColor: AppColor.ColorGrey },
});
