import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { uploadPictures } from '@/components/media/upload';
import { useRecord } from '@/components/record/useRecord';
import { once } from '@/components/useLoader';
import { Text } from '@/components/ui/Text';
import { space } from '@/components/ui/theme';
import { loadDocument } from '@/documents/catalogue';
import { approvalOf } from '@/services/approvalTypes';
import type { BillPage } from '@/services/billPages';
import { partsOf } from './flows';
import { PillButton } from './PillButton';
import { QrCode } from './QrCode';
import { useScan } from './useScan';

interface Scanned {
  BillPage: BillPage;
  BillID: string;
}

/** Sends photos to a document whose code is scanned first. */
export default function PhotosOfBill() {
  const [bill, setBill] = useState<Scanned>();
  if (!bill) return <Scan onBill={setBill} />;
  return <Photos {...bill} />;
}

function Photos(bill: Scanned) {
  const { content: name = '' } = useRecord(bill.BillPage, nameOf, once);
  return (
    <View>
      <PillButton
        icon="ion/camera-outline"
        title="上传拍照"
        // The code doesn't tell the document's number.
        onPress={() => uploadPictures({ ...bill, PENO: '' })}
      />
      <Text kind="label" style={styles.name}>
        {`${name} ${bill.BillID}`.trim()}
      </Text>
    </View>
  );
}

/** The code of a type may not load, and some have none: photos can be sent all the same. */
async function nameOf(BillPage: BillPage): Promise<string> {
  try {
    return (await loadDocument(BillPage)).list.name;
  } catch {
    return approvalOf(BillPage)?.name ?? '';
  }
}

/** As "XSBeiHuo;12": documents of some types have no page here, but take photos all the same. Goods don't. */
const isPaper = (code: ReturnType<typeof partsOf>): code is Scanned =>
  /^[A-Za-z_]+$/.test(code.BillPage) && code.BillPage !== 'Stock' && /^\d+$/.test(code.BillID);

function Scan({ onBill }: { onBill: (bill: Scanned) => void }) {
  const { scan, dialog } = useScan({
    title: '拍照上传',
    done(code) {
      const scanned = partsOf(code);
      if (!isPaper(scanned)) return { say: `扫码失败，${code}` };
      onBill(scanned);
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
