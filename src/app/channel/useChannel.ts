import { useEffect } from 'react';
import { clearNotifications, onNotificationPressed, setBadge } from '@/platform/notifications';
import { onPush, setPushAlias } from '@/platform/push';
import { connectGoEasy, leaveChannels } from '@/services/channel';
import { forgetConversations, keepConversations } from '@/services/conversations';
import { AppEvents } from '@/services/events';
import { processMessage, processmsg, processPush } from '@/services/notices';
import { useUser } from '@/services/state';

/** Brings the user's notices and pushes to the phone for as long as the session lasts. */
export function useChannel(): void {
  const { app_channel } = useUser();

  useEffect(() => {
    if (!app_channel) return;
    connectGoEasy({ id: app_channel });
    processMessage(app_channel);
    keepConversations(app_channel);
    const stopPresses = onNotificationPressed(processmsg);
    setPushAlias(app_channel);
    const stopPushes = onPush(processPush);
    return () => {
      stopPresses();
      stopPushes();
    };
  }, [app_channel]);

  useEffect(() => AppEvents.addListener('SessionEnded', forgetUser), []);
  // Until the next account's approvals are counted, the icon's number stands in for them.
  useEffect(() => AppEvents.addListener('UserChanged', () => void setBadge(0)), []);
}

/** The next user must not get this one's notices. */
function forgetUser(): void {
  forgetConversations();
  leaveChannels();
  setPushAlias('');
  clearNotifications();
}
