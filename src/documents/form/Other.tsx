import { useState } from 'react';
import { FormTemplate, type FormChange } from '@/components/form/FormTemplate';
import type { FormRecord } from '@/components/form/parts';
import { BottomDSL } from '@/components/form/formState';
import { openPage } from '@/services/navigation';

interface OtherProps {
  OtherState: FormRecord;
  saveState: (state: { otherState: FormRecord }) => void;
}

const countOf = (list: unknown) => (Array.isArray(list) ? list.length : 0);

/** What "附件" says about the files that have been chosen. */
export function summaryOf({ Image, Video, File }: FormRecord): string {
  const [images, videos, files] = [Image, Video, File].map(countOf);
  return images + videos + files ? `总共${images}个图片，${videos}个视频，${files}个文件` : '';
}

/** The addresses, attachments and remark of a new document. */
export function Other({ OtherState, saveState }: OtherProps) {
  const [record, setRecord] = useState({ ...OtherState });
  const change = (edit: FormRecord) => {
    saveState({ otherState: edit });
    setRecord((now) => ({ ...now, ...edit }));
  };
  const address = (key: string) => () =>
    openPage('NewAddressList', { selectAddress: (text: string) => change({ [key]: text }) });
  return (
    <FormTemplate
      fields={BottomDSL}
      record={record}
      onChange={({ key, value }: FormChange) => change({ [key]: value })}
      jumps={{
        ShipTo_Address: address('ShipTo_Address'),
        BillTo_Address: address('BillTo_Address'),
        file: () =>
          openPage('FilePage', {
            otherForm: record as never,
            setOtherForm: (form) => change({ ...form, file: summaryOf({ ...form }) }),
          }),
      }}
    />
  );
}
