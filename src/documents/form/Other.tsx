import { FormTemplate, type FormChange } from '@/components/form/FormTemplate';
import type { FormRecord } from '@/components/form/parts';
import { BottomDSL } from '@/components/form/formState';
import { openPage } from '@/services/navigation';

interface OtherProps {
  OtherState: FormRecord;
  /** Takes what has changed. */
  saveState: (edit: FormRecord) => void;
}

const countOf = (list: unknown) => (Array.isArray(list) ? list.length : 0);

/** What "附件" says about the files that have been chosen. */
export function summaryOf({ Image, Video, File }: FormRecord): string {
  const [images, videos, files] = [Image, Video, File].map(countOf);
  return images + videos + files ? `总共${images}个图片，${videos}个视频，${files}个文件` : '';
}

/** The addresses, attachments and remark of a new document. */
export function Other({ OtherState, saveState }: OtherProps) {
  const address = (key: string) => () =>
    openPage('NewAddressList', { selectAddress: (text: string) => saveState({ [key]: text }) });
  return (
    <FormTemplate
      fields={BottomDSL}
      record={{ ...OtherState, file: summaryOf(OtherState) }}
      onChange={({ key, value }: FormChange) => saveState({ [key]: value })}
      jumps={{
        ShipTo_Address: address('ShipTo_Address'),
        BillTo_Address: address('BillTo_Address'),
        file: () =>
          openPage('FilePage', {
            otherForm: OtherState as never,
            setOtherForm: (form) => saveState({ ...form }),
          }),
      }}
    />
  );
}
