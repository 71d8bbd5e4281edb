import { useState, type ReactNode } from 'react';
import { ActivityIndicator, Pressable, StyleSheet, Text, View } from 'react-native';
import {
  GestureViewer,
  useGestureViewerController,
  useGestureViewerState,
  type GestureViewerRenderItemInfo,
} from 'react-native-gesture-image-viewer';
import { fontFamily } from './font';
import { Picture } from './Picture';

export interface PicturePagerProps {
  /** Addresses. */
  pictures: readonly string[];
  /** Position at which it opens. */
  first: number;
  onClose: () => void;
  /** After a tap that doesn't enlarge. */
  onTap?: () => void;
  /** A finger, or the mouse's other button, has been held on the picture at this position. */
  onHold?: (position: number) => void;
  /** Drawn above the picture at this position; `goTo` shows another one. */
  header: (position: number, goTo: (position: number) => void) => ReactNode;
}

/** Shows pictures one at a time. Two fingers or a double tap enlarge one, a pull up closes. */
export function PicturePager({ pictures, first, onClose, onTap, onHold, header }: PicturePagerProps) {
  const [size, setSize] = useState<{ width: number; height: number }>();
  const { currentIndex, totalCount } = useGestureViewerState();
  const { goToIndex } = useGestureViewerController();
  return (
    <View style={styles.room} onLayout={({ nativeEvent: { layout } }) => setSize(layout)}>
      {size && (
        <GestureViewer
          width={size.width}
          height={size.height}
          data={pictures as string[]}
          initialIndex={first}
          renderItem={(uri, position, { isActive, setItemDimensions }) => (
            <Page
              key={uri}
              {...{ uri, isActive, setItemDimensions }}
              onHold={onHold && (() => onHold(position))}
            />
          )}
          maxZoomScale={3}
          pageSpacing={16}
          panInertia
          dismiss={{ direction: 'up' }}
          onDismiss={onClose}
          onSingleTap={onTap}
        />
      )}
      {header(totalCount ? currentIndex : first, goToIndex)}
    </View>
  );
}

interface PageProps extends GestureViewerRenderItemInfo {
  uri: string;
  onHold?: () => void;
}

function Page({ uri, isActive, setItemDimensions, onHold }: PageProps) {
  const [state, setState] = useState<'loading' | 'loaded' | 'failed'>('loading');
  return (
    <Pressable disabled={!onHold} onLongPress={onHold} style={styles.page}>
      <View collapsable={false} style={isActive ? styles.sharp : StyleSheet.absoluteFill}>
        <Picture
          source={uri}
          contentFit="contain"
          onLoad={(size) => {
            setItemDimensions(size);
            setState('loaded');
          }}
          // It is read anew when it comes to the front: then it still shows.
          onError={() => setState((now) => (now === 'loaded' ? now : 'failed'))}
          style={StyleSheet.absoluteFill}
        />
      </View>
      {state === 'loading' && <ActivityIndicator color="#fff" />}
      {state === 'failed' && (
        <Text allowFontScaling={false} style={styles.failed}>
          加载失败
        </Text>
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  room: { flex: 1 },
  page: { alignItems: 'center', justifyContent: 'center', width: '100%', height: '100%' },
  /**
   * The picture in front can be enlarged, so it is decoded for twice the size, which takes four times the memory. A scale of
   * its own would count on an iPhone (expo-image 58.0.19): it stands around the picture.
   */
  sharp: { position: 'absolute', inset: '-50%', transform: [{ scale: 0.5 }] },
  failed: { fontFamily, fontSize: 14, color: '#fff' },
});
