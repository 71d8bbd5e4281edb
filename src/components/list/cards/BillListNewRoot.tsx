import type { ReactElement } from 'react';
import { Pressable, StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { textOf } from '@/services/format';
import { Text } from '../../ui/Text';
import { space } from '../../ui/theme';
import { BillListItemBtn } from './BillListItem';
import { cardStyles, rightOf, signOf, topOf, type LabelledKey, type RightContent, type Row } from './card';
import { HighlightText } from './HighlightText';

export interface BillListNewRootProps {
  data: Row;
  /** Keys of title, date and amount. */
  topField: readonly string[];
  /** In place of the title key's value. */
  title?: string;
  field: readonly LabelledKey[];
  isNeedDate?: boolean;
  onPress?: () => void;
  RightContent?: RightContent;
  searchText?: string;
  isNeedBtn?: boolean;
  BtnTitle?: string;
  needClick?: boolean;
  onBtnPress?: () => void;
  customStyle?: StyleProp<ViewStyle>;
  customTextStyle?: StyleProp<TextStyle>;
  /** After the button. */
  isCustomBottom?: ReactElement;
}

/** The card of one document. */
export function BillListNewRoot({
  data,
  topField,
  title,
  field,
  isNeedDate = true,
  onPress,
  RightContent,
  searchText,
  isNeedBtn = false,
  BtnTitle,
  needClick,
  onBtnPress,
  customStyle,
  customTextStyle,
  isCustomBottom,
}: BillListNewRootProps) {
  const top = topOf(data, topField, isNeedDate);
  // One text for all lines: a list draws many cards at once.
  const lines = field.map(({ name, key }) => `${name} ${textOf(data[key])}`);
  if (top.dateKey) lines.unshift(`日期：${textOf(data[top.dateKey])}`);
  return (
    <Pressable
      // A button inside a button would be out of reach for a screen reader.
      accessibilityRole={isNeedBtn ? undefined : 'button'}
      onPress={onPress}
      style={({ pressed }) => [cardStyles.card, pressed && cardStyles.pressed]}
    >
      <View style={cardStyles.head}>
        <HighlightText
          text={title || top.title}
          keyword={searchText}
          fontWeight="bold"
          maxWidth={top.amount ? '70%' : '100%'}
          numberOfLines={1}
          ellipsizeMode="tail"
        />
        {rightOf(
          RightContent,
          data,
          top.amount !== undefined && (
            <Text numberOfLines={1} style={cardStyles.amount}>
              {signOf(data) + textOf(top.amount)}
            </Text>
          ),
        )}
      </View>
      <View style={styles.body}>
        <Text style={[cardStyles.line, styles.lines]}>{lines.join('\n')}</Text>
        {isNeedBtn && (
          <BillListItemBtn
            title={BtnTitle}
            needClick={needClick}
            onPress={onBtnPress}
            customStyle={[styles.button, customStyle]}
            customTextStyle={customTextStyle}
          />
        )}
        {isCustomBottom}
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  body: { flexDirection: 'row', alignItems: 'flex-end', gap: space.sm },
  lines: { flex: 1, lineHeight: 22 },
  button: { paddingVertical: 6 },
});
