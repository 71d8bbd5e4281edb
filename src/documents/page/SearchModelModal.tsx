import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Btn, ButtonRow } from '@/components/ui/Btn';
import { Dialog } from '@/components/ui/Dialog';
import { Icon } from '@/components/ui/Icon';
import { Text, TextInput } from '@/components/ui/Text';
import { AppColor, fontSizeMap, radius, space } from '@/components/ui/theme';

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
          <Text style={styles.title}>搜索型号</Text>
          <Pressable
            accessibilityRole="button"
            accessibilityLabel="关闭"
            hitSlop={space.md}
            onPress={onClose}
          >
            <Icon name="ion/close" color={AppColor.Color6} />
          </Pressable>
        </View>
        <View style={styles.field}>
          <Text style={styles.label}>型号</Text>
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
        <ButtonRow value>
          <View style={styles.buttons}>
            <Btn quiet title="取消" onPress={onClose} />
            <Btn title="搜索" onPress={search} />
          </View>
        </ButtonRow>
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
  title: { fontSize: fontSizeMap.md, fontWeight: 'bold' },
  field: { gap: space.sm, paddingHorizontal: space.lg, paddingBottom: space.md },
  label: { color: AppColor.Color6 },
  input: {
    height: 40,
    paddingHorizontal: space.md,
    borderWidth: 1,
    borderColor: AppColor.LightGrey,
    borderRadius: radius.md,
  },
  buttons: { flexDirection: 'row', gap: space.sm, padding: space.lg, paddingTop: 0 },
  focused: { borderColor: AppColor.MianColor },
});
