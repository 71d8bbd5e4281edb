import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Icon } from '@/components/ui/Icon';
import { Text } from '@/components/ui/Text';
import { fontSizeMap, space } from '@/components/ui/theme';
import { openPage } from '@/services/navigation';

/** Announces the weekly report until it is closed. */
export function HomeWarn() {
  const [visible, setVisible] = useState(true);
  if (!visible) return null;
  return (
    <View style={styles.bar}>
      <Pressable
        accessibilityRole="button"
        onPress={() => openPage('Week_Sales_Manager')}
        style={styles.notice}
      >
        <Icon name="ion/notifications-outline" size={18} color={orange} />
        <Text style={styles.text} numberOfLines={1}>
          您本期周报已生成，请查看
        </Text>
      </Pressable>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel="关闭提示"
        onPress={() => setVisible(false)}
        style={styles.close}
      >
        <Icon name="ion/close" size={18} color={orange} />
      </Pressable>
    </View>
  );
}

const orange = '#ed6a0c';

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', height: 40, backgroundColor: '#fffbe8' },
  notice: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: space.sm, paddingLeft: space.lg },
  text: { flex: 1, fontSize: fontSizeMap.sm, color: orange },
  close: { justifyContent: 'center', paddingHorizontal: space.lg },
});
