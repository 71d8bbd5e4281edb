/*
 * Shows one help article as HTML, with a player below it if the article has a video. The key in
 * the page's parameters goes to useRecord together with helpTemplate, and the content that comes
 * back gives both the HTML and the address of the video. Links in the article are handed to
 * openLink.
 */
import { useState } from 'react';
import { Pressable, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useRecord } from '@/components/record/useRecord';
import { Icon } from '@/components/ui/Icon';
import { AppColor, radius, space } from '@/components/ui/theme';
import { once } from '@/components/useLoader';
import { Html } from '@/platform/Html';
import { Video } from '@/platform/Video';
import { $ShowToast } from '@/services/events';
import { openLink } from '@/services/links';
import { usePageParams } from '@/services/navigation';
import { articleStyle } from './articleStyle';
import { fallbackPage } from './fallbackPage';
import { helpServer, helpTemplate, type HelpTemplate } from './template';

export interface HelpParams {
  key: string;
  name?: string;
}

/**
 * Stands in for as long as useRecord has no content, so the page has something to show and no
 * video box.
 */
const fallback: HelpTemplate = { html: fallbackPage, VideoUri: '' };

/** An article of the help centre, with its video below it. */
export default function HelpDetails() {
  const { key = '' } = usePageParams<HelpParams>();

  // Html gets the window's width less the padding of space.lg on both sides; change it along with
  // styles.content.
  const { width } = useWindowDimensions();
  const { content = fallback } = useRecord(key, helpTemplate, once);
  const { html, VideoUri } = content;

  return (
    <ScrollView style={styles.page} contentContainerStyle={styles.content}>
      <Html
        html={html}
        baseUrl={helpServer}
        frames
        width={width - 2 * space.lg}
        onLink={openLink}
        {...articleStyle(html)}
      />
      {VideoUri !== '' && <VideoBox key={VideoUri} uri={VideoUri} />}
    </ScrollView>
  );
}

/**
 * The caller keys this box by its address, so another video starts with a fresh box instead of
 * inheriting the playing state.
 */
function VideoBox({ uri }: { uri: string }) {
  // Video is mounted after the press, not before, so the player isn't created for readers who
  // don't ask for it.
  const [playing, setPlaying] = useState(false);
  // Going back to the button takes the failed player away, and another press mounts a new one.
  const fail = () => {
    setPlaying(false);
    $ShowToast({ type: 'error', text: '打开失败' });
  };
  return (
    <View style={[styles.video, playing && styles.playing]}>
      {playing ? (
        <Video inline uri={uri} onError={fail} />
      ) : (
        <Pressable accessibilityRole="button" accessibilityLabel="播放视频" onPress={() => setPlaying(true)}>
          <Icon name="ion/play-circle-outline" size={72} color={AppColor.ColorW} />
        </Pressable>
      )}
    </View>
  );
}

/**
 * The playing style comes second in the array, so its stretch replaces the centring that suits the
 * button and lets the player fill the box's width.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: AppColor.ColorW },
  content: { padding: space.lg, paddingBottom: space.xl },
  video: {
    height: 300,
    alignItems: 'center',
    justifyContent: 'center',
    marginTop: space.lg,
    borderRadius: radius.lg,
    overflow: 'hidden',
    backgroundColor: AppColor.ColorB,
  },
  playing: { alignItems: 'stretch', backgroundColor: AppColor.TP },
});
