import { useEventListener } from 'expo';
import { useVideoPlayer, VideoView } from 'expo-video';
import { useRef } from 'react';
import { Platform, StyleSheet } from 'react-native';

export interface VideoProps {
  uri: string;
  /** Play it where it is drawn, and once, also where the system has a full-screen player. */
  inline?: boolean;
  /** The system's own player was closed. */
  onClose?: () => void;
  onError: () => void;
}

/** Plays a video: on iOS in the system's own full-screen player, on Android where it is drawn. */
export function Video({ uri, inline = false, onClose, onError }: VideoProps) {
  const ownPlayer = Platform.OS === 'ios' && !inline;
  const view = useRef<VideoView>(null);
  const player = useVideoPlayer(uri, (created) => {
    created.loop = !inline;
    created.play();
  });
  useEventListener(player, 'statusChange', ({ status }) => {
    if (status === 'error') onError();
  });
  return (
    <VideoView
      ref={view}
      player={player}
      contentFit="contain"
      nativeControls
      onFirstFrameRender={() => {
        if (ownPlayer) view.current?.enterFullscreen();
      }}
      onFullscreenExit={() => {
        if (ownPlayer) onClose?.();
      }}
      style={ownPlayer ? styles.source : styles.screen}
    />
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  // The player grows out of this point.
  source: { position: 'absolute', width: 1, height: 1 },
});
