import { useHeaderRight } from '../pageHeader';
import { useOpen } from '../useOpen';
import { ActionSheet } from './ActionSheet';
import { IconButton } from './Press';

export type Action = readonly [name: string, act: () => unknown];

interface ActionMenuProps {
  title: string;
  actions: readonly Action[];
  onClose: () => void;
}

/** Offers what can be done with something. */
export const ActionMenu = ({ title, actions, onClose }: ActionMenuProps) => (
  <ActionSheet
    title={title}
    options={actions.map(([name]) => name)}
    onChoose={(place) => void actions[place][1]()}
    onClose={onClose}
  />
);

/** Puts a menu into the page's header, once there is anything to do. Gives its sheet, while that is open. */
export function useMenu(title: string, actions: readonly Action[], color?: string) {
  const { isOpen, onOpen, onClose } = useOpen();
  const isThere = actions.length > 0;
  useHeaderRight(
    () =>
      isThere && <IconButton icon="ion/ellipsis-horizontal" label="更多" color={color} onPress={onOpen} />,
    [isThere, color, onOpen],
  );
  return isOpen && <ActionMenu {...{ title, actions, onClose }} />;
}
