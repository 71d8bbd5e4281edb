import { useHeaderRight } from '@/components/pageHeader';
import { ActionSheet } from '@/components/ui/ActionSheet';
import { IconButton } from '@/components/ui/Press';
import { ink } from '@/components/ui/theme';
import { useOpen } from '@/components/useOpen';

/** Puts a menu into the page's header. Gives its sheet, while that is open. */
export function useMenu(title: string, entries: readonly { text: string; act: () => void }[]) {
  const { isOpen, onOpen, onClose } = useOpen();
  useHeaderRight(
    () => <IconButton icon="ion/ellipsis-horizontal" label="更多" color={ink.white} onPress={onOpen} />,
    [onOpen],
  );
  return (
    isOpen && (
      <ActionSheet
        title={title}
        options={entries.map(({ text }) => text)}
        onChoose={(position) => entries[position].act()}
        onClose={onClose}
      />
    )
  );
}
