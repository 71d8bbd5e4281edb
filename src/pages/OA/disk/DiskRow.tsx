/*
 * Draws one entry of a disk listing as two press targets side by side: a wide one with icon, name
 * and note, and a button for further actions. The row keeps no state, and both presses go straight
 * to the caller's callbacks. The note joins the time and the formatted size, and an empty part
 * leaves no separator behind.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { lookOf } from '@/components/media/picked';
import { FileName } from '@/components/ui/FileName';
import { Icon } from '@/components/ui/Icon';
import { IconButton } from '@/components/ui/Press';
import { Text } from '@/components/ui/Text';
import { AppColor, space } from '@/components/ui/theme';
import { getfilesize } from '@/services/format';

interface DiskRowProps {
  name: string;
  isFolder?: boolean;
  time: string;
  /**
   * Undefined leaves the size out of the note; 0 still goes to getfilesize.
   */
  size?: number;
  onPress: () => void;
  onMore: () => void;
}

/** A folder or a file. */
export function DiskRow({ name, isFolder = false, time, size, onPress, onMore }: DiskRowProps) {
  // A folder named a.png keeps the folder icon, since lookOf sees only the names of files.
  const { icon, color } = isFolder ? { icon: 'ion/folder' as const, color: '#f5b946' } : lookOf(name);
  return (
    <View style={styles.row}>
      <Pressable
        accessibilityRole="button"
        onPress={onPress}
        style={({ pressed }) => [styles.entry, pressed && styles.pressed]}
      >
        <Icon name={icon} size={28} color={color} />
        <View style={styles.texts}>
          <FileName kind="title" name={name} />
          <Text kind="note">
            {[time, size !== undefined && getfilesize(size)].filter(Boolean).join(' · ')}
          </Text>
        </View>
      </Pressable>
      <IconButton
        icon="ion/ellipsis-horizontal"
        label={`更多：${name}`}
        color={AppColor.ColorGrey}
        onPress={onMore}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  entry: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: space.md, paddingVertical: space.md },
  pressed: { opacity: 0.6 },
  texts: { flex: 1, gap: 2 },
});
