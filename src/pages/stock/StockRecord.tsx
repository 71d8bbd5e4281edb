/*
 * Shows one stock row in two blocks, product and stock, and lets the user change four of its
 * fields, upload pictures and rearrange the blocks. The row comes from useRecord; the action sheet
 * starts an edit by setting edit, which mounts EditDialog, and the dialog's text goes back through
 * save. A successful save writes the field to the server first and then patches the loaded row, so
 * the page shows the new value.
 */
import { useMemo, useState } from 'react';
import { StyleSheet } from 'react-native';
import { BillForm } from '@/components/form/BillForm';
import { CustomForm } from '@/components/layout/CustomForm';
import type { DslField } from '@/components/layout/layout';
import { uploadPictures } from '@/components/media/upload';
import { BillActionSheet, type SheetAction } from '@/components/record/BillActionSheet';
import { BillHeaderHouQin } from '@/components/record/BillHeader';
import { RecordPage } from '@/components/record/RecordPage';
import { useRecord } from '@/components/record/useRecord';
import { Dialog } from '@/components/ui/Dialog';
import { DialogCard } from '@/components/ui/DialogCard';
import { TextInput } from '@/components/ui/Text';
import { AppColor, finger, radius, space } from '@/components/ui/theme';
import { useConfirm } from '@/components/ui/useConfirm';
import { useOpen } from '@/components/useOpen';
import { onceClosed } from '@/platform/painted';
import { askRecord, write } from '@/services/ask';
import type { BillParams } from '@/services/billPages';
import { ApiNext, stockEdits } from '@/services/endpoints';
import { $ShowToast } from '@/services/events';
import { textOf } from '@/services/format';
import { openPage, usePageParams } from '@/services/navigation';
import { withNumbers } from '@/services/numbers';
import { useServerLabels } from './serverLabels';
import { ProductDSL, StockDSL } from './stockFields';

/** What can be changed of a stock row, one field at a time. */
interface Edit {
  /**
   * The key names the field in the record and in the request body, and also ends the path the edit
   * is written to.
   */
  key: 'LowSalePrice' | 'SuggestSalePrice' | 'StockQty' | 'KuWei';
  name: string;
  /** What the sheet calls it, where that differs. */
  inSheet?: string;
  /**
   * Without this mark the text has to pass withNumbers before it is sent.
   */
  isText?: true;
}

/**
 * The order here is the order in the action sheet.
 */
const edits: Edit[] = [
  { key: 'LowSalePrice', name: '最低售价' },
  { key: 'SuggestSalePrice', name: '标准报价', inSheet: '标准售价' },
  { key: 'StockQty', name: '库存数量' },
  { key: 'KuWei', name: '库位', isText: true },
];

/** The two blocks, each with the key under which the user's arrangement is kept. */
const product = { title: '产品信息', fields: ProductDSL, arranged: 'STOCKQUERYTOREPRODUCT' };
const stock = { title: '库存信息', fields: StockDSL, arranged: 'STOCKQUERYTORESTOCK' };

const GetStockView = (id: BillParams['BillID']) =>
  askRecord(ApiNext.FormView, { query: { id, BillPage: 'Stock' } });

