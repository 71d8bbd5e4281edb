import { StyleSheet, View } from 'react-native';
import { flows, type ScanPageKey } from './flows';
import { QrCode } from './QrCode';
import { useScan } from './useScan';

/** The scanner with what a code leads to. */
export const scanPageOf = (key: ScanPageKey) =>
  function ScanPage() {
    const { scan, dialog } = useScan(flows[key]);
    return (
      <View style={styles.page}>
        <QrCode topTitle={flows[key].title} barCodeCallback={scan} />
        {dialog}
      </View>
    );
  };

const styles = StyleSheet.create({ page: { flex: 1 } });
