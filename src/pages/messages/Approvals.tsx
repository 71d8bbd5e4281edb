import dayjs from 'dayjs';
import { useEffect, useEffectEvent } from 'react';
import { FlatList, StyleSheet } from 'react-native';
import { PullRefreshHeader } from '@/components/list/PullRefreshHeader';
import { useRecord } from '@/components/record/useRecord';
import { LoadingPlaceholder } from '@/components/ui/LoadingPlaceholder';
import { space } from '@/components/ui/theme';
import { StillRows } from '@/platform/taps';
import { onSubscribe } from '@/services/channel';
import { ApiNext } from '@/services/endpoints';
import { quietly } from '@/services/http';
import { getShenHeList, setShenHeList } from '@/services/notices';
import { recordsOf } from '@/services/rows';
import { useUser } from '@/services/state';
import { DocumentCard, IMChat, type DocumentMessage } from './cards';

const timeOf = ({ time }: ApprovalMessage) => dayjs(time).valueOf() || 0;

/** What the user is asked to approve, the newest first. What was fetched last stands in while the server can't be reached. */
async function messages() {
  const rows = await setShenHeList().catch(getShenHeList);
  if (!rows) throw new Error('No approval messages have arrived');
  return (recordsOf(rows) as unknown as ApprovalMessage[]).sort((one, other) => timeOf(other) - timeOf(one));
}

interface PlainMessage extends Pick<DocumentMessage, 'id' | 'time'> {
  type: 'chat';
  content: string;
}
type ApprovalMessage = DocumentMessage | PlainMessage;

/** What the company writes under the name of this conversation. */
export function Approvals({ username }: { username: string }) {
  const { app_channel } = useUser();
  const { content, reload, retry } = useRecord('all', messages, {
    changes: [ApiNext.SH_ShenQingPast],
  });
  const hear = useEffectEvent(() => void quietly(reload));
  useEffect(() => onSubscribe({ channel: app_channel, MessageCallback: hear }), [app_channel]);
  return (
    <FlatList
      data={content}
      keyExtractor={({ id }, index) => String(id ?? index)}
      renderItem={({ item, index }) => (
        <StillRows order={[String(index)]}>
          {item.type === 'chat' ? (
            <IMChat sender="approvals" time={item.time} content={item.content} />
          ) : (
            <DocumentCard {...item} username={username} />
          )}
        </StillRows>
      )}
      refreshControl={<PullRefreshHeader />}
      contentContainerStyle={styles.list}
      ListEmptyComponent={<LoadingPlaceholder isEmpty={!!content} onRetry={retry} />}
    />
  );
}

const styles = StyleSheet.create({ list: { flexGrow: 1, paddingBottom: space.xl } });
