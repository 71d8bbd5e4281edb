import { FormTemplate, type FormChange } from '@/components/form/FormTemplate';
import { BottomDSL, type Extras } from './newRecord';
import { openPage } from '@/services/navigation';

interface OtherProps {
  OtherState: Extras;
  /** Takes what has changed. */
  saveState: (edit: Partial<Extras>) => void;
}

/** What "附件" says about the files that have been chosen. */
function summaryOf({ Image, Video, File }: Extras): string {
  if (!(Image.length + Video.length + File.length)) return '';
  return `总共${Image.length}个图片，${Video.length}个视频，${File.length}个文件`;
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
            otherForm: OtherState,
            // They may arrive late, and what has been entered since stays.
            setOtherForm: ({ Image, Video, File }) => saveState({ Image, Video, File }),
          }),
      }}
    />
  );
}
