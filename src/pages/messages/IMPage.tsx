import { useNavigation } from '@react-navigation/native';
import { useEffect, useLayoutEffect } from 'react';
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
  const navigation = useNavigation();
  const { username = '', id = '' } = usePageParams<IMPageParams>();
  useLayoutEffect(() => navigation.setOptions({ title: username }), [navigation, username]);
  const { app_channel } = useUser();
  useEffect(
    () => onSubscribe({ channel: app_channel, MessageCallback: showPing, SuccessCallback: () => undefined }),
    [app_channel],
  );
  return id.startsWith('sys.') ? <Approvals username={username} /> : <Chat key={id} channel={id} />;
}
