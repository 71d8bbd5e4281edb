import { StackActions, useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { askToDelete } from '@/components/askToDelete';
import { CustomScrollView } from '@/components/list/CustomScrollView';
import { MenuSearch } from '@/components/list/MenuSearch';
import { useEntriesDealtWith } from '@/components/list/useDealtWith';
import { openDocument } from '@/components/media/attachments';
import { documentTypes } from '@/components/media/picked';
import { PreviewList } from '@/components/media/PreviewList';
import { ProgressBar } from '@/components/media/ProgressBar';
import { UploadSelect, UploadVideoSelect, type PickedMedia } from '@/components/media/upload';
import { useTitle } from '@/components/pageHeader';
import { useRecord } from '@/components/record/useRecord';
import { ActionMenu, type Action } from '@/components/ui/ActionMenu';
import { AddButton, addButtonRoom } from '@/components/ui/AddButton';
import { ListMenu } from '@/components/ui/Card';
import { LoadingPlaceholder } from '@/components/ui/LoadingPlaceholder';
import { useLeave } from '@/components/useLeave';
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

const keyOf = ({ folder, id }: DiskEntry) => folder ?? `file ${id}`;

/** One folder of the company's disk. */
export default function DiskPage() {
  const navigation = useNavigation();
  const leave = useLeave();
  const { folderName = 'Root', parentid = '0' } = usePageParams<DiskPageParams>();
  const title = folderName === 'Root' ? '企业网盘' : `企业网盘-${folderName}`;
  useTitle(title);

  const [text, setText] = useState('');
  const [searched, setSearched] = useState({ text: '' });
  const load = () => GetCloudDiskListFolder(parentid, searched.text.trim());
  const entries = useRecord(`${parentid} ${searched.text}`, load, {
    changes: [disk, uploading],
    opening: searched,
  });
  const { reload, retry } = entries;
  const [content, deal] = useEntriesDealtWith(entries, keyOf);

  const [shown, setShown] = useState<DiskEntry>();
  const [chosen, setChosen] = useState<DiskEntry>();
  const [asked, setAsked] = useState<'actions' | 'name' | 'folder' | 'entry'>();
  const close = () => setAsked(undefined);
  const { progress, report, uploads } = useUploads(parentid);

  const open = (entry: DiskEntry) => {
    // A second tap comes while the folder is still opening.
    if (!navigation.isFocused()) return;
    const { folder, name, uri } = entry;
    if (folder)
      navigation.dispatch(StackActions.push('storeDiskPage', { folderName: name, parentid: folder }));
    else if (isPicture(name)) setShown(entry);
    else void openDocument({ uri, localName: name }, report, { second: 'disk' });
  };
  const say = async (done: Promise<unknown>, success: string) => {
    const isDone = !!(await done);
    if (isDone) $ShowToast({ type: 'success', text: success });
    return isDone;
  };

  const downloads: Action = ['本地下载', () => openPage('storeDiskDownPage')];
  const actions: Action[] = [
    ['返回上一级', leave],
    ['刷新', reload],
    ...(keepsFiles ? [downloads] : []),
    ...uploads,
    ['新建文件夹', () => setAsked('folder')],
  ];
  const actionsOn = (entry: DiskEntry): Action[] => {
    const toPhone: Action = ['下载', () => fetchFile(entry, report)];
    const discard = () => deal(keyOf(entry), () => say(remove(entry), '删除成功'));
    return [
      ['重命名', () => setAsked('name')],
      ...(entry.folder ? [] : [toPhone]),
      ['删除', () => askToDelete(`确定删除“${entry.name}”吗？`, discard)],
    ];
  };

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
        {content?.length ? (
          <ListMenu style={styles.list}>
            {content.map((entry) => (
              <DiskRow
                key={keyOf(entry)}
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
          <LoadingPlaceholder isEmpty={!!content} onRetry={retry} />
        )}
      </CustomScrollView>
      <AddButton label="更多操作" onPress={() => setAsked('actions')} />
      {asked === 'actions' && <ActionMenu title="企业网盘" actions={actions} onClose={close} />}
      {asked === 'entry' && chosen && (
        <ActionMenu title={chosen.name} actions={actionsOn(chosen)} onClose={close} />
      )}
      {asked === 'folder' && (
        <NameDialog
          title="新建文件夹"
          answer="创建"
          onClose={close}
          onAnswer={(name) => say(AddCloudDiskListFolder(parentid, name), '新建成功')}
        />
      )}
      {asked === 'name' && chosen && (
        <NameDialog
          title="重命名"
          start={chosen.name}
          answer="完成"
          onClose={close}
          onAnswer={(name) => say(rename(chosen, name), '修改成功')}
        />
      )}
      {shown && <PreviewList images={[shown]} first={0} onClose={() => setShown(undefined)} />}
      <ProgressBar progress={progress} />
    </View>
  );
}

/** Sends what the user picks into a folder, and tells how far it is on its way. */
function useUploads(folder: string) {
  const [progress, report] = useState(1);
  const send = async (files: Parameters<typeof CloudDiskUpload>[1]) => {
    if (!files.length) return;
    report(0);
    if (await CloudDiskUpload(folder, files, report)) $ShowToast({ type: 'success', text: '上传成功' });
    report(1);
  };
  const sendDocuments = async () => {
    const files = await pickDocuments(pickable);
    if (files.some(({ size = 0 }) => size >= mostBytes)) showAlert('提示', '请上传小于2M的文件');
    else await send(files);
  };
  const sendMedia = (picked: PickedMedia | null) => void send(picked?.assets ?? []);
  const uploads: Action[] = [
    ['上传文件', sendDocuments],
    ['上传图片', () => UploadSelect(sendMedia)],
    ['上传视频', () => UploadVideoSelect(sendMedia)],
  ];
  return { progress, report, uploads };
}

const styles = StyleSheet.create({ page: { flex: 1 }, list: { marginBottom: addButtonRoom } });
