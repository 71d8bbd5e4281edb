import type { ComponentProps, ReactElement, ReactNode } from 'react';
import { Platform, Pressable, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { textOf } from '@/services/format';
import { Text } from '../../ui/Text';
import { AppColor, fontSizeMap, px2dp, radius } from '../../ui/theme';
import {
  BillListItem,
  BillListItemBtn,
  BillListItemCustomField,
  BillListItemDate,
  BillListItemTitle,
  type FieldEntry,
} from './BillListItem';
import { rightOf, signOf, topOf, type RightContent, type Row } from './card';

interface BillListProps {
  children: ReactNode;
  customStyle?: StyleProp<ViewStyle>;
}

/** The white body of a compact card. */
export const BillList = ({ children, customStyle }: BillListProps) => (
  <View style={[styles.body, customStyle]}>{children}</View>
);

interface BillListTemplateBtnProps extends Omit<ComponentProps<typeof BillListItemBtn>, 'onPress'> {
  data: Row;
  /** Keys of title, date and amount. */
  topField?: readonly string[];
  field?: readonly FieldEntry[];
  isNeedDate?: boolean;
  onPress: () => void;
  RightContent?: RightContent;
  isNeedBtn?: boolean;
  /** The button's text. */
  title?: string;
  onBtnPress?: () => void;
  /** Draws the title as a tag in the colour of the row's stock state. */
  customFontColor?: boolean;
  isCustomBottom?: ReactElement;
}

const defaults = { topField: ['CompanyName', 'PEDate', 'RMBAmount'], field: ['CompanyName', 'OwnerID'] };

/** A dense card for lists of many short rows. */
export function BillListTemplateBtn({
  data,
  topField = defaults.topField,
  field = defaults.field,
  isNeedDate = true,
  onPress,
  RightContent,
  isNeedBtn = true,
  onBtnPress,
  customFontColor = false,
  isCustomBottom,
  ...button
}: BillListTemplateBtnProps) {
  const top = topOf(data, topField, isNeedDate);
  const stateColor = customFontColor ? textOf(data.StockStateColor) : '';
  return (
    <Pressable
      accessibilityRole={isNeedBtn ? undefined : 'button'}
      onPress={() => onPress()}
      style={dropShadowClassName}
    >
      <BillList>
        <BillListItem customStyle={styles.item}>
          <View style={listItemClassName}>
            <BillListItemTitle
              title={top.title}
              customStyle={[
                styles.title,
                customFontColor ? styles.tag : styles.wide,
                stateColor !== '' && { backgroundColor: stateColor, color: AppColor.ColorW },
              ]}
            />
            {!!top.dateKey && <BillListItemDate time={data[top.dateKey]} customStyle={styles.whole} />}
            {rightOf(
              RightContent,
              data,
              top.amount !== undefined && (
                <Text numberOfLines={1} style={[amountClassName, styles.amount]}>
                  {`${signOf(data)} ${textOf(top.amount)}`}
                </Text>
              ),
            )}
          </View>
          <View style={[listItemClassName, styles.lastLine]}>
            <BillListItemCustomField
              field={field}
              data={data}
              customFieldWrapStyle={styles.wide}
              customFieldItemTextStyle={styles.small}
            />
            {isNeedBtn && <BillListItemBtn customStyle={styles.button} {...button} onPress={onBtnPress} />}
            {isCustomBottom}
          </View>
        </BillListItem>
      </BillList>
    </Pressable>
  );
}

/** The look that all compact cards share: outer box, one line, amount. */
export const { dropShadowClassName, listItemClassName, amountClassName } = StyleSheet.create({
  dropShadowClassName: {
    marginTop: 12,
    marginHorizontal: 10,
    borderRadius: radius.sm,
    backgroundColor: AppColor.ColorW,
    boxShadow:
      Platform.OS === 'android' ? '1px 1px 4px rgba(153,153,153,.06)' : '1px 1px 8px rgba(153,153,153,.125)',
  },
  listItemClassName: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingTop: 10,
    paddingBottom: 11,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: AppColor.RealtimeData.HomeBg,
  },
  amountClassName: { fontSize: fontSizeMap.sm, color: AppColor.colorRed },
});

const styles = StyleSheet.create({
  body: { paddingHorizontal: 8, borderRadius: radius.sm, backgroundColor: AppColor.ColorW },
  item: { paddingBottom: 2 },
  title: { marginRight: px2dp(10) },
  wide: { flex: 1 },
  tag: { flexShrink: 1, paddingHorizontal: 5, borderRadius: 2 },
  whole: { flexShrink: 0 },
  amount: { flexShrink: 0, marginLeft: 'auto', paddingLeft: px2dp(10) },
  lastLine: { borderBottomWidth: 0 },
  small: { fontSize: fontSizeMap.xs },
  button: { paddingVertical: 6 },
});
