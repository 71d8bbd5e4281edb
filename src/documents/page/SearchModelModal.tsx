import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Btn, ButtonRow } from '@/components/ui/Btn';
import { Dialog } from '@/components/ui/Dialog';
import { IconButton } from '@/components/ui/Press';
import { Text, TextInput } from '@/components/ui/Text';
import { AppColor, finger, radius, space } from '@/components/ui/theme';

interface SearchModelModalProps {
  visible: boolean;
  onClose: () => void;
  onSearch?: (text: string) => void;
  searchText: string;
  setSearchText: (text: string) => void;
}

/** Asks for a part number. Whoever shows it may filter while the user types. */
export function SearchModelModal({
  visible,
  onClose,
  onSearch,
  searchText,
  setSearchText,
}: SearchModelModalProps) {
  const [focused, setFocused] = useState(false);
  const search = () => {
    onSearch?.(searchText.trim());
    onClose();
  };
  return (
    <Dialog visible={visible} onClose={onClose} shade={AppColor.TP}>
      <View style={styles.box}>
        <View style={styles.head}>
          <Text kind="blockTitle" role="heading">
            搜索型号
          </Text>
          <IconButton inline icon="ion/close" label="关闭" color={AppColor.Color6} onPress={onClose} />
        </View>
        <View style={styles.field}>
          <Text kind="label">型号</Text>
          <TextInput
            autoFocus
            value={searchText}
            placeholder="请输入型号"
            returnKeyType="search"
            onChangeText={setSearchText}
            onSubmitEditing={search}
            onFocus={() => setFocused(true)}
            onBlur={() => setFocused(false)}
            style={[styles.input, focused && styles.focused]}
          />
        </View>
        <View style={styles.buttons}>
          <ButtonRow>
            <Btn quiet title="取消" onPress={onClose} />
            <Btn title="搜索" onPress={search} />
          </ButtonRow>
        </View>
      </View>
    </Dialog>
  );
}

const styles = StyleSheet.create({
  box: {
    width: '92%',
    maxWidth: 400,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: AppColor.LightGrey,
    borderRadius: radius.lg,
    backgroundColor: AppColor.ColorW,
    boxShadow: '0 6px 24px rgba(0,0,0,.18)',
  },
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    padding: space.lg,
  },
  field: { gap: space.sm, paddingHorizontal: space.lg, paddingBottom: space.md },
  input: {
    height: finger,
    paddingHorizontal: space.md,
    borderWidth: 1,
    borderColor: AppColor.LightGrey,
    borderRadius: radius.md,
  },
  buttons: { padding: space.lg, paddingTop: 0 },
  focused: { borderColor: AppColor.MianColor },
});
