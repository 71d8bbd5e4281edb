import { StyleSheet, useWindowDimensions } from 'react-native';
import { BottomSheet } from '@/components/ui/BottomSheet';
import { Btn } from '@/components/ui/Btn';
import { Text, TextInput } from '@/components/ui/Text';
import { AppColor, edge, radius, space } from '@/components/ui/theme';
import type { OrderProps } from './expressPage';

interface LeaveMessageProps extends OrderProps {
  onClose: () => void;
}

export function LeaveMessage({ expressInfo, edit, onClose }: LeaveMessageProps) {
  const { height } = useWindowDimensions();
  return (
    <BottomSheet height={Math.max(280, height / 3)} onClose={onClose}>
      <Text kind="blockTitle" style={styles.title}>
        给快递员留言
      </Text>
      <TextInput
        multiline
        placeholder="请输入备注"
        value={expressInfo.remark}
        onChangeText={(remark) => edit({ remark })}
        style={styles.input}
      />
      <Btn title="确认" onPress={onClose} btnStyle={styles.confirm} />
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  title: { paddingHorizontal: edge.text, paddingBottom: space.md },
  input: {
    flex: 1,
    marginHorizontal: edge.text,
    padding: space.md,
    borderRadius: radius.md,
    textAlignVertical: 'top',
    backgroundColor: AppColor.MainGrey,
  },
  confirm: { margin: edge.text },
});
