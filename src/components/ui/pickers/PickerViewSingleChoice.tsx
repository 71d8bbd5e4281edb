import { Wheel } from '@/platform/pickers/Wheel';
import { ConfirmSheet } from './ConfirmSheet';

interface PickerViewSingleChoiceProps {
  title: string;
  options: readonly string[];
  /** On which the wheel starts. */
  chosen?: number;
  onChoose: (position: number) => void;
  onClose: () => void;
}

/** A sheet with a wheel of texts, of which the user confirms one. */
export const PickerViewSingleChoice = ({
  title,
  options,
  chosen = 0,
  onChoose,
  onClose,
}: PickerViewSingleChoiceProps) => (
  <ConfirmSheet
    title={title}
    initial={chosen}
    onClose={onClose}
    onConfirm={(position) => {
      onClose();
      onChoose(position);
    }}
  >
    {(position, turn) => (
      <Wheel
        label={title}
        options={options.map((label, value) => ({ label, value }))}
        value={position}
        onChange={turn}
      />
    )}
  </ConfirmSheet>
);
