import { useNavigation } from '@react-navigation/native';
import { memo } from 'react';
import { IconButton } from './Press';

/** Leads out of a page, at the left of its header. */
export const BackButton = memo(function BackButton({ color }: { color?: string }) {
  const navigation = useNavigation();
  return (
    <IconButton
      icon="ion/chevron-back"
      label="返回"
      size={26}
      color={color}
      // A second tap may come while the page is closing.
      onPress={() => navigation.isFocused() && navigation.goBack()}
    />
  );
});
