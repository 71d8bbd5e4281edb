/*
 * Lists the files of one local folder and lets the user open or delete them. The names come from
 * filesIn through useRecord, and two separate states, each holding a file name or nothing, decide
 * whether the action menu or the picture preview is mounted. A deletion runs from the menu through
 * a question to remove, which then loads the list anew.
 */
import { useState } from 'react';
import { askToDelete } from '@/components/askToDelete';
import { CustomScrollView } from '@/components/list/CustomScrollView';
import { PreviewList } from '@/components/media/PreviewList';
import { useRecord } from '@/components/record/useRecord';
import { ActionMenu } from '@/components/ui/ActionMenu';
import { ListMenu } from '@/components/ui/Card';
import { LoadingPlaceholder } from '@/components/ui/LoadingPlaceholder';
import { addressOf, deleteFile, filesIn, openFile } from '@/platform/files';
import { $ShowToast } from '@/services/events';
import { formDateTime } from '@/services/format';
import { DiskRow } from './DiskRow';
import { isPicture, ownFolder } from './localFiles';

/** Files of the company's disk that lie on this phone. */
export default function DownloadedFiles() {
  // Paths are made as folder + name, so this has to end with its separator.
  const folder = ownFolder();
  // No content counts as not empty in the placeholder below, while an empty array does count as
  // empty.
  const { content, reload, retry } = useRecord(folder, filesIn, { changes: [] });
  const [shown, setShown] = useState<string>();
  const [chosen, setChosen] = useState<string>();
  const open = (name: string) => {
    if (isPicture(name)) setShown(name);
    else openFile(folder + name).catch(() => $ShowToast({ type: 'error', text: '打开失败' }));
  };
  // Both handlers go to one then, so an error thrown after a successful deletion isn't reported as
  // a failed one.
  const remove = (name: string) =>
    deleteFile(folder + name).then(
      () => {
        $ShowToast({ type: 'success', text: '删除成功' });
        void reload();
      },
      () => $ShowToast({ type: 'error', text: '删除失败' }),
    );
  // The name is passed along instead of read from chosen, which is cleared when the menu closes.
  const askToRemove = (name: string) => askToDelete(`确定删除“${name}”吗？`, () => remove(name));
  return (
    <>
      <CustomScrollView>
        {content?.length ? (
          <ListMenu>
            {content.map(({ name, size, time }) => (
              <DiskRow
                key={name}
                {...{ name, size }}
                time={formDateTime(time)}
                onPress={() => open(name)}
                onMore={() => setChosen(name)}
              />
            ))}
          </ListMenu>
        ) : (
          <LoadingPlaceholder isEmpty={!!content} onRetry={retry} />
        )}
      </CustomScrollView>
      {chosen && (
        <ActionMenu
          title={chosen}
          actions={[['删除', () => askToRemove(chosen)]]}
          onClose={() => setChosen(undefined)}
        />
      )}
      {shown && (
        <PreviewList
          images={[{ uri: addressOf(folder + shown) }]}
          first={0}
          onClose={() => setShown(undefined)}
        />
      )}
    </>
  );
}
