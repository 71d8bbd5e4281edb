import { useMemo, useState } from 'react';

export interface OpenState {
  isOpen: boolean;
  onOpen: () => void;
  onClose: () => void;
  onToggle: () => void;
}

/** Whether a sheet is open, and what opens and closes it. */
export function useOpen(first = false): OpenState {
  const [isOpen, setIsOpen] = useState(first);
  return useMemo(
    () => ({
      isOpen,
      onOpen: () => setIsOpen(true),
      onClose: () => setIsOpen(false),
      onToggle: () => setIsOpen((now) => !now),
    }),
    [isOpen],
  );
}
