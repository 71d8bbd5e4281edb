import { useRoute } from '@react-navigation/native';
import { useState, type ReactNode } from 'react';

/** Gives its page to the view that the caller builds; that sets the header's buttons and leaves when it is done. */
export default function CustomTable() {
  const { component } = (useRoute().params ?? {}) as { component?: () => ReactNode };
  const [content] = useState(() => component?.());
  return content;
}
