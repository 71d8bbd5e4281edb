/*
 * Names the chosen people in a dialog and lets the user cancel or send. It keeps no state and
 * doesn't close itself: it only calls back, and the caller has to take it away.
 */
import { StyleSheet, View } from 'react-native';
import { Dialog } from '@/components/ui/Dialog';
import { DialogCard } from '@/components/ui/DialogCard';
import { Text } from '@/components/ui/Text';
import { space } from '@/components/ui/theme';
import type { ImContact } from '@/services/channel';
import { Avatar } from './ContactRow';

interface SendCardProps {
  people: ImContact[];
  onCancel: () => void;
  onSend: () => void;
}

/** Shows who has been chosen before anything is sent. */
export function SendCard({ people, onCancel, onSend }: SendCardProps) {
  // Closing the dialog counts as cancelling. The names share one line that is cut when too long,
  // while the button still tells the full number, as in 发送（2） for two people.
  return (
    <Dialog onClose={onCancel}>
      <DialogCard
        title="已选择"
        buttons={[
          { title: '取消', onPress: onCancel },
          { title: `发送（${people.length}）`, onPress: onSend },
        ]}
      >
        <View style={styles.people}>
          <Avatar />
          <Text kind="title" numberOfLines={1} style={styles.names}>
            {people.map(({ Name }) => Name).join('、')}
          </Text>
        </View>
      </DialogCard>
    </Dialog>
  );
}

const styles = StyleSheet.create({
  people: { flexDirection: 'row', alignItems: 'center', gap: space.md },
  names: { flex: 1 },
});
