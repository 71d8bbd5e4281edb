import { useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { Card } from '@/components/ui/Card';
import { Text } from '@/components/ui/Text';
import { space } from '@/components/ui/theme';
import { formDateTime } from '@/services/format';
import { Avatar } from './Avatar';

/** An example: no server sends such notices yet. */
const text = '尊敬的会员，您的会员服务将于1天后（2026年12月31日）到期，请及时续费，以免影响使用。';

export default function SystemMessage() {
  const [time] = useState(Date.now);
  return (
    <FlatList
      data={Array.from({ length: 20 }, (_, index) => index + 1)}
      keyExtractor={String}
      renderItem={() => (
        <Card style={styles.notice}>
          <Avatar sender="system" />
          <View style={styles.texts}>
            <View style={styles.head}>
              <Text kind="title" strong>
                系统管理员
              </Text>
              <Text kind="note">{formDateTime(time)}</Text>
            </View>
            <Text>{text}</Text>
          </View>
        </Card>
      )}
    />
  );
}

const styles = StyleSheet.create({
  notice: { flexDirection: 'row', gap: space.md },
  texts: { flex: 1, gap: space.xs },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
});
