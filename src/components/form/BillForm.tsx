import { StyleSheet, View } from 'react-native';
import { useArranged } from '../layout/arrangement';
import { Text } from '../ui/Text';
import { fontSizeMap, space } from '../ui/theme';
import { FormTemplate, type FormTemplateProps } from './FormTemplate';

interface BillFormProps extends FormTemplateProps {
  title: string;
  /** Key under which the user's arrangement of the fields is kept. */
  arranged?: string;
}

/** The head of a document, or another record, as a titled block. */
export const BillForm = ({ title, fields, arranged, ...form }: BillFormProps) => (
  <View>
    <Text style={styles.title}>{title}</Text>
    <FormTemplate fields={useArranged(fields, arranged)} {...form} />
  </View>
);

const styles = StyleSheet.create({
  title: { paddingLeft: 10, paddingVertical: space.sm, fontSize: fontSizeMap.md },
});
