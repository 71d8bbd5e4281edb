import { StyleSheet } from 'react-native';
import { usePageParams } from '@/services/navigation';
import { lazyPage } from './lazyPage';
import { Text } from './ui/Text';
import { space } from './ui/theme';

const FormSamples = lazyPage(() => import('./form/FormSamples'));

/** Stands where a document type has no create form yet. Developers open the form fields from its address. */
export default function AddForm() {
  const { samples } = usePageParams<{ samples: boolean }>();
  return samples ? <FormSamples /> : <Text style={styles.text}>AddForm</Text>;
}

const styles = StyleSheet.create({ text: { padding: space.lg } });
