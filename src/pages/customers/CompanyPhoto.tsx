import { StyleSheet, View } from 'react-native';
import { takeOne } from '@/components/media/upload';
import { Btn } from '@/components/ui/Btn';
import { edge } from '@/components/ui/theme';

const kept = () => undefined;

/** Takes a picture of a company's papers, which the phone's album keeps. */
export default function CompanyPhoto() {
  return (
    <View style={styles.page}>
      <Btn acts title="拍照" onPress={() => void takeOne('images', kept)} />
    </View>
  );
}

const styles = StyleSheet.create({ page: { padding: edge.text } });
