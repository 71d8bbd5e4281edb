import { useState } from 'react';
import { ActivityIndicator, StyleSheet, Text, View } from 'react-native';
import {
  GestureViewer,
  useGestureViewerState,
  type GestureViewerRenderItemInfo,
} from 'react-native-gesture-image-viewer';
import { Picture } from './Picture';
import type { PicturePagerProps } from './PicturePager.types';

/** Shows pictures one at a time. Two fingers or a double tap enlarge one, a pull down closes. */
export function PicturePager({ pictures, first, onClose, header }: PicturePagerProps) {
  const [size, setSize] = useState<{ width: number; height: number }>();
  const { currentIndex, totalCount } = useGestureViewerState();
  return (
    <View style={styles.room} onLayout={({ nativeEvent: { layout } }) => setSize(layout)}>
      {size && (
        <GestureViewer
          width={size.width}
          height={size.height}
          data={pictures as string[]}
          initialIndex={first}
          renderItem={page}
          maxZoomScale={4}
          pageSpacing={16}
          panInertia
          onDismiss={onClose}
        />
      )}
      {header(totalCount ? currentIndex : first)}
    </View>
  );
}

const page = (uri: string, _: number, { setItemDimensions }: GestureViewerRenderItemInfo) => (
  <Page key={uri} uri={uri} setItemDimensions={setItemDimensions} />
);

type PageProps = { uri: string } & Pick<GestureViewerRenderItemInfo, 'setItemDimensions'>;

function Page({ uri, setItemDimensions }: PageProps) {
  const [state, setState] = useState<'loading' | 'loaded' | 'failed'>('loading');
  return (
    <View style={styles.page}>
      <Picture
        source={uri}
        contentFit="contain"
        onLoad={(size) => {
          setItemDimensions(size);
          setState('loaded');
        }}
        onError={() => setState('failed')}
        style={StyleSheet.absoluteFill}
      />
      {state === 'loading' && <ActivityIndicator color="#fff" />}
      {state === 'failed' && (
        <Text allowFontScaling={false} style={styles.failed}>
          加载失败
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  room: { flex: 1 },
  page: { alignItems: 'center', justifyContent: 'center', width: '100%', height: '100%' },
  failed: { fontSize: 14, color: '#fff' },
});