/** What lies in one place of the warehouse: its part, quantity and prices. */
export default function StockRecord() {
  const { BillID = '' } = usePageParams<BillParams>();
  const row = useRecord(BillID, GetStockView, { changes: [stockEdits] });
  const { id, content: record } = row;
  const relabel = useServerLabels();
  // Only the names of the fields may differ after relabelling. The memo keeps the blocks from
  // being rebuilt on each render.
  const blocks = useMemo(
    () => [product, stock].map((block) => ({ ...block, fields: relabel(block.fields) })),
    [relabel],
  );
  const sheet = useOpen();
  const [edit, setEdit] = useState<Edit>();

  // Returns true only after the server has taken the value; false tells the dialog that the edit
  // is not done.
  const save = async ({ key, name, isText }: Edit, text: string) => {
    // A location such as A-01 is sent as typed. The other three go through withNumbers, which also
    // gets the field's name; if it returns nothing, no request is made.
    const read = isText ? { [key]: text } : withNumbers({ [key]: text }, { [key]: name });
    if (!read) return false;
    const value = read[key];
    const call = { query: { id }, body: { [key]: value }, sets: id };
    // For KuWei the path is stockEdits followed by KuWei. The patch and the success message come
    // after this line, so a failed write leaves the shown row as it was.
    if (!(await write(`${stockEdits}${key}`, call, '修改失败，请重试'))) return false;
    // The field may stand far below.
    $ShowToast({ type: 'success', text: '修改成功' });
    // Starts from the row as it is now, not as it was when the dialog opened, so other changes
    // made meanwhile are kept.
    row.patch((now) => ({ ...now, [key]: value }));
    return true;
  };
  const upload = () => {
    // The upload needs PENO from the record, so it has to wait for loading.
    if (!record) return $ShowToast({ type: 'warning', text: '库存加载中，请稍后上传' });
    const target = {
      BillPage: 'Stock',
      BillID: id,
      PENO: textOf(record.PENO),
      id: textOf(id),
      isOri: true,
    } as const;
    uploadPictures(target, undefined, '上传失败，请您联系管理员');
  };
  const openProduct = () => {
    // Does nothing until the record is there, as the product's id is read from it.
    if (record) openPage('ProductCodeViewBill', { BillID: record, ProductID: textOf(record.ProductID) });
  };
  const arrange = (fields: DslField[], arranged: string) =>
    openPage('CustomTable', { component: () => <CustomForm fields={fields} arranged={arranged} /> });
  // Two entries for arranging are offered at once, and the four edits join them when the record
  // has loaded, six in all. The price SuggestSalePrice reads 修改标准售价 in the sheet, but 修改标准报价 as
  // the dialog's title.
  const actions = [
    ...blocks.map(({ title, fields, arranged }) => ({
      text: `自定义${title}`,
      onPress: () => arrange(fields, arranged),
    })),
    ...(record ? edits : []).map((entry) => ({
      text: `修改${entry.inSheet ?? entry.name}`,
      onPress: () => setEdit(entry),
    })),
  ].map(({ text, onPress }): SheetAction => ({
    text,
    // The sheet is told to close first and the action waits in onceClosed, so that a dialog or
    // page does not open while the sheet is still up.
    onPress: () => {
      sheet.onClose();
      onceClosed(onPress);
    },
  }));

  // An empty company is filtered out of the title, which leaves 库存详情 without a trailing dash.
  // After a failure the title no longer says that it is loading.
  const company = textOf(record?.CompanyName);
  return (
    <>
      <RecordPage
        title={
          record || row.failed ? ['库存详情', company].filter(Boolean).join(' - ') : '库存详情- 加载中...'
        }
        record={row}
        header={
          <BillHeaderHouQin
            tiles={[
              { text: '拍照上传', icon: 'ant/camera', onPress: upload },
              { text: '产品编码', icon: 'ant/barcode', onPress: openProduct },
              { text: '更多操作', icon: 'ion/ellipsis-horizontal', onPress: sheet.onOpen },
            ]}
          />
        }
      >
        {blocks.map((block) => (
          <BillForm key={block.arranged} {...block} record={record} />
        ))}
      </RecordPage>
      <BillActionSheet isOpen={sheet.isOpen} onClose={sheet.onClose} BillID={id} actions={actions} />
      {edit && (
        <EditDialog
          title={`修改${edit.name}`}
          value={textOf(record?.[edit.key])}
          onSave={(value) => save(edit, value)}
          onClose={() => setEdit(undefined)}
        />
      )}
    </>
  );
}

interface EditDialogProps {
  title: string;
  value: string;
  /** Ends with whether it is done. */
  onSave: (value: string) => Promise<boolean>;
  onClose: () => void;
}

function EditDialog({ title, value, onSave, onClose }: EditDialogProps) {
  // The value is read only on mounting. The dialog is mounted afresh for each edit, so it starts
  // with the field's current value, and later changes to the row do not overwrite what is being
  // typed.
  const [text, setText] = useState(value);
  // Closing after a confirmed save is left to useConfirm, which is given onClose; resting is
  // passed on to the card with the buttons.
  const { confirm, resting } = useConfirm(onClose);
  // The confirm button and the keyboard's submit key both come through here.
  const save = () => void confirm(() => onSave(text));
  return (
    <Dialog onClose={onClose}>
      <DialogCard
        title={title}
        buttons={[
          { title: '取消', onPress: onClose },
          { title: '确定', onPress: save },
        ]}
        resting={resting}
      >
        <TextInput
          autoFocus
          value={text}
          placeholder="请输入金额"
          onChangeText={setText}
          onSubmitEditing={save}
          style={styles.input}
        />
      </DialogCard>
    </Dialog>
  );
}

const styles = StyleSheet.create({
  input: {
    height: finger,
    paddingHorizontal: space.md,
    borderRadius: radius.md,
    backgroundColor: AppColor.MainGrey,
  },
});
