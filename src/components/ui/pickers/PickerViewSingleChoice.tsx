import { Wheel } from '@/platform/pickers/Wheel';
import { ConfirmSheet } from './ConfirmSheet';

export interface SingleChoiceItem {
  key: string;
  /** What the wheel shows, and what a choice gives. */
  value: string;
  remark: string;
}

/** Without a `value` nothing was chosen. */
export interface SingleChoiceChange {
  visible: boolean;
  index?: number;
  value?: string;
}

interface PickerViewSingleChoiceProps {
  pickerTitle: string;
  list: readonly SingleChoiceItem[];
  /** The row on which the wheel starts. */
  pickerIndex: number;
  visible: boolean;
  setVisible: (visible: boolean) => void;
  onChange: (change: SingleChoiceChange) => void;
}

/** A sheet with a wheel of texts, of which the user confirms one. */
export function PickerViewSingleChoice({
  pickerTitle,
  list,
  pickerIndex,
  visible,
  setVisible,
  onChange,
}: PickerViewSingleChoiceProps) {
  if (!visible || !list.length) return null;
  const answer = (choice?: Omit<SingleChoiceChange, 'visible'>) => {
    setVisible(false);
    onChange({ visible: false, ...choice });
  };
  return (
    <ConfirmSheet
      title={pickerTitle}
      initial={list[pickerIndex] ? pickerIndex : 0}
      onClose={() => answer()}
      onConfirm={(index) => answer({ index, value: list[index].value })}
    >
      {(index, turn) => (
        <Wheel
          label={pickerTitle}
          options={list.map(({ value }, position) => ({ label: value, value: position }))}
          value={index}
          onChange={turn}
        />
      )}
    </ConfirmSheet>
  );
}
