import { CameraView, scanFromURLAsync, type BarcodeType } from 'expo-camera';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View, type GestureResponderEvent } from 'react-native';
import { prepareReader } from './codeReader';

const formats: BarcodeType[] = ['qr', 'codabar', 'code128', 'code39', 'code93', 'ean13', 'pdf417'];
const settings = { barcodeTypes: formats };

interface CodeCameraProps {
  torch: boolean;
  /** Called for the first code of every frame. */
  onCode: (text: string) => void;
  /** There is no camera, or the user doesn't let the app have it. */
  onFailure: () => void;
}

/** The back camera over the whole parent, which reads the codes in front of it. Two fingers zoom. */
export function CodeCamera({ torch, onCode, onFailure }: CodeCameraProps) {
  // A browser keeps the first function that it was given.
  const latest = useRef(onCode);
  useEffect(() => {
    latest.current = onCode;
  });
  const [scanned] = useState(
    () =>
      ({ data }: { data: string }) =>
        latest.current(data),
  );
  useEffect(prepareReader, []);
  const { zoom, onTouchMove } = usePinch();
  return (
    <View onTouchMove={onTouchMove} style={StyleSheet.absoluteFill}>
      <CameraView
        facing="back"
        enableTorch={torch}
        zoom={zoom}
        barcodeScannerSettings={settings}
        onBarcodeScanned={scanned}
        onMountError={onFailure}
        style={StyleSheet.absoluteFill}
      />
    </View>
  );
}

/** From 0 to 1, as the camera takes it. */
function usePinch() {
  const [zoom, setZoom] = useState(0);
  const start = useRef<{ apart: number; zoom: number }>(undefined);
  const onTouchMove = ({ nativeEvent: { touches } }: GestureResponderEvent) => {
    if (touches.length !== 2) {
      start.current = undefined;
      return;
    }
    const [one, other] = touches;
    const apart = Math.hypot(one.pageX - other.pageX, one.pageY - other.pageY);
    start.current ??= { apart, zoom };
    const wanted = start.current.zoom + (apart / start.current.apart - 1) / 4;
    setZoom(Math.min(1, Math.max(0, wanted)));
  };
  return { zoom, onTouchMove };
}

/** The first code in a picture. */
export async function readPicture(uri: string): Promise<string | undefined> {
  prepareReader();
  const [first] = await scanFromURLAsync(uri, ['ean13', 'qr']);
  return first?.data;
}
