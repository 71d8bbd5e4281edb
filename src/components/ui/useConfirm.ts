import { useEffect, useRef } from 'react';

/**
 * For a dialog that saves something. A second answer is none while the first is on its way, and only the dialog that has been
 * answered closes by that, not the one that has taken its place.
 */
export function useConfirm(close: () => void): (save: () => Promise<unknown>) => Promise<void> {
  const isBusy = useRef(false);
  const isOpen = useRef(false);
  useEffect(() => {
    isOpen.current = true;
    return () => {
      isOpen.current = false;
    };
  }, []);
  return async (save) => {
    if (isBusy.current) return;
    isBusy.current = true;
    try {
      if ((await save()) && isOpen.current) close();
    } finally {
      isBusy.current = false;
    }
  };
}
