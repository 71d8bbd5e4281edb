import { StyleSheet, View } from 'react-native';
import { flows, type ScanPageKey } from './flows';
import { QrCode } from './QrCode';
import { useScan } from './useScan';

/** The scanner with what a code leads to. */
export const scanPageOf = (key: ScanPageKey) =>
  function ScanPage() {
    const { title } = flows[key];
    const { scan, pause, objection, dialog } = useScan(flows[key]);
    return (
      <View style={styles.page}>
        <QrCode topTitle={title} barCodeCallback={scan} objection={objection} pause={pause} />
        {dialog}
      </View>
    );
  };

const styles = StyleSheet.create({ page: { flex: 1 } });
