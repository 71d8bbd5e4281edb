import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useArranged } from '../layout/arrangement';
import { edge } from '../ui/theme';
import { BlockTitle } from '../ui/Titles';
import { FormTemplate, type FormTemplateProps } from './FormTemplate';

interface BillFormProps extends FormTemplateProps {
  title: string;
  /** Key under which the user's arrangement of the fields is kept. */
  arranged?: string;
}

/** The head of a document, or another record, as a titled block. */
export const BillForm = memo(function BillForm({ title, fields, arranged, ...form }: BillFormProps) {
  return (
    <View style={styles.block}>
      <View style={styles.title}>
        <BlockTitle title={title} />
      </View>
      <FormTemplate fields={useArranged(fields, arranged)} {...form} />
    </View>
  );
});

const styles = StyleSheet.create({
  block: { marginBottom: edge.card },
  title: { marginTop: edge.inside, marginBottom: -edge.card, marginHorizontal: edge.text },
});
