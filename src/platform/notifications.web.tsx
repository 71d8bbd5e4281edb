import { Asset } from 'expo-asset';
import { useEffect } from 'react';
import { createRoot } from 'react-dom/client';
import { Image, Pressable, StyleSheet, Text, View } from 'react-native';
import type { LocalNotification } from './notifications';

export type { LocalNotification };

/** The banner needs no permission. */
export const mayNotify = async () => true;
export const askForAlerts = async () => undefined;

let pressed: ((data: unknown) => void) | undefined;

/** A hidden page tells it through the browser where that is allowed, any other by a banner over the pages. */
export async function showNotification(notification: LocalNotification): Promise<void> {
  badge = notification.badgeCount ?? badge;
  const permission = 'Notification' in window ? Notification.permission : 'denied';
  if (document.hidden && permission === 'granted') return showOutside(notification);
  if (permission === 'default') Notification.requestPermission().catch(() => undefined);
  showBanner(notification);
}

function showOutside({ title, body, data, androidSetting }: LocalNotification) {
  const icon = Asset.fromModule(androidSetting?.largeIcon as number).uri;
  new Notification(title, { body, icon }).onclick = () => {
    window.focus();
    pressed?.(data);
  };
}

/** Banners that came one after the other stand below each other. */
function bannerPlace() {
  const standing = document.getElementById('banners');
  if (standing) return standing;
  const place = document.body.appendChild(document.createElement('div'));
  place.id = 'banners';
  Object.assign(place.style, {
    position: 'fixed',
    top: '8px',
    left: '50%',
    width: 'min(100% - 16px, 420px)',
    transform: 'translateX(-50%)',
    zIndex: '20000',
  });
  return place;
}

function showBanner(notification: LocalNotification) {
  const place = bannerPlace().appendChild(document.createElement('div'));
  const root = createRoot(place);
  const close = () => {
    root.unmount();
    place.remove();
  };
  root.render(<Banner {...notification} close={close} />);
}

function Banner({ title, body, data, androidSetting, close }: LocalNotification & { close: () => void }) {
  useEffect(() => {
    const end = setTimeout(close, 6000);
    return () => clearTimeout(end);
  }, [close]);
  const open = () => {
    close();
    pressed?.(data);
  };
  return (
    <View role="alert">
      <Pressable role="button" onPress={open} style={styles.banner}>
        <Image source={androidSetting?.largeIcon as number} style={styles.icon} />
        <View style={styles.texts}>
          <Text numberOfLines={1} style={styles.title}>
            {title}
          </Text>
          <Text numberOfLines={2} style={styles.body}>
            {body}
          </Text>
        </View>
      </Pressable>
    </View>
  );
}

/** A browser shows no number on an icon; the count goes on from here. */
let badge = 0;

export const getBadge = async () => badge;

export async function setBadge(count: number): Promise<void> {
  badge = count;
}

export async function clearNotifications(): Promise<void> {
  document.getElementById('banners')?.remove();
}

export function onNotificationPressed(listener: (data: unknown) => void): () => void {
  pressed = listener;
  return () => {
    pressed = undefined;
  };
}

const styles = StyleSheet.create({
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    marginBottom: 8,
    padding: 12,
    borderRadius: 14,
    backgroundColor: '#fff',
    boxShadow: '0 4px 20px rgba(0,0,0,.16)',
  },
  icon: { width: 36, height: 36 },
  texts: { flex: 1 },
  title: { fontSize: 15, fontWeight: '600' },
  body: { marginTop: 2, fontSize: 14, lineHeight: 20, color: '#666' },
});
