import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '../ui/Text';
import { fontSizeMap, space } from '../ui/theme';
import { useNewest } from '../useNewest';
import type { DslField } from '../layout/layout';
import type { BillRecord } from '@/services/rows';
import { FormTemplate, type FormChange } from './FormTemplate';

interface BillFormProps {
  title: string;
  /** The built-in layout. */
  dslOptions: readonly DslField[];
  /** Reads the layout that the user has saved. */
  getDsl?: () => Promise<unknown>;
  /** The head of the document, once it has arrived. */
  DataBill?: BillRecord;
  setDataBill?: (change: FormChange) => void;
  /** Opens the customer. */
  onClick?: () => void;
}

/** The head of a document, or another record, as a titled block. */
export function BillForm({ title, dslOptions, getDsl, DataBill, setDataBill, onClick }: BillFormProps) {
  const [layout, setLayout] = useState(dslOptions);
  const newest = useNewest();
  // The page on which the fields are arranged leads back here.
  useFocusEffect(
    useCallback(() => {
      if (getDsl) void newest(getDsl, (own) => Array.isArray(own) && setLayout([...own]));
    }, [newest, getDsl]),
  );
  return (
    <View>
      <Text style={styles.title}>{title}</Text>
      <FormTemplate
        type="view"
        direction="end"
        reduxFormState={layout}
        formState={DataBill}
        setFormState={setDataBill}
        onClick={onClick}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  title: { paddingLeft: 10, paddingVertical: space.sm, fontSize: fontSizeMap.md },
});
