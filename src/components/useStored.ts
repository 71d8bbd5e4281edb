import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { changeItem, readItem } from '@/services/storage';
import { useNewest } from './useNewest';

/**
 * Something that the phone keeps for the user. Another page may have changed it: it is read whenever this one comes to the
 * front, and what is changed is what is stored by then. `read` stays the same function.
 */
export function useStored<Value>(key: string, read: (stored: unknown) => Value) {
  const [value, setValue] = useState(() => read(null));
  const newest = useNewest();
  useFocusEffect(
    useCallback(
      () =>
        void newest(
          () => readItem(key),
          (stored) => setValue(read(stored)),
        ),
      [newest, key, read],
    ),
  );
  const change = (edit: (now: Value) => Value) => {
    const apply = (stored: unknown) => {
      const next = edit(read(stored));
      setValue(next);
      return next;
    };
    changeItem(key, apply).catch(() => undefined);
  };
  return [value, change] as const;
}
