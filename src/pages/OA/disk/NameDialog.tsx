import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Dialog } from '@/components/ui/Dialog';
import { DialogCard } from '@/components/ui/DialogCard';
import { TextInput } from '@/components/ui/Text';
import { useConfirm } from '@/components/ui/useConfirm';
import { AppColor, finger, radius, space } from '@/components/ui/theme';

interface NameDialogProps {
  title: string;
  /** What the name is now. */
  start?: string;
  answer: string;
  onClose: () => void;
  /** Ends with whether it has been taken: else the dialog keeps the name. */
  onAnswer: (name: string) => Promise<boolean>;
}

/** Asks for the name of a folder or a file. One of blanks is none. */
export function NameDialog({ title, start = '', answer, onClose, onAnswer }: NameDialogProps) {
  const [name, setName] = useState(start);
  const { confirm, resting } = useConfirm(onClose);
  return (
    <Dialog onClose={onClose}>
      <DialogCard
        title={title}
        buttons={[
          { title: '取消', onPress: onClose },
          { title: answer, onPress: () => void (name.trim() && confirm(() => onAnswer(name.trim()))) },
        ]}
        resting={resting}
      >
        <TextInput autoFocus value={name} placeholder={title} onChangeText={setName} style={styles.input} />
      </DialogCard>
    </Dialog>
  );
}

const styles = StyleSheet.create({
  input: {
    width: '100%',
    height: finger,
    paddingHorizontal: space.md,
    borderWidth: 1,
    borderColor: AppColor.borderColor,
    borderRadius: radius.md,
  },
});
