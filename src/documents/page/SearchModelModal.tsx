import { StyleSheet } from 'react-native';
import { Dialog } from '@/components/ui/Dialog';
import { DialogCard } from '@/components/ui/DialogCard';
import { TextInput } from '@/components/ui/Text';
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
  const search = () => {
    onSearch?.(searchText.trim());
    onClose();
  };
  return (
    <Dialog visible={visible} onClose={onClose} shade={AppColor.TP}>
      <DialogCard
        title="搜索型号"
        buttons={[
          { title: '取消', onPress: onClose },
          { title: '搜索', onPress: search },
        ]}
      >
        <TextInput
          autoFocus
          value={searchText}
          placeholder="请输入型号"
          returnKeyType="search"
          onChangeText={setSearchText}
          onSubmitEditing={search}
          style={styles.input}
        />
      </DialogCard>
    </Dialog>
  );
}

const styles = StyleSheet.create({
  input: {
    height: finger,
    paddingHorizontal: space.md,
    borderRadius: radius.md,
    backgroundColor: AppColor.MainGrey,
  },
});
