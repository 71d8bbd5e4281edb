import { memo, useState, type ComponentProps } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { useSteady } from '@/platform/useSteady';
import { Copy } from '@/services/copy';
import { textOf } from '@/services/format';
import type { DslField, FieldComponent } from '../layout/layout';
import { ListMenu } from '../ui/Card';
import { WordButton } from '../ui/Press';
import { Retry } from '../ui/Retry';
import { Text } from '../ui/Text';
import { AppColor, finger, radius, space } from '../ui/theme';
import { FormItem, type FormItemProps } from './FormItem';
import type { FormRecord, FormWidgetProps } from './parts';
import { formComponents, FormItemText } from './widgets';

/** One edit. The field is not always that of the row: a chosen currency changes the exchange rate too. */
export interface FormChange {
  /** The row's label. */
  name: string;
  key: string;
  value: unknown;
}

export interface FormTemplateProps {
  fields: readonly DslField[];
  /** The values; absent as long as they are loading. */
  record?: FormRecord;
  /** Makes the fields editable. Without it they show the record. */
  onChange?: (change: FormChange) => void;
  /** By field key: opens the page on which a value is chosen, where the field can't say it itself. */
  jumps?: Partial<Record<string, () => void>>;
  /** Opens the customer or the supplier from the row that names him. */
  onOpenCompany?: () => void;
  /** Where the goods go, for a record that doesn't say so itself: absent until that is known, null when it holds. */
  address?: { text?: string | null; retry?: () => unknown };
}

/** A record as labelled rows, to read or to edit. */
export function FormTemplate({
  fields,
  record,
  onChange,
  jumps = {},
  onOpenCompany,
  address,
}: FormTemplateProps) {
  const [folded, setFolded] = useState(true);
  // An edit draws its own row only.
  const change = useSteady((edit: FormChange) => onChange?.(edit));
  const jump = useSteady((key: string) => jumps[key]?.());
  const valueOf = useSteady((key: string) => record?.[key]);

  const row = (field: DslField) => {
    const { key, name, money } = field;
    // Two fields may have one key.
    const id = `${key} ${name}`;
    const shown = { field, value: record?.[key], currency: money && record?.CurrencyID };
    if (onChange) {
      return <EditRow key={id} {...shown} {...{ change, valueOf }} jump={jumps[key] && jump} />;
    }
    if (key === 'ShipTo_Address') return <ShipToRow key={id} {...{ record, address }} />;
    // Beside a code the server sends its words.
    const words = textOf(record?.[`${key}_text`]);
    return (
      <ViewRow
        key={id}
        {...shown}
        value={words || shown.value}
        isLoading={!record}
        onPress={key === 'CompanyName' ? onOpenCompany : undefined}
      />
    );
  };
  return (
    <ListMenu>
      {fields.filter(({ show, fixed }) => show && (fixed || !folded)).map(row)}
      {fields.some(({ fixed }) => !fixed) && <FoldRow folded={folded} onPress={() => setFolded(!folded)} />}
    </ListMenu>
  );
}

interface EditRowProps extends Omit<FormWidgetProps, 'change'> {
  change: (edit: FormChange) => void;
}

const frames: Partial<Record<FieldComponent, Pick<FormItemProps, 'align' | 'stacked'>>> = {
  switch: { align: 'end' },
  pictures: { stacked: true },
  files: { stacked: true },
};

const EditRow = memo(function EditRow({ change, ...props }: EditRowProps) {
  const { name, component, required } = props.field;
  const Widget = formComponents[component] ?? formComponents.text;
  return (
    <FormItem label={name} strong required={required} {...frames[component]}>
      <Widget {...props} change={(key, value) => change({ name, key, value })} />
    </FormItem>
  );
});

interface ViewRowProps extends ComponentProps<typeof FormItemText> {
  isLoading: boolean;
  onPress?: () => void;
}

const ViewRow = memo(function ViewRow({ isLoading, onPress, ...props }: ViewRowProps) {
  return (
    <FormItem label={props.field.name} align="end" onPress={onPress}>
      {!isLoading && <FormItemText {...props} />}
    </FormItem>
  );
});

function ShipToRow({ record, address = own }: Pick<FormTemplateProps, 'record' | 'address'>) {
  const isKnown = record && (address.text !== undefined || !!address.retry);
  const text = isKnown ? textOf(address.text ?? record.ShipTo_Address) : '';
  return (
    <FormItem label="地址" align="end">
      {address.retry && text === '' ? (
        <Retry onRetry={address.retry} />
      ) : (
        <Text style={styles.address}>{isKnown && (text || '-')}</Text>
      )}
      {text !== '' && (
        <Pressable
          accessibilityRole="button"
          onPress={() => Copy(text)}
          style={({ pressed }) => [styles.copy, pressed && styles.pressed]}
        >
          <Text kind="note" style={styles.pill}>
            复制
          </Text>
        </Pressable>
      )}
    </FormItem>
  );
}

const own = { text: null };

const FoldRow = ({ folded, onPress }: { folded: boolean; onPress: () => void }) => (
  <WordButton
    title={folded ? '更多' : '缩回'}
    icon={folded ? 'ion/chevron-down' : 'ion/chevron-up'}
    tone="quiet"
    aria-expanded={!folded}
    onPress={onPress}
  />
);

const styles = StyleSheet.create({
  address: { paddingTop: space.sm, textAlign: 'right', lineHeight: 24 },
  copy: { justifyContent: 'center', minWidth: finger, minHeight: finger },
  pill: {
    paddingVertical: 3,
    paddingHorizontal: space.md,
    borderRadius: radius.pill,
    overflow: 'hidden',
    backgroundColor: AppColor.LightGreyBackground,
  },
  pressed: { opacity: 0.6 },
});
