import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useHeaderRight } from '@/components/pageHeader';
import { EmptyState } from '@/components/ui/EmptyState';
import { WordButton } from '@/components/ui/Press';
import { AppColor } from '@/components/ui/theme';
import { useOpen } from '@/components/useOpen';
import { useSteady } from '@/platform/useSteady';
import { SearchModelModal } from './SearchModelModal';

/**
 * Looks for a part number among the lines: a button in the page's header, and the dialog that it opens. The search goes on
 * while the user turns the documents over.
 */
export function useLineSearch(isOffered: boolean, showLines: () => void) {
  const [searchText, setSearchText] = useState('');
  /** Pasting adds a blank to a part number. */
  const text = searchText.trim();
  const { isOpen, onOpen, onClose } = useOpen();
  const open = useSteady(() => {
    showLines();
    onOpen();
  });
  useHeaderRight(
    () =>
      isOffered && (
        <WordButton title="搜索" icon="ion/search" tone={text === '' ? 'plain' : 'blue'} onPress={open} />
      ),
    [isOffered, text, open],
  );
  return {
    text,
    dialog: <SearchModelModal visible={isOpen} {...{ onClose, searchText, setSearchText }} />,
    /** In place of the lines, where none is found. */
    nothing: (
      <View style={styles.nothing}>
        <EmptyState
          text={`没有型号包含“${text}”的明细`}
          action="清空搜索"
          onPress={() => setSearchText('')}
        />
      </View>
    ),
  };
}

const styles = StyleSheet.create({ nothing: { backgroundColor: AppColor.ColorW } });
