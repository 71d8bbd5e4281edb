import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { ActivityIndicator, Platform, StyleSheet, View } from 'react-native';
import { Icon } from '@/components/ui/Icon';
import { IconButton, WordButton } from '@/components/ui/Press';
import { Text } from '@/components/ui/Text';
import { AppColor, radius, space } from '@/components/ui/theme';
import { CodeCamera } from '@/platform/CodeCamera';
import { usePictureReader } from '@/platform/codeReader';
import { pickMedia } from '@/platform/mediaPicker';
import { allows, askFor, needsEncryption, openSystemSettings, watchPermission } from '@/platform/permissions';
import { $ShowToast } from '@/services/events';
import { beginToLook } from './justTaken';
import { QrCodeMask } from './QrCodeMask';
import { usePinch } from './usePinch';
import type { Pause } from './useScan';

const explanation = Platform.select({
  android: { title: '相机权限申请', message: '需要申请相机权限，用于扫码服务' },
});

/** How long a label counts as seen after the camera has read it. */
const sight = 1000;

interface QrCodeProps {
  topTitle: string;
  barCodeCallback: (text: string) => void;
  /** Why a code that the camera sees isn't taken. */
  objection?: (text: string) => string | undefined;
  pause?: Pause;
}

/** The scanner: one code of the camera a visit, and any number of pictures from the album. */
export function QrCode({ topTitle, barCodeCallback, objection, pause }: QrCodeProps) {
  const [camera, setCamera] = useState<'asked' | 'on' | 'off'>('asked');
  const [torch, setTorch] = useState(false);
  const { zoom, fingers } = usePinch();
  const { readPicture, page } = usePictureReader();
  const taken = useRef(false);
  const here = useRef(true);
  const [objected, setObjected] = useState<string>();
  const outOfSight = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => {
    here.current = true;
    return () => {
      here.current = false;
      clearTimeout(outOfSight.current);
    };
  }, []);
  const [rests, setRests] = useState(false);
  const [isReading, setIsReading] = useState(false);
  /** A notice may open another page above this one. */
  const isInFront = useIsFocused();
  useEffect(() => {
    let here = true;
    askFor('camera', explanation).then((state) => {
      if (here) setCamera(state && allows(state) ? 'on' : 'off');
    });
    const end = watchPermission('camera', (state) => allows(state) && setCamera('on'));
    return () => {
      here = false;
      end();
    };
  }, []);

  const fromCamera = (text: string) => {
    if (taken.current) return;
    clearTimeout(outOfSight.current);
    const reason = objection?.(text);
    setObjected(reason);
    if (reason !== undefined) {
      outOfSight.current = setTimeout(setObjected, sight, undefined);
      return;
    }
    taken.current = true;
    setRests(true);
    barCodeCallback(text);
  };
  const startAnew = () => {
    taken.current = false;
    setTorch(false);
    setRests(false);
  };
  const fromAlbum = async () => {
    const { assets } = await pickMedia('images', 9);
    if (!assets?.length) return;
    setIsReading(true);
    const text = await readPicture(assets[0].uri).catch(() => null);
    if (!here.current) return;
    setIsReading(false);
    if (text) barCodeCallback(text);
    else $ShowToast({ type: 'error', text: text === null ? '识别失败，请重试' : '图片中没有识别到条码' });
  };

  const isBusy = Boolean(pause) || isReading;
  const looks = camera === 'on' && isInFront && !rests && !isBusy;
  return (
    // The mask above the camera would keep the fingers from it.
    <View {...fingers} style={styles.page}>
      {looks && (
        <CodeCamera
          torch={torch}
          zoom={zoom}
          onReady={beginToLook}
          onCode={fromCamera}
          onFailure={() => setCamera('off')}
        />
      )}
      {page}
      <QrCodeMask
        top={
          <View style={styles.title}>
            {camera !== 'off' && (
              <IconButton
                icon="ion/flash"
                label="闪光灯"
                aria-pressed={torch}
                size={18}
                color={torch ? AppColor.colorYellow : AppColor.ColorW}
                onPress={() => setTorch(!torch)}
                style={styles.torch}
              />
            )}
            <Text kind="pageTitle" tone="white">
              {topTitle}
            </Text>
          </View>
        }
        bottom={
          <>
            <Text kind="title" tone="white">
              {objected ?? '放入框内 自动扫描'}
            </Text>
            <WordButton
              title="从相册导入"
              icon="ion/image-outline"
              tone="white"
              onPress={fromAlbum}
              style={styles.album}
            />
          </>
        }
      >
        {isBusy && pause !== 'leaving' && (
          <View style={styles.notice}>
            <ActivityIndicator color={AppColor.ColorW} />
            <Text tone="white">{pause ? '正在提交...' : '正在识别...'}</Text>
          </View>
        )}
        {rests && !isBusy && (
          <View style={styles.notice}>
            <Text tone="white">扫码已停止</Text>
            <WordButton title="重新扫码" icon="ion/scan" tone="white" onPress={startAnew} />
          </View>
        )}
        {camera === 'off' && !isBusy && (
          <View style={styles.notice}>
            <Icon name="ion/camera-outline" size={28} color={AppColor.ColorW} />
            <Text tone="white">
              {needsEncryption() ? '请通过 https 打开网页，以使用相机' : '无法使用相机'}
            </Text>
            {!needsEncryption() && (
              <WordButton title="打开权限" tone="white" onPress={() => openSystemSettings()} />
            )}
          </View>
        )}
      </QrCodeMask>
    </View>
  );
}

const styles = StyleSheet.create({
  // Two fingers are for the camera: a browser would enlarge the page.
  page: { flex: 1, backgroundColor: AppColor.ColorB, ...{ touchAction: 'none' } },
  title: { flexDirection: 'row', alignItems: 'center', gap: space.sm },
  torch: { borderRadius: radius.pill, backgroundColor: AppColor.mask },
  album: { minWidth: 138, borderRadius: radius.sm, backgroundColor: '#555' },
  notice: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: space.sm },
});
