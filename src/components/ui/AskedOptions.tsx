import { useEffect, useState, type ReactNode } from 'react';
import { $ShowToast } from '@/services/events';
import type { Option, OptionSource } from '@/services/options';
import { useNewest } from '../useNewest';

interface AskedOptionsProps {
  ask: OptionSource;
  onClose: () => void;
  /** Draws the sheet; without options as long as they are on their way. More may follow the first ones. */
  children: (options?: Option[], areAll?: boolean) => ReactNode;
}

/** A sheet whose options come from the server. It opens with the tap and fills: nobody taps twice, nor gets it later. */
export function AskedOptions({ ask, onClose, children }: AskedOptionsProps) {
  const [options, setOptions] = useState<Option[]>();
  const [areAll, setAreAll] = useState(false);
  const newest = useNewest();
  useEffect(() => {
    const closeWith = (type: 'info' | 'error', text: string) => {
      onClose();
      $ShowToast({ type, text });
    };
    let isOpen = true;
    const show = (soFar: Option[]) => {
      if (isOpen) setOptions(soFar);
      return isOpen;
    };
    void newest(
      () => ask(show),
      (found) => {
        if (!found.length) return closeWith('info', '暂无可选项');
        setOptions(found);
        setAreAll(true);
      },
      () => closeWith('error', '选项加载失败，请重试'),
    );
    return () => {
      isOpen = false;
    };
    // The sheet asks when it opens.
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, []);
  return children(options, areAll);
}
