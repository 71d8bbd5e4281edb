import dayjs from 'dayjs';
import { useEffect, useState, type ComponentType, type ReactNode } from 'react';
import { Keyboard, Pressable, StyleSheet, View, type TextInputProps } from 'react-native';
import { Copy } from '@/services/copy';
import { CurrencyID as signs, formDate, textOf } from '@/services/format';
import type { Option } from '@/services/options';
import { useNewest } from '../useNewest';
import { ActionSheet } from '../ui/ActionSheet';
import { Icon, type IconName } from '../ui/Icon';
import { useDateChoice } from '../ui/pickers/DateIos';
import { PickerViewAddress } from '../ui/pickers/PickerViewAddress';
import { Text, TextInput } from '../ui/Text';
import { AppColor, fontSizeMap, space } from '../ui/theme';
import type { FieldComponent } from '../layout/layout';
import { choices } from './choices';

export interface FormWidgetProps {
  formKey: string;
  /** Says what an input is for: the row's label. */
  name?: string;
  placeholder?: string;
  value?: unknown;
  /** Reports the new value of a field, which need not be this one. */
  handleChange: (key: string, value: string) => void;
  /** The document's currency, for amounts that are shown. */
  CurrencyID?: string;
  /** Opens the page on which the value is chosen. */
  onPress?: (key: string) => void;
}

function Input({ field, ...props }: { field: FormWidgetProps } & TextInputProps) {
  return (
    <TextInput
      aria-label={field.name}
      placeholder={field.placeholder}
      placeholderTextColor={AppColor.placeholderGrey}
      value={textOf(field.value)}
      onChangeText={(text) => field.handleChange(field.formKey, text)}
      {...props}
      style={[styles.text, styles.input]}
    />
  );
}

export const FormItemInput = (field: FormWidgetProps) => <Input field={field} />;

export const FormItemRemark = (field: FormWidgetProps) => (
  <Input field={field} multiline maxLength={100} textAlignVertical="center" />
);

/** A value that is chosen, not typed. */
function Choice({
  name = '',
  placeholder,
  value,
  icon = 'ion/chevron-forward',
  onPress,
}: Pick<FormWidgetProps, 'name' | 'placeholder' | 'value'> & { icon?: IconName; onPress?: () => void }) {
  const text = textOf(value);
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={`${name} ${text || placeholder}`.trim()}
      disabled={!onPress}
      onPress={() => {
        Keyboard.dismiss();
        onPress?.();
      }}
      style={({ pressed }) => [styles.line, pressed && styles.pressed]}
    >
      <Text numberOfLines={1} style={[styles.text, styles.grow, !text && styles.empty]}>
        {text || placeholder}
      </Text>
      <Icon name={icon} size={18} color={AppColor.ColorGrey} />
    </Pressable>
  );
}

export const FormItemJump = ({ formKey, onPress, ...field }: FormWidgetProps) => (
  <Choice {...field} onPress={onPress && (() => onPress(formKey))} />
);

export function FormItemSelect({ formKey, handleChange, ...field }: FormWidgetProps) {
  const [isOpen, setIsOpen] = useState(false);
  const [options, setOptions] = useState<Option[]>([]);
  const newest = useNewest();
  const source = choices[formKey];
  useEffect(() => {
    if (source) void newest(source.options, setOptions);
  }, [newest, source]);
  const choose = ({ label, value }: Option) => {
    handleChange(formKey, label);
    if (source?.carriesTo) handleChange(source.carriesTo, value);
  };
  return (
    <>
      <Choice {...field} onPress={() => setIsOpen(true)} />
      {isOpen && (
        <ActionSheet
          title={field.placeholder ?? ''}
          options={options.map(({ label }) => label)}
          chosen={textOf(field.value)}
          onChoose={(position) => choose(options[position])}
          onClose={() => setIsOpen(false)}
        />
      )}
    </>
  );
}

