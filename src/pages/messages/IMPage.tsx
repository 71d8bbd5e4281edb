import { useEffect } from 'react';
import { useTitle } from '@/components/pageHeader';
import { onSubscribe } from '@/services/channel';
import { usePageParams } from '@/services/navigation';
import { showPing } from '@/services/notices';
import { useUser } from '@/services/state';
import { Approvals } from './Approvals';
import { Chat } from './Chat';

export interface IMPageParams {
  username: string;
  /** The colleague's channel; "sys.shenhe" stands for approvals. */
  id: string;
}

/** One conversation. */
export default function IMPage() {
  const { username = '', id = '' } = usePageParams<IMPageParams>();
  useTitle(username);
  const { app_channel } = useUser();
  useEffect(
    () => onSubscribe({ channel: app_channel, MessageCallback: showPing, SuccessCallback: () => undefined }),
    [app_channel],
  );
  return id.startsWith('sys.') ? <Approvals username={username} /> : <Chat key={id} channel={id} />;
}
