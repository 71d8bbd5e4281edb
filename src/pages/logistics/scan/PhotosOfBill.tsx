import { useState } from 'react';
import { uploadPictures } from '@/components/media/upload';
import type { BillPage } from '@/services/billPages';
import { partsOf } from './flows';
import { PillButton } from './PillButton';
import { QrCode } from './QrCode';
import { useScan } from './useScan';

/** Sends photos to a document whose code is scanned first. */
export default function PhotosOfBill() {
  const [bill, setBill] = useState<ReturnType<typeof partsOf>>();
  return bill ? (
    <PillButton
      icon="ion/camera-outline"
      title="上传拍照"
      // The code doesn't tell the document's number.
      onPress={() => uploadPictures({ ...bill, BillPage: bill.BillPage as BillPage, PENO: '' })}
    />
  ) : (
    <Scan onBill={setBill} />
  );
}

function Scan({ onBill }: { onBill: (bill: ReturnType<typeof partsOf>) => void }) {
  const { scan, dialog } = useScan({
    title: '拍照上传',
    done(code) {
      const bill = partsOf(code);
      if (!bill.BillPage || !bill.BillID) return { say: '扫码失败' };
      onBill(bill);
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
