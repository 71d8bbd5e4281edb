import { createElement, type ComponentType, type ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { CurrencyID, textOf } from '@/services/format';
import { AppColor, fontSizeMap, radius, space } from '../../ui/theme';

/** A row of a list reply. */
export type Row = Record<string, unknown>;

export interface LabelledKey {
  /** With its colon. */
  name: string;
  key: string;
}

/** Drawn in the amount's place with the row's values as its properties; true only hides the amount. */
export type RightContent = ComponentType<Row> | true;

/** No sign for a code that isn't known, an empty one included. */
export const signOf = (row: Row): string => CurrencyID[textOf(row.CurrencyID ?? 'RMB')] ?? '';

/** Title, date and amount of a row. Without a date the amount's key is the second. */
export function topOf(row: Row, topField: readonly string[], isNeedDate: boolean) {
  const [titleKey, dateKey] = topField;
  const amountKey = topField[isNeedDate ? 2 : 1];
  return {
    title: textOf(row[titleKey]),
    dateKey: isNeedDate ? dateKey : undefined,
    amount: amountKey ? row[amountKey] || undefined : undefined,
  };
}

export const rightOf = (RightContent: RightContent | undefined, row: Row, amount: ReactNode): ReactNode => {
  if (!RightContent) return amount;
  return RightContent === true ? null : createElement(RightContent, row);
};

export const cardStyles = StyleSheet.create({
  card: {
    gap: space.sm,
    marginHorizontal: 10,
    marginTop: 10,
    padding: space.md,
    borderRadius: radius.lg,
    backgroundColor: AppColor.ColorW,
  },
  pressed: { opacity: 0.7 },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: space.sm },
  title: { flexShrink: 1, fontSize: fontSizeMap.md, lineHeight: 22, fontWeight: 'bold' },
  amount: { flexShrink: 0, lineHeight: 22, fontWeight: 'bold', color: AppColor.colorRed },
  line: { lineHeight: 20, color: AppColor.Color6 },
});
