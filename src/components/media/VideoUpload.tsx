import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Btn } from '../ui/Btn';
import { Icon } from '../ui/Icon';
import { Text } from '../ui/Text';
import { AppColor, radius, space } from '../ui/theme';
import { DeleteCross } from './DeleteCross';
import { videos, without, type PickedVideo } from './picked';
import { PickedHeading } from './PickedHeading';
import { useAdd } from './useAdd';
import { VideoPlayer } from './VideoPlayer';

interface VideoUploadProps {
  video: readonly PickedVideo[];
  setVideo: (video: PickedVideo[]) => void;
}

/** A list of videos that the user picks. */
export function VideoUpload({ video, setVideo }: VideoUploadProps) {
  const [played, setPlayed] = useState<string>();
  const add = useAdd(video, setVideo, videos);
  return (
    <View style={styles.list}>
      <PickedHeading {...videos} count={video.length} />
      {video.length < videos.limit && <Btn title={videos.button} onPress={add} btnStyle={styles.button} />}
      {video.map(({ uri, fileName }, index) => (
        <View key={uri} style={styles.row}>
          <Pressable
            accessibilityRole="button"
            onPress={() => setPlayed(uri)}
            style={({ pressed }) => [styles.name, pressed && styles.pressed]}
          >
            <Icon name="ion/play-circle-outline" color={AppColor.MianColor} />
            <Text numberOfLines={1} ellipsizeMode="middle" style={styles.text}>
              {fileName}
            </Text>
          </Pressable>
          <DeleteCross name={fileName} onPress={() => setVideo(without(video, index))} />
        </View>
      ))}
      {played !== undefined && <VideoPlayer uri={played} onClose={() => setPlayed(undefined)} />}
    </View>
  );
}

const styles = StyleSheet.create({
  list: { gap: 10 },
  button: { width: 80, height: 40, marginTop: 0, padding: 0 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 40,
    paddingRight: 10,
    borderWidth: 1,
    borderColor: AppColor.LightGrey,
    borderRadius: radius.md,
  },
  name: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.sm,
    height: '100%',
    paddingLeft: 10,
  },
  text: { flex: 1 },
  pressed: { opacity: 0.6 },
});
