import { Pressable, StyleSheet } from 'react-native';
import { ConfirmSheet } from '@/components/ui/pickers/ConfirmSheet';
import { Text } from '@/components/ui/Text';
import { finger, space } from '@/components/ui/theme';
import { Tick } from '@/components/ui/Tick';
import { showAlert } from '@/platform/alert';
import { weekdays } from './office';

interface WorkDaysProps {
  days: string[];
  onClose: () => void;
  onChoose: (days: string[]) => void;
}

/** Lets the days be ticked on which the company works. */
export const WorkDays = ({ days, onClose, onChoose }: WorkDaysProps) => (
  <ConfirmSheet
    title="选择工作日"
    height={weekdays.length * finger + 90}
    initial={days}
    onClose={onClose}
    onConfirm={(chosen) => {
      if (!chosen.length) return showAlert('警告', '请选择工作日');
      onChoose(chosen);
      onClose();
    }}
  >
    {(chosen, choose) =>
      weekdays.map((day) => {
        const ticked = chosen.includes(day);
        return (
          <Pressable
            key={day}
            role="checkbox"
            aria-checked={ticked}
            onPress={() =>
              choose(weekdays.filter((other) => (other === day ? !ticked : chosen.includes(other))))
            }
            style={styles.day}
          >
            <Tick on={ticked} />
            <Text kind="title">{day}</Text>
          </Pressable>
        );
      })
    }
  </ConfirmSheet>
);

const styles = StyleSheet.create({
  day: { flexDirection: 'row', alignItems: 'center', gap: space.md, height: finger },
});
