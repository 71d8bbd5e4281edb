import { StyleSheet, View } from 'react-native';
import { FormTemplate } from '@/components/form/FormTemplate';
import { useDraft } from '@/components/form/useDraft';
import { Btn } from '@/components/ui/Btn';
import { Foot } from '@/components/ui/Foot';
import { FormScroll } from '@/components/ui/FormScroll';
import { space } from '@/components/ui/theme';
import { showError } from '@/services/constants';
import { usePageParams } from '@/services/navigation';
import { fieldsOf, personOf, type PersonParams } from './records';

/** Changes a colleague's record. Nothing keeps it yet. */
export default function PersonDetailEdit() {
  const person = personOf(usePageParams<PersonParams>());
  const form = useDraft({ ...person });
  return (
    <View style={styles.page}>
      <FormScroll form={form} contentContainerStyle={styles.content}>
        <FormTemplate
          fields={fieldsOf(person, 'input')}
          record={{ ...form.value }}
          onChange={({ key, value }) => form.enter((now) => ({ ...now, [key]: value }))}
        />
      </FormScroll>
      <Foot>
        <Btn title="完成" onPress={() => showError()} />
      </Foot>
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 }, content: { paddingBottom: space.xl } });
