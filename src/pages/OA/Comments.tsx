import { StyleSheet, View } from 'react-native';
import { askToDelete } from '@/components/askToDelete';
import { useDraft } from '@/components/form/useDraft';
import { useEntriesDealtWith } from '@/components/list/useDealtWith';
import { useRecord } from '@/components/record/useRecord';
import { Caption } from '@/components/ui/Titles';
import { Card } from '@/components/ui/Card';
import { useDeed } from '@/components/ui/Deed';
import { Portrait } from '@/components/ui/Portrait';
import { IconButton } from '@/components/ui/Press';
import { Retry } from '@/components/ui/Retry';
import { Text, TextInput } from '@/components/ui/Text';
import { AppColor, edge, finger, radius, space } from '@/components/ui/theme';
import { StillRows } from '@/platform/taps';
import { $ShowToast } from '@/services/events';
import { textOf } from '@/services/format';
import type { BillRecord } from '@/services/rows';
import { useUser } from '@/services/state';

interface CommentsProps {
  /** Of what is commented on. */
  id: string;
  load: (id: string) => Promise<BillRecord[]>;
  /** Begins the paths of all that changes them. */
  changes: string;
  /** Gives nothing when that has failed, of which the user has been told. */
  save: (id: string, text: string) => Promise<unknown>;
  /** Takes the id of one of them. */
  remove?: (id: string) => Promise<unknown>;
  title?: string;
  placeholder?: string;
  /** Said under the title as long as nobody has said anything. Without it, the title waits for what there is to read. */
  none?: string;
}

const idOf = ({ id }: BillRecord) => textOf(id);

/** What colleagues say to something, and a line to join in. */
export function Comments({
  id,
  load,
  changes,
  save,
  remove,
  title = '全部评论',
  placeholder = '写下你的评论...',
  none,
}: CommentsProps) {
  const { UserName: writer } = useUser();
  const comments = useRecord(id, load, { changes: [changes] });
  const [content, deal] = useEntriesDealtWith(comments, idOf);
  const { value: text, enter, submit } = useDraft('', { part: 'comment' });
  const show = () => {
    // Until the server lists it: that reading may be slow, or fail.
    comments.patch((others) => [...others, { UserName: writer, Content: text }]);
    if (!content) $ShowToast({ type: 'success', text: '发送成功' });
    // Another one may have been begun meanwhile.
    enter((now) => (now === text ? '' : now));
  };
  const send = useDeed(() => submit(() => save(id, text), show));
  const askToRemove = (comment: string) =>
    askToDelete('是否删除此回复?', () => deal(comment, async () => !!(await remove?.(comment))), {
      answer: '确认',
    });
  const heading = <Caption title={title} />;
  return (
    <>
      {none && heading}
      <Card style={styles.bar}>
        <TextInput
          value={text}
          onChangeText={enter}
          placeholder={placeholder}
          onSubmitEditing={send}
          style={styles.input}
        />
        <IconButton
          icon="ion/paper-plane-outline"
          label={`发送${title.slice(-2)}`}
          color={AppColor.MianColor}
          onPress={send}
        />
      </Card>
      {content ? !none && content.length > 0 && heading : <Retry onRetry={comments.retry} />}
      {content?.length === 0 && none && (
        <Card>
          <Text kind="label">{none}</Text>
        </Card>
      )}
      {content?.map(({ id: own, UserName, CreateTime, Content }, index) => (
        <StillRows key={textOf(own) || index} order={[String(index)]}>
          <Card style={styles.comment}>
            <View style={styles.head}>
              <Portrait name={textOf(UserName) || '?'} />
              <View style={styles.writer}>
                <Text strong>{textOf(UserName)}</Text>
                <Text kind="note">{textOf(CreateTime)}</Text>
              </View>
              {remove && textOf(own) !== '' && (
                <IconButton
                  inline
                  icon="ion/trash-outline"
                  label="删除"
                  color={AppColor.ColorGrey}
                  onPress={() => askToRemove(textOf(own))}
                />
              )}
            </View>
            <Text whole>{textOf(Content) || '（无内容）'}</Text>
          </Card>
        </StillRows>
      ))}
    </>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs,
    paddingVertical: space.sm,
    paddingRight: 0,
  },
  input: {
    flex: 1,
    height: finger,
    paddingHorizontal: edge.inside,
    borderRadius: radius.pill,
    backgroundColor: AppColor.MainGrey,
  },
  writer: { flex: 1 },
  comment: { gap: space.sm },
  head: { flexDirection: 'row', alignItems: 'center', gap: space.sm },
});
