import { useEffect, useRef, useState } from 'react';
import { closeKeyboard } from '@/platform/keyboard';

/**
 * For a dialog that saves something. It rests while that is on its way, and only the dialog that has been answered closes by
 * it, not the one that has taken its place.
 */
export function useConfirm(close: () => void) {
  const isBusy = useRef(false);
  const isOpen = useRef(false);
  const [resting, setResting] = useState(false);
  useEffect(() => {
    isOpen.current = true;
    return () => {
      isOpen.current = false;
    };
  }, []);
  const confirm = async (save: () => Promise<unknown>): Promise<void> => {
    if (isBusy.current) return;
    isBusy.current = true;
    setResting(true);
    closeKeyboard();
    try {
      if ((await save()) && isOpen.current) close();
    } finally {
      isBusy.current = false;
      setResting(false);
    }
  };
  return { confirm, resting };
}
