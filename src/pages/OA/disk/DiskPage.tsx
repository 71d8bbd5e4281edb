import { StackActions, useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { askToDelete } from '@/components/askToDelete';
import { CustomScrollView } from '@/components/list/CustomScrollView';
import { MenuSearch } from '@/components/list/MenuSearch';
import { documentTypes } from '@/components/media/picked';
import { PreviewList } from '@/components/media/PreviewList';
import { ProgressBar } from '@/components/media/ProgressBar';
import { UploadSelect, UploadVideoSelect } from '@/components/media/upload';
import { useTitle } from '@/components/pageHeader';
import { useRecord } from '@/components/record/useRecord';
import { ActionSheet } from '@/components/ui/ActionSheet';
import { AddButton, addButtonRoom } from '@/components/ui/AddButton';
import { ListMenu } from '@/components/ui/Card';
import { EmptyState } from '@/components/ui/EmptyState';
import { LoadingPlaceholder } from '@/components/ui/LoadingPlaceholder';
import { showAlert } from '@/platform/alert';
import { pickDocuments } from '@/platform/documentPicker';
import { keepsFiles } from '@/platform/files';
import { $ShowToast } from '@/services/events';
import { openPage, usePageParams } from '@/services/navigation';
import { DiskRow } from './DiskRow';
import { fetchFile, isPicture } from './localFiles';
import { NameDialog } from './NameDialog';
import {
  AddCloudDiskListFolder,
  CloudDiskUpload,
  disk,
  GetCloudDiskListFolder,
  remove,
  rename,
  uploading,
  type DiskEntry,
} from './requests';

export interface DiskPageParams {
  folderName?: string;
  parentid?: string;
}

const mostBytes = 2 * 1024 * 1024;
const pickable = [...Object.keys(documentTypes), 'image/*', 'video/*', 'audio/*'];

/** One folder of the company's disk. */
export default function DiskPage() {
  const navigation = useNavigation();
  const { folderName = 'Root', parentid = '0' } = usePageParams<DiskPageParams>();
  const title = folderName === 'Root' ? '企业网盘' : `企业网盘-${folderName}`;
  useTitle(title);

  const [text, setText] = useState('');
  const [searched, setSearched] = useState({ text: '' });
  const load = (folder: string) => GetCloudDiskListFolder(folder, searched.text);
  const { content, reload, retry } = useRecord(parentid, load, {
    changes: [disk, uploading],
    opening: searched,
  });

  const [shown, setShown] = useState<DiskEntry>();
  const [chosen, setChosen] = useState<DiskEntry>();
  const [asked, setAsked] = useState<'actions' | 'name' | 'folder' | 'entry'>();
  const close = () => setAsked(undefined);
  const [progress, setProgress] = useState(1);

  const open = (entry: DiskEntry) => {
    const { folder, name } = entry;
    if (folder)
      navigation.dispatch(StackActions.push('storeDiskPage', { folderName: name, parentid: folder }));
    else if (isPicture(name)) setShown(entry);
    else void fetchFile(entry, setProgress, { open: true });
  };
  const say = async (done: Promise<unknown>, success: string) => {
    const isDone = !!(await done);
    if (isDone) $ShowToast({ type: 'success', text: success });
    return isDone;
  };
  /** The dialog keeps a name that the server hasn't taken. */
  const closeAfter = async (done: ReturnType<typeof say>) => {
    if (await done) close();
  };

  const send = async (files: Parameters<typeof CloudDiskUpload>[1]) => {
    if (!files.length) return;
    setProgress(0);
    await say(CloudDiskUpload(parentid, files, setProgress), '上传成功');
    setProgress(1);
  };
  const sendDocuments = async () => {
    const files = await pickDocuments(pickable);
    if (files.some(({ size = 0 }) => size >= mostBytes)) showAlert('提示', '请上传小于2M的文件');
    else await send(files);
  };
  const actions: [string, () => unknown][] = [
    ['返回上一级', () => navigation.goBack()],
    ['刷新', reload],
    ...(keepsFiles ? [['本地下载', () => openPage('storeDiskDownPage')] as [string, () => unknown]] : []),
    ['上传文件', sendDocuments],
    ['上传图片', () => UploadSelect((picked) => void send(picked?.assets ?? []))],
    ['上传视频', () => UploadVideoSelect((picked) => void send(picked?.assets ?? []))],
    ['新建文件夹', () => setAsked('folder')],
  ];
  const entryActions: [string, () => unknown][] = chosen
    ? [
        ['重命名', () => setAsked('name')],
        ...(chosen.folder ? [] : [['下载', () => fetchFile(chosen, setProgress)] as [string, () => unknown]]),
        ['删除', () => askToDelete(`确定删除“${chosen.name}”吗？`, () => say(remove(chosen), '删除成功'))],
      ]
    : [];
  const sheet = (title: string, options: [string, () => unknown][]) => (
    <ActionSheet
      title={title}
      options={options.map(([name]) => name)}
      onChoose={(place) => void options[place][1]()}
      onClose={close}
    />
  );

  return (
    <View style={styles.page}>
      <MenuSearch
        text={text}
        setText={(typed) => {
          setText(typed);
          // Without a text there is nothing to search for: the folder is back.
          if (!typed && searched.text) setSearched({ text: '' });
        }}
        placeholder="请输入文件夹、文件名"
        onSearch={() => setSearched({ text })}
      />
      <CustomScrollView>
        {content ? (
          <ListMenu style={styles.list}>
            {content.map((entry) => (
              <DiskRow
                key={entry.folder ?? `file ${entry.id}`}
                name={entry.name}
                isFolder={!!entry.folder}
                time={entry.CreateTime}
                size={entry.Size}
                onPress={() => open(entry)}
                onMore={() => {
                  setChosen(entry);
                  setAsked('entry');
                }}
              />
            ))}
          </ListMenu>
        ) : (
          <LoadingPlaceholder onRetry={retry} />
        )}
        {content?.length === 0 && <EmptyState />}
      </CustomScrollView>
      <AddButton label="更多操作" onPress={() => setAsked('actions')} />
      {asked === 'actions' && sheet('企业网盘', actions)}
      {asked === 'entry' && chosen && sheet(chosen.name, entryActions)}
      {asked === 'folder' && (
        <NameDialog
          title="新建文件夹"
          answer="创建"
          onClose={close}
          onAnswer={(name) => void closeAfter(say(AddCloudDiskListFolder(parentid, name), '新建成功'))}
        />
      )}
      {asked === 'name' && chosen && (
        <NameDialog
          title="重命名"
          start={chosen.name}
          answer="完成"
          onClose={close}
          onAnswer={(name) => void closeAfter(say(rename(chosen, name), '修改成功'))}
        />
      )}
      {shown && <PreviewList images={[shown]} first={0} onClose={() => setShown(undefined)} />}
      <ProgressBar progress={progress} />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 }, list: { marginBottom: addButtonRoom } });
