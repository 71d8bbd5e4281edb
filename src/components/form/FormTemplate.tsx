import { memo, useCallback, useLayoutEffect, useRef, useState } from 'react';
import { Pressable, StyleSheet, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { Copy } from '@/services/copy';
import { Icon } from '../ui/Icon';
import { Text } from '../ui/Text';
import { AppColor, fontSizeMap, radius, space } from '../ui/theme';
import type { DslField } from '../layout/layout';
import type { BillRecord } from '@/services/rows';
import { Form, FormItem, type Direction, type FormMode } from './Form';
import { formComponents, FormItemText } from './widgets';

/** One edit. The field is not always that of the row: a chosen currency changes the exchange rate too. */
export interface FormChange {
  /** The row's label. */
  name: string;
  key: string;
  value: string;
}

interface RowLook {
  type: FormMode;
  direction?: Direction;
  labelStyle?: StyleProp<TextStyle>;
  childrenStyle?: StyleProp<ViewStyle>;
  /** Opens the customer from the row "客户名称". */
  onClick?: () => void;
}

interface FormTemplateProps extends RowLook {
  /** The layout. */
  reduxFormState: readonly DslField[];
  /** The values; absent as long as they are loading. */
  formState?: BillRecord;
  setFormState?: (change: FormChange) => void;
  /** Opens the page on which a field's value is chosen, by field key. */
  handlerJump?: Partial<Record<string, () => void>>;
}

/** Draws a record as labelled rows, in the order of a layout. */
export function FormTemplate({
  reduxFormState: layout,
  formState: record,
  setFormState,
  handlerJump = {},
  ...look
}: FormTemplateProps) {
  const [folded, setFolded] = useState(true);
  // The rows keep the same two functions, so that an edit draws its own row only.
  const owner = useRef({ setFormState, handlerJump });
  useLayoutEffect(() => {
    owner.current = { setFormState, handlerJump };
  });
  const change = useCallback((edit: FormChange) => owner.current.setFormState?.(edit), []);
  const jump = useCallback((key: string) => owner.current.handlerJump[key]?.(), []);

  return (
    <Form>
      {layout
        .filter(({ show, fixed }) => show && (fixed || !folded))
        .map((item) =>
          item.key === 'ShipTo_Address' && look.type !== 'edit' ? (
            <ShipToRow key={item.name} record={record} />
          ) : (
            <FormRow
              key={item.name}
              item={item}
              isLoading={!record}
              value={record?.[item.key]}
              CurrencyID={record?.CurrencyID ? String(record.CurrencyID) : undefined}
              change={change}
              jump={handlerJump[item.key] && jump}
              {...look}
            />
          ),
        )}
      {layout.some(({ fixed }) => !fixed) && <FoldRow folded={folded} onPress={() => setFolded(!folded)} />}
    </Form>
  );
}

interface FormRowProps extends RowLook {
  item: DslField;
  isLoading?: boolean;
  value: unknown;
  CurrencyID?: string;
  change: (edit: FormChange) => void;
  jump?: (key: string) => void;
}

/** The row of one field. */
export const FormRow = memo(function FormRow({
  item: { name, key, component },
  isLoading = false,
  value,
  CurrencyID,
  change,
  jump,
  ...look
}: FormRowProps) {
  const Widget = formComponents[component] ?? FormItemText;
  return (
    <FormItem label={name} {...look}>
      {!isLoading && (
        <Widget
          formKey={key}
          name={name}
          placeholder={`${component === 'select' ? '请选择' : '请输入'}${name}`}
          value={value}
          CurrencyID={CurrencyID}
          handleChange={(changed, to) => change({ name, key: changed, value: to })}
          onPress={jump}
        />
      )}
    </FormItem>
  );
});

function ShipToRow({ record }: { record?: BillRecord }) {
  const text = String(record?.ShipTo_Address ?? '');
  return (
    <FormItem label="地址" type="view" direction="end" labelStyle={styles.half}>
      <Text style={styles.address}>{record && (text || '-')}</Text>
      {text !== '' && (
        <Pressable
          accessibilityRole="button"
          hitSlop={space.sm}
          onPress={() => Copy(text)}
          style={({ pressed }) => [styles.copy, pressed && styles.pressed]}
        >
          <Text style={styles.copyText}>复制</Text>
        </Pressable>
      )}
    </FormItem>
  );
}

function FoldRow({ folded, onPress }: { folded: boolean; onPress: () => void }) {
  return (
    <FormItem direction="center" isLast>
      <Pressable
        accessibilityRole="button"
        aria-expanded={!folded}
        hitSlop={space.sm}
        onPress={onPress}
        style={({ pressed }) => [styles.fold, pressed && styles.pressed]}
      >
        <Text style={styles.foldText}>{folded ? '更多' : '缩回'}</Text>
        <Icon name={folded ? 'ion/chevron-down' : 'ion/chevron-up'} size={14} color={AppColor.ColorGrey} />
      </Pressable>
    </FormItem>
  );
}

const styles = StyleSheet.create({
  /** Label and address share the row. */
  half: { flex: 1 },
  address: { textAlign: 'right', fontSize: fontSizeMap.md, lineHeight: 24 },
  copy: {
    marginTop: space.xs,
    paddingVertical: 3,
    paddingHorizontal: space.md,
    borderRadius: radius.pill,
    backgroundColor: AppColor.LightGreyBackground,
  },
  copyText: { fontSize: fontSizeMap.xs, color: AppColor.Color6 },
  fold: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
  foldText: { color: AppColor.ColorGrey },
  pressed: { opacity: 0.6 },
});
