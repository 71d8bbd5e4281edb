import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { Text } from '../ui/Text';
import { AppColor, fontSizeMap, px2dp, space } from '../ui/theme';

/** Where the value stands in its row; "left" gives it the whole width. */
export type Direction = 'left' | 'start' | 'center' | 'end';
export type FormMode = 'view' | 'edit';

/** A white box for the rows of a form. */
export const Form = ({ children }: { children: ReactNode }) => <View style={styles.form}>{children}</View>;

interface FormItemProps {
  label?: string;
  children: ReactNode;
  direction?: Direction;
  type?: FormMode;
  /** Without a line below. */
  isLast?: boolean;
  isNeedNormalHeight?: boolean;
  labelStyle?: StyleProp<TextStyle>;
  childrenStyle?: StyleProp<ViewStyle>;
  customStyle?: StyleProp<ViewStyle>;
  /** Opens the customer: only the row with the customer's name does that. */
  onClick?: () => void;
}

/** One row of a form: its label, and beside it the value or the input. */
export function FormItem({
  label,
  children,
  direction = 'left',
  type = 'edit',
  isLast = false,
  isNeedNormalHeight = true,
  labelStyle,
  childrenStyle,
  customStyle,
  onClick,
}: FormItemProps) {
  const opens = label === '客户名称' && onClick !== undefined;
  const row = [styles.row, !isLast && styles.line, customStyle];
  const content = (
    <>
      {label !== undefined && (
        <Text style={[styles.label, type === 'edit' && styles.editLabel, opens && styles.link, labelStyle]}>
          {label}
        </Text>
      )}
      <View
        style={[
          styles.value,
          isNeedNormalHeight && styles.normalHeight,
          { alignItems: alignments[direction] },
          childrenStyle,
        ]}
      >
        {children}
      </View>
    </>
  );
  return opens ? (
    <Pressable accessibilityRole="link" onPress={onClick} style={row}>
      {content}
    </Pressable>
  ) : (
    <View style={row}>{content}</View>
  );
}

const alignments = { left: 'stretch', start: 'flex-start', center: 'center', end: 'flex-end' } as const;

/** Height of a value of one line. */
const normalHeight = 30;

const styles = StyleSheet.create({
  form: { paddingHorizontal: space.lg, paddingBottom: space.sm, backgroundColor: AppColor.ColorW },
  row: { flexDirection: 'row', gap: space.sm, paddingVertical: space.sm },
  line: { borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: AppColor.borderColor },
  label: {
    width: px2dp(100),
    paddingVertical: 5,
    fontSize: fontSizeMap.sm,
    lineHeight: normalHeight - 10,
    color: AppColor.Color6,
  },
  editLabel: { fontWeight: '600', color: AppColor.ColorB },
  link: { color: AppColor.MianColor },
  value: { flex: 1, justifyContent: 'center' },
  normalHeight: { minHeight: normalHeight },
});