export function FormItemDate({ formKey, name, value, handleChange }: FormWidgetProps) {
  const [now] = useState(Date.now);
  const day = dayjs(value as string | number);
  const { ask, sheet } = useDateChoice(day.isValid() ? day.valueOf() : now, (chosen) =>
    handleChange(formKey, formDate(chosen, '/')),
  );
  return (
    <>
      <Choice
        name={name}
        placeholder="请输入日期"
        value={typeof value === 'number' ? formDate(value, '/') : value}
        icon="ion/calendar-outline"
        onPress={ask}
      />
      {sheet}
    </>
  );
}

const moneyKeys = [
  'Amount',
  'InPrice',
  'InPrice2',
  'TaxInPrice',
  'LowSalePrice',
  'TaxLowSalePrice',
  'SuggestSalePrice',
  'TaxSalePrice',
];

export function FormItemText({ formKey, value, CurrencyID }: FormWidgetProps) {
  const text = textOf(value);
  const isMoney = moneyKeys.includes(formKey);
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityHint="复制"
      disabled={!text}
      onPress={() => Copy(text)}
      style={({ pressed }) => pressed && styles.pressed}
    >
      <Text style={[styles.text, styles.shown, !text && styles.empty, isMoney && styles.money]}>
        {isMoney && CurrencyID && <Text style={styles.sign}>{`${signs[CurrencyID] ?? ''} `}</Text>}
        {text || '-'}
      </Text>
    </Pressable>
  );
}

/** A text that can be typed, with an arrow that offers something to choose. */
const InputLine = ({
  children,
  label,
  onPress,
}: {
  children: ReactNode;
  label: string;
  onPress?: () => void;
}) => (
  <View style={styles.line}>
    {children}
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={label}
      disabled={!onPress}
      hitSlop={space.md}
      onPress={() => {
        Keyboard.dismiss();
        onPress?.();
      }}
      style={({ pressed }) => pressed && styles.pressed}
    >
      <Icon name="ion/chevron-forward" size={18} color={AppColor.ColorGrey} />
    </Pressable>
  </View>
);

export function FormItemAddress(field: FormWidgetProps) {
  const { formKey, name = '', handleChange } = field;
  const [visible, setVisible] = useState(false);
  const [address, setAddress] = useState<string[]>();
  return (
    <>
      <InputLine label={`选择${name}`} onPress={() => setVisible(true)}>
        <Input field={field} />
      </InputLine>
      <PickerViewAddress
        {...{ visible, setVisible, address }}
        onChange={({ addressNameStr }) => {
          if (!addressNameStr) return;
          setAddress(addressNameStr.split('-'));
          handleChange(formKey, addressNameStr);
        }}
      />
    </>
  );
}

export function FormItemInputSelect(field: FormWidgetProps) {
  const { formKey, name = '', handleChange, onPress } = field;
  const type = (key: string, text: string) => {
    handleChange(key, text);
    // A name that was typed is no longer the company that was picked.
    if (key === 'CompanyName') handleChange('VendorID', '');
  };
  return (
    <InputLine label={`选择${name}`} onPress={onPress && (() => onPress(formKey))}>
      <Input field={{ ...field, handleChange: type }} />
    </InputLine>
  );
}

export const formComponents: Record<FieldComponent, ComponentType<FormWidgetProps>> = {
  input: FormItemInput,
  select: FormItemSelect,
  jump: FormItemJump,
  remark: FormItemRemark,
  date: FormItemDate,
  text: FormItemText,
  address: FormItemAddress,
  InputSelect: FormItemInputSelect,
};

const styles = StyleSheet.create({
  text: { fontSize: fontSizeMap.lg, lineHeight: 24 },
  input: { flex: 1, minWidth: 0 },
  line: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
  grow: { flex: 1 },
  shown: { textAlign: 'right', fontSize: fontSizeMap.md },
  pressed: { opacity: 0.6 },
  empty: { color: AppColor.placeholderGrey },
  money: { color: AppColor.colorRed },
  sign: { fontSize: fontSizeMap.xs, color: AppColor.colorRed },
});
