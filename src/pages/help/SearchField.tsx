import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SearchBox } from '@/components/ui/SearchBox';
import { AppColor, edge, space } from '@/components/ui/theme';

interface SearchFieldProps {
  initial?: string;
  maxLength: number;
  onSubmit: (text: string) => void;
}

/** The white search field on the blue of the help pages. */
export function SearchField({ initial = '', maxLength, onSubmit }: SearchFieldProps) {
  const [text, setText] = useState(initial);
  return (
    <View style={styles.band}>
      <SearchBox
        value={text}
        maxLength={maxLength}
        placeholder="搜索相关问题"
        onChangeText={setText}
        onSubmitEditing={() => onSubmit(text)}
        style={styles.field}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  band: { paddingHorizontal: edge.card, paddingVertical: space.md, backgroundColor: AppColor.MianColor },
  field: { backgroundColor: AppColor.ColorW },
});
