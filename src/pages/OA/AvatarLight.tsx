import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/ui/Text';

/** A colleague, by the first sign of the name. */
export const AvatarLight = ({ UserName }: { UserName: string }) =>
  UserName !== '' && (
    <View aria-hidden style={styles.disc}>
      <Text kind="title" tone="white">
        {UserName[0]}
      </Text>
    </View>
  );

const styles = StyleSheet.create({
  disc: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 40,
    height: 40,
    borderRadius: 20,
    backgroundColor: '#5b9bff',
  },
});
