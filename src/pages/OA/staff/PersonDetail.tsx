import { ScrollView, StyleSheet, View } from 'react-native';
import { BillForm } from '@/components/form/BillForm';
import { BillListItemCustomField } from '@/components/list/cards/BillListItemCustomField';
import { useHeaderRight } from '@/components/pageHeader';
import { Card } from '@/components/ui/Card';
import { usePageInsets } from '@/components/ui/pageInsets';
import { Portrait } from '@/components/ui/Portrait';
import { IconButton } from '@/components/ui/Press';
import { Text } from '@/components/ui/Text';
import { space } from '@/components/ui/theme';
import { openPage, usePageParams } from '@/services/navigation';
import { fieldsOf, personOf, type PersonParams } from './records';

/** A colleague's record. */
export default function PersonDetail() {
  const { bottom } = usePageInsets();
  const person = personOf(usePageParams<PersonParams>());
  const { id, Name } = person;
  useHeaderRight(() => {
    const edit = () => openPage('PersonDetailEdit', { id });
    return <IconButton icon="ion/create-outline" label="编辑" onPress={edit} />;
  }, [id]);
  return (
    <ScrollView contentContainerStyle={{ paddingBottom: bottom + space.lg }}>
      <Card style={styles.head}>
        <Portrait given name={Name} size={50} />
        <View style={styles.texts}>
          <Text kind="title">{Name}</Text>
          <BillListItemCustomField fields={['UserNo', 'Mobile']} row={{ ...person }} />
          <Text kind="label">{person.HomeAddress || '-'}</Text>
        </View>
      </Card>
      <BillForm title="账号信息" fields={fieldsOf(person, 'text')} record={{ ...person }} />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: space.md },
  texts: { flex: 1, gap: space.xs },
});
