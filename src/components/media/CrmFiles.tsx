import { useCallback, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { EmptyState } from '@/components/ui/EmptyState';
import { IconButton } from '@/components/ui/Press';
import { Text } from '@/components/ui/Text';
import { edge } from '@/components/ui/theme';
import { useRequest } from '@/components/useRequest';
import { formOf, writeFiles } from '@/services/ask';
import { CrmFileWebSite } from '@/services/constants';
import { $ShowToast } from '@/services/events';
import { formatBytes, getExtension, textOf } from '@/services/format';
import { postCrm } from '@/services/otherServers';
import { recordsOf, type BillRecord } from '@/services/rows';
import { BillFile } from './BillFile';
import { attachments } from './upload';

interface CrmFilesProps {
  DataBill: { BillID?: string };
  BillPage: string;
  /** Lists the files of a document. */
  url: string;
  /** The fields that hold a file's name, when it came, and its size. */
  Name: string;
  Time: string;
  Size: string;
}

const kindOf = (name: string) => {
  const extension = getExtension(name).toLowerCase();
  if (['jpg', 'jpeg', 'png', 'gif'].includes(extension)) return 'image';
  return ['mp4', 'mov', 'mp3', 'wav', 'm4a', 'aac'].includes(extension) ? 'Video' : 'file';
};

/** Some lists tell the bytes, others a text. */
const sizeText = (size: string) => (size && Number.isFinite(Number(size)) ? formatBytes(size) : size);

/** The attachments that the CRM server keeps for a document. */
export function CrmFiles({ DataBill: { BillID }, BillPage, url, Name, Time, Size }: CrmFilesProps) {
  const request = useCallback(async (): Promise<BillRecord[]> => {
    if (!BillID) return [];
    return recordsOf((await postCrm(url, formOf({ 'TopData[BillID]': BillID, BillPage }))).files);
  }, [BillID, BillPage, url]);
  const { content, failed, reload, retry = reload } = useRequest(request);
  const files = useMemo(
    () =>
      content?.map((file) => ({
        ...file,
        Type: kindOf(textOf(file.FileName)),
        FileName: file[Name],
        CreateTime: file[Time],
        size: sizeText(textOf(file[Size])),
      })),
    [content, Name, Time, Size],
  );

  const add = async () => {
    const picked = await attachments.pick();
    if (!picked.length || !BillID) return;
    const fields = { BillPage, PENO: '', BillID_GenJin: BillID, BillID };
    const call = { files: picked, fields, fileField: 'file' };
    if (!(await writeFiles('uploader_files/Upload', call, '上传失败，请重试'))) return;
    $ShowToast({ type: 'success', text: '上传成功' });
    await reload();
  };
  return (
    <View>
      <View style={styles.head}>
        <Text kind="blockTitle">共 {files?.length ?? 0} 个附件</Text>
        <IconButton icon="ion/add" label="上传附件" onPress={() => void add()} />
      </View>
      {failed ? <EmptyState onPress={retry} /> : files && <BillFile files={files} website={CrmFileWebSite} />}
    </View>
  );
}

const styles = StyleSheet.create({
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: edge.inside,
  },
});
