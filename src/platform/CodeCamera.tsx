import { CameraView, type BarcodeType } from 'expo-camera';
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { prepareReader } from './codeReader';
import { useSteady } from './useSteady';

const formats: BarcodeType[] = ['qr', 'codabar', 'code128', 'code39', 'code93', 'ean13', 'pdf417'];
const settings = { barcodeTypes: formats };

interface CodeCameraProps {
  torch: boolean;
  /** From 0 to 1. */
  zoom: number;
  /** The camera has started. */
  onReady?: () => void;
  /** Called for the first code of every frame. */
  onCode: (text: string) => void;
  /** There is no camera, or the user doesn't let the app have it. */
  onFailure: () => void;
}

/** The back camera over the whole parent, which reads the codes in front of it. */
export function CodeCamera({ torch, zoom, onReady, onCode, onFailure }: CodeCameraProps) {
  // In a browser, expo-camera 58.0.14 keeps the first function that it was given.
  const scanned = useSteady(({ data, type }: { data: string; type: string }) => {
    // Android's word for a code that it can't read.
    if (data === 'null') return;
    // iPhones leave out the first 0.
    onCode(type === 'ean13' && data.length === 12 ? `0${data}` : data);
  });
  useEffect(prepareReader, []);
  // An iPhone's camera takes another format as it starts (expo-camera 58.0.14): a zoom from before may be lost.
  const [hasStarted, setHasStarted] = useState(false);
  return (
    <CameraView
      facing="back"
      enableTorch={torch}
      zoom={hasStarted ? zoom : 0}
      barcodeScannerSettings={settings}
      onCameraReady={() => {
        setHasStarted(true);
        onReady?.();
      }}
      onBarcodeScanned={scanned}
      onMountError={onFailure}
      style={StyleSheet.absoluteFill}
    />
  );
}
