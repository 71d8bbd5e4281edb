import { Platform, StyleSheet, View } from 'react-native';
import { Video } from '@/platform/Video';
import { $ShowToast } from '@/services/events';
import { Overlay } from '../ui/Overlay';
import { AppColor } from '../ui/theme';
import { ImageHeader } from './ImageHeader';

interface VideoPlayerProps {
  uri: string;
  onClose: () => void;
}

/** Plays a video over the whole screen, with controls. It is open as long as it is drawn. */
export function VideoPlayer({ uri, onClose }: VideoPlayerProps) {
  const fail = () => {
    onClose();
    $ShowToast({ type: 'error', text: '打开失败' });
  };
  // iOS brings its own full-screen player, with its own way out. It opens with the first picture, which a sound hasn't.
  const ownPlayer = Platform.OS === 'ios' && !/\.(mp3|wav|m4a|aac)$/i.test(uri);
  const inline = Platform.OS === 'ios' && !ownPlayer;
  const video = <Video uri={uri} inline={inline} onClose={onClose} onError={fail} />;
  if (ownPlayer) return video;
  return (
    // A file that can't be played closes it at once, and an iPhone doesn't close what still fades in.
    <Overlay
      animationType={Platform.OS === 'ios' ? 'none' : 'fade'}
      supportedOrientations={['portrait', 'landscape']}
      onClose={onClose}
    >
      <View style={styles.dark}>
        {video}
        <ImageHeader title="" length={0} onRequestClose={onClose} />
      </View>
    </Overlay>
  );
}

const styles = StyleSheet.create({ dark: { flex: 1, backgroundColor: AppColor.ColorB } });
