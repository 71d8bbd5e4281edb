import { useEffect, useState, type ReactNode } from 'react';
import { $ShowToast } from '@/services/events';
import type { Option, OptionSource } from '@/services/options';
import { useNewest } from '../useNewest';

interface AskedOptionsProps {
  ask: OptionSource;
  onClose: () => void;
  /** Draws the sheet; without options as long as they are on their way. */
  children: (options?: Option[]) => ReactNode;
}

/** A sheet whose options come from the server. It opens with the tap and fills: nobody taps twice, nor gets it later. */
export function AskedOptions({ ask, onClose, children }: AskedOptionsProps) {
  const [options, setOptions] = useState<Option[]>();
  const newest = useNewest();
  useEffect(() => {
    const closeWith = (type: 'info' | 'error', text: string) => {
      onClose();
      $ShowToast({ type, text });
    };
    void newest(
      ask,
      (found) => (found.length ? setOptions(found) : closeWith('info', '暂无可选项')),
      () => closeWith('error', '选项加载失败，请重试'),
    );
    // The sheet asks when it opens.
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, []);
  return children(options);
}
