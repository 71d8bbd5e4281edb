import { useEffect } from 'react';
import { onSubscribe } from '@/services/channel';
import { readHistory } from '@/services/conversations';
import { $ShowToast } from '@/services/events';
import { usePageParams } from '@/services/navigation';
import { showPing } from '@/services/notices';
import { Logout } from '@/services/sessionCheck';
import { useUser } from '@/services/state';
import { Approvals } from './Approvals';
import { Chat } from './Chat';

export interface IMPageParams {
  username: string;
  /** The colleague's channel; "sys.shenhe" stands for approvals. */
  id: string;
}

/** What came while the channel was cut off is read when a conversation opens. Whoever can't be reached learns it there, and not by waiting. */
async function reach(ownChannel: string): Promise<void> {
  if (await readHistory(ownChannel)) return;
  // Whoever has to log in again reads that, and nothing else.
  if (!(await Logout())) $ShowToast({ type: 'error', text: 'GoEasy 未连接成功！' });
}

/** One conversation. */
export default function IMPage() {
  const { username = '', id = '' } = usePageParams<IMPageParams>();
  const { app_channel } = useUser();
  useEffect(() => onSubscribe({ channel: app_channel, MessageCallback: showPing }), [app_channel]);
  useEffect(() => {
    if (app_channel) void reach(app_channel);
  }, [app_channel]);
  return id.startsWith('sys.') ? <Approvals username={username} /> : <Chat key={id} channel={id} />;
}
