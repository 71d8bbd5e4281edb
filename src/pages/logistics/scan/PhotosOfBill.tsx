import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { uploadPictures } from '@/components/media/upload';
import { Text } from '@/components/ui/Text';
import { space } from '@/components/ui/theme';
import { hasPage, loadDocument } from '@/documents/catalogue';
import type { BillPage } from '@/services/billPages';
import { partsOf } from './flows';
import { PillButton } from './PillButton';
import { QrCode } from './QrCode';
import { useScan } from './useScan';

interface Scanned {
  BillPage: BillPage;
  BillID: string;
  /** What the user has before him. */
  name: string;
}

/** Sends photos to a document whose code is scanned first. */
export default function PhotosOfBill() {
  const [bill, setBill] = useState<Scanned>();
  if (!bill) return <Scan onBill={setBill} />;
  const { name, ...target } = bill;
  return (
    <View>
      <PillButton
        icon="ion/camera-outline"
        title="上传拍照"
        // The code doesn't tell the document's number.
        onPress={() => uploadPictures({ ...target, PENO: '' })}
      />
      <Text kind="label" style={styles.name}>
        {name}
      </Text>
    </View>
  );
}

/** Some documents are of a type that has no name here, and its code may not load: photos can be sent all the same. */
async function nameOf(BillPage: BillPage): Promise<string> {
  try {
    return (await loadDocument(BillPage)).list.name;
  } catch {
    return '';
  }
}

function Scan({ onBill }: { onBill: (bill: Scanned) => void }) {
  const { scan, dialog } = useScan({
    title: '拍照上传',
    done(code) {
      const { BillPage, BillID } = partsOf(code);
      if (!hasPage(BillPage) || !BillID) return { say: `扫码失败，${code}` };
      void nameOf(BillPage).then((name) => onBill({ BillPage, BillID, name: `${name} ${BillID}`.trim() }));
      return {};
    },
  });
  return (
    <>
      <QrCode topTitle="拍照上传" barCodeCallback={scan} />
      {dialog}
    </>
  );
}

const styles = StyleSheet.create({ name: { marginTop: space.md, textAlign: 'center' } });
