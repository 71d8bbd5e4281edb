import JCore from 'jcore-react-native';
import JPush from 'jpush-react-native';
import { NativeModules, Platform } from 'react-native';

export interface PushEvent {
  notificationEventType?: string;
  /** The number that the push brought along; iOS only. */
  badge?: unknown;
  extras?: unknown;
}

/** A build without a push key leaves the service out. */
const installed = !!NativeModules.JPushModule;
// Until the user has agreed to the privacy policy the service may do nothing.
if (installed && Platform.OS === 'android') JCore.setAuth(false);

let started = false;
let alias = '';
let listener: ((event: PushEvent) => void) | undefined;
/** The push whose tap started the app arrives before anybody listens. */
let early: PushEvent | undefined;
if (installed)
  JPush.addNotificationListener((event) => {
    if (listener) listener(event);
    else if (event.notificationEventType === 'notificationOpened') early = event;
  });

const log =
  (what: string) =>
  (report: unknown): void =>
    console.log(what, report);

/** Starts the push service; the user must have agreed. */
export function startPush(): void {
  if (!installed || started) return;
  started = true;
  JPush.addConnectEventListener(log('push connection'));
  JPush.addLocalNotificationListener(log('push local notification'));
  JPush.addInappMessageListener(log('push in-app message'));
  JCore.setAuth(true);
  // Its key stands in the native project. On iOS the service has started with the app.
  if (Platform.OS === 'android') JPush.init({ appKey: '', channel: 'dev', production: true });
  // Gives the push that was tapped before anything here had begun; jpush-react-native 3.2.8 has no function for it.
  else NativeModules.JPushModule.loadJS();
  JPush.getRegistrationID(log('push registration'));
  // Offline, or while the one before is under way, the service refuses: whoever has logged out would go on getting pushes.
  JPush.addTagAliasListener(({ code, sequence }) => {
    if (code === 0 || sequence !== told) return;
    // A minute may find the app in the background, asleep.
    setTimeout(() => sequence === told && tellAlias(), code === busy ? 5000 : 60_000);
  });
  tellAlias();
}

/** The name before is still on its way. */
const busy = 6022;

/** Numbers what the service has been told. On Android a moment would be too large. */
let told = 0;

function tellAlias() {
  const sequence = ++told;
  if (alias) JPush.setAlias({ alias, sequence });
  else JPush.deleteAlias({ sequence });
}

/** Pushes addressed to this name reach the phone; an empty name ends that. */
export function setPushAlias(name: string): void {
  alias = name;
  if (started) tellAlias();
}

export function setPushBadge(count: number): void {
  if (started) JPush.setBadge({ badge: count, appBadge: count });
}

export function onPush(heard: (event: PushEvent) => void): () => void {
  listener = heard;
  if (early) heard(early);
  early = undefined;
  return () => {
    listener = undefined;
  };
}
