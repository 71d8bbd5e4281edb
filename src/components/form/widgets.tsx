/*
 * Turns one field of a form into its widget: `formComponents` gives the component for the field's
 * kind, and the widget shows the value it is handed. What the user enters goes out through
 * `change` under `field.key`, and the caller has to pass it back as `value` for it to show. The
 * widgets here hold only passing state, such as whether a picker is open. `FormItemText` is for
 * reading and never calls `change`.
 */
import dayjs from 'dayjs';
import { useState, type ComponentProps, type ComponentType } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { Copy } from '@/services/copy';
import { formDate, money, textOf } from '@/services/format';
import type { FieldComponent } from '../layout/layout';
import { lazyPage } from '../lazyPage';
import type { PickedAsset, PickedFile } from '../media/picked';
import { useDateChoice } from '../ui/pickers/DateIos';
import { PickerViewAddress } from '../ui/pickers/PickerViewAddress';
import { Switch } from '../ui/Switch';
import { Text } from '../ui/Text';
import { finger, ink, space } from '../ui/theme';
import {
  FormItemChoices,
  FormItemInputSelect,
  FormItemJump,
  FormItemPeople,
  FormItemSelect,
} from './choosing';
import { Choice, Input, InputLine, inputText, type FormWidgetProps } from './parts';

export const FormItemInput = ({ field, value, change }: FormWidgetProps) => (
  <Input field={field} value={value} onChangeText={(text) => change(field.key, text)} />
);

export const FormItemRemark = ({ field, value, change }: FormWidgetProps) => (
  <Input
    field={field}
    value={value}
    onChangeText={(text) => change(field.key, text)}
    multiline
    maxLength={field.maxLength ?? 100}
    textAlignVertical="center"
  />
);

export function FormItemDate({ field, value, change }: FormWidgetProps) {
  // dayjs takes undefined for the present moment, which is valid, so the check of `value` itself
  // is what keeps an empty field from opening with today as its chosen day.
  const day = dayjs(value as string | number);
  const { ask, sheet } = useDateChoice(value && day.isValid() ? day.valueOf() : undefined, (chosen) =>
    change(field.key, formDate(chosen, '/')),
  );
  // A text stands as it came, even one that dayjs can't read; the picker then opens without a
  // chosen day.
  const text = typeof value === 'number' ? formDate(value, '/') : textOf(value);
  return (
    <>
      <Choice field={{ ...field, placeholder: '请输入日期' }} text={text} onPress={ask} />
      {sheet}
    </>
  );
}

/** A moment, which the record holds in milliseconds. */
export function FormItemTime({ field, value, change }: FormWidgetProps) {
  const { key, pattern = 'YYYY-MM-DD HH:mm' } = field;
  // Only a number counts, and 0 is a moment like others, since the checks below compare with
  // undefined. A text leaves the field empty.
  const moment = typeof value === 'number' ? value : undefined;
  // The default pattern holds an 'H', so the time is asked for as well; with 'YYYY-MM-DD' only the
  // day is. A lower-case 'h' doesn't count.
  const withTime = pattern.includes('H');
  const { ask, sheet } = useDateChoice(moment, (chosen) => change(key, chosen), { withTime });
  return (
    <>
      <Choice field={field} text={moment === undefined ? '' : dayjs(moment).format(pattern)} onPress={ask} />
      {sheet}
    </>
  );
}

export function FormItemAddress({ field, value, change }: FormWidgetProps) {
  const [isPicking, setIsPicking] = useState(false);
  // The names picked last, so that the picker opens with them again. They aren't read from the
  // text: an address that was typed or came with the record leaves this undefined.
  const [address, setAddress] = useState<string[]>();
  return (
    <>
      <InputLine field={field} onPress={() => setIsPicking(true)}>
        <FormItemInput {...{ field, value, change }} />
      </InputLine>
      {isPicking && (
        <PickerViewAddress
          address={address}
          onChoose={(names) => {
            setAddress(names);
            // Replaces the whole text, typed parts included: ['A', 'B', 'C'] becomes 'A-B-C'.
            change(field.key, names.join('-'));
          }}
          onClose={() => setIsPicking(false)}
        />
      )}
    </>
  );
}

export const FormItemSwitch = ({ field, value, change }: FormWidgetProps) => (
  <Switch
    accessibilityLabel={field.name}
    value={value === true}
    onValueChange={(on) => change(field.key, on)}
  />
);

/** Pictures and files take much code, which few forms need. */
const ImageUpload = lazyPage(async () => ({ default: (await import('../media/ImageUpload')).ImageUpload }));
/**
 * `kind` comes from a module that is loaded on demand too, so it is bound here, where both have
 * arrived. It stands after the props and wins over a `kind` among them.
 */
const FileUpload = lazyPage(async () => {
  const [{ FileUpload: Files }, { attachments }] = await Promise.all([
    import('../media/FileUpload'),
    import('../media/upload'),
  ]);
  return { default: (props: ComponentProps<typeof Files>) => <Files {...props} kind={attachments} /> };
});
/**
 * Undefined, null or a text gives an empty list, so the upload widgets can count on an array. The
 * items themselves aren't checked.
 */
const listOf = <Item,>(value: unknown) => (Array.isArray(value) ? (value as Item[]) : []);

export const FormItemPictures = ({ field, value, change }: FormWidgetProps) => (
  <ImageUpload image={listOf<PickedAsset>(value)} setImage={(image) => change(field.key, image)} counted />
);

export const FormItemFiles = ({ field, value, change }: FormWidgetProps) => (
  <FileUpload file={listOf<PickedFile>(value)} setFile={(file) => change(field.key, file)} />
);

/** A value to read; a tap copies it. */
export function FormItemText({
  field: { money: amountIn = false },
  value,
  currency,
  amongInputs = false,
}: Pick<FormWidgetProps, 'field' | 'value' | 'currency'> & { amongInputs?: boolean }) {
  const text = textOf(value);
  // With `money` set to true the amount is shown in the `currency` prop; another truthy `money` is
  // itself handed on as the currency. An empty text skips the formatting and shows '-', which
  // can't be copied, as the press is disabled by `text`. A tap copies `text`, without the
  // formatting.
  const shown = (amountIn && text ? money(text, amountIn === true ? currency : amountIn) : text) || '-';
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityHint="复制"
      disabled={!text}
      onPress={() => Copy(text)}
      style={({ pressed }) => [styles.shown, pressed && styles.pressed]}
    >
      <Text strong={!!amountIn} style={[styles.text, amongInputs && inputText, !text && styles.empty]}>
        {shown}
      </Text>
    </Pressable>
  );
}

/**
 * Being a full Record, it fails the type check when a kind of field is added without its widget.
 */
export const formComponents: Record<FieldComponent, ComponentType<FormWidgetProps>> = {
  text: (props) => <FormItemText {...props} amongInputs />,
  input: FormItemInput,
  remark: FormItemRemark,
  select: FormItemSelect,
  choices: FormItemChoices,
  jump: FormItemJump,
  InputSelect: FormItemInputSelect,
  people: FormItemPeople,
  date: FormItemDate,
  time: FormItemTime,
  address: FormItemAddress,
  switch: FormItemSwitch,
  pictures: FormItemPictures,
  files: FormItemFiles,
};

const styles = StyleSheet.create({
  shown: {
    justifyContent: 'center',
    minWidth: finger,
    maxWidth: '100%',
    minHeight: finger,
    paddingVertical: space.sm,
  },
  text: { textAlign: 'right', lineHeight: 24 },
  pressed: { opacity: 0.6 },
  empty: { color: ink.hint },
});
