import { Asset } from 'expo-asset';
import { useEffect, useState } from 'react';
import { createRoot } from 'react-dom/client';
import { Animated, Image, PanResponder, Pressable, StyleSheet, Text, View } from 'react-native';
import { fontFamily } from './font';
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
  if (document.hidden && permission === 'granted' && showOutside(notification)) return;
  if (permission === 'default') Notification.requestPermission().catch(() => undefined);
  showBanner(notification);
}

/** Those that the browser shows outside the page. */
const outside = new Set<Notification>();

/** False where only a service worker may notify, as in browsers on Android. */
function showOutside({ title, body, data, androidSetting }: LocalNotification): boolean {
  const icon = Asset.fromModule(androidSetting?.largeIcon as number).uri;
  try {
    const notice = new Notification(title, { body, icon });
    outside.add(notice);
    notice.onclose = () => outside.delete(notice);
    notice.onclick = () => {
      window.focus();
      pressed?.(data);
    };
    return true;
  } catch {
    return false;
  }
}

function bannerPlace() {
  const present = document.getElementById('banners');
  if (present) return present;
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

/** Those that the standing banner stands for, and how it is put away. */
let standing: { count: number; close: () => void } | undefined;

/** The newest notice takes the place of the one before it, and counts it. */
function showBanner(notification: LocalNotification) {
  const others = standing?.count ?? 0;
  standing?.close();
  const place = bannerPlace().appendChild(document.createElement('div'));
  const root = createRoot(place);
  const own = {
    count: others + 1,
    close() {
      if (standing !== own) return;
      standing = undefined;
      root.unmount();
      place.remove();
    },
  };
  standing = own;
  root.render(<Banner {...notification} others={others} close={own.close} />);
}

interface BannerProps extends LocalNotification {
  others: number;
  close: () => void;
}

function Banner({ title, body, data, androidSetting, others, close }: BannerProps) {
  useTimeToRead(close);
  const isHeeded = useTimeToNotice();
  const { offset, swipe } = useSwipe(close);
  const open = () => {
    close();
    pressed?.(data);
  };
  return (
    <Animated.View
      {...swipe}
      role="alert"
      style={[
        styles.banner,
        { transform: offset.getTranslateTransform(), pointerEvents: isHeeded ? 'auto' : 'none' },
      ]}
    >
      <Pressable role="button" onPress={open} style={styles.notice}>
        <Image source={androidSetting?.largeIcon as number} style={styles.icon} />
        <View style={styles.texts}>
          <Text numberOfLines={1} style={styles.title}>
            {title}
          </Text>
          <Text numberOfLines={2} style={styles.body}>
            {body}
          </Text>
          {others > 0 && <Text style={styles.others}>{`还有${others}条通知`}</Text>}
        </View>
      </Pressable>
      <Pressable role="button" aria-label="关闭" onPress={close} style={styles.close}>
        <Text style={styles.cross}>✕</Text>
      </Pressable>
    </Animated.View>
  );
}

/** A finger that is on its way to the page when a banner appears still reaches the page. */
function useTimeToNotice(): boolean {
  const [isHeeded, setHeeded] = useState(false);
  useEffect(() => {
    const heed = setTimeout(() => setHeeded(true), 600);
    return () => clearTimeout(heed);
  }, []);
  return isHeeded;
}

/** It goes by itself, but not before the page has been in view. */
function useTimeToRead(close: () => void) {
  useEffect(() => {
    let end: ReturnType<typeof setTimeout> | undefined;
    const wait = () => {
      clearTimeout(end);
      if (!document.hidden) end = setTimeout(close, 6000);
    };
    wait();
    document.addEventListener('visibilitychange', wait);
    return () => {
      clearTimeout(end);
      document.removeEventListener('visibilitychange', wait);
    };
  }, [close]);
}

/** A swipe to a side or up puts it away. */
function useSwipe(close: () => void) {
  const [offset] = useState(() => new Animated.ValueXY());
  const [swipe] = useState(() => {
    const end = (dx: number, dy: number) => {
      if (Math.abs(dx) > 80 || dy < -30) close();
      else Animated.spring(offset, { toValue: { x: 0, y: 0 }, useNativeDriver: false }).start();
    };
    return PanResponder.create({
      onMoveShouldSetPanResponder: (_, { dx, dy }) => Math.hypot(dx, dy) > 8,
      onPanResponderMove: (_, { dx, dy }) => offset.setValue({ x: dx, y: Math.min(0, dy) }),
      onPanResponderRelease: (_, { dx, dy }) => end(dx, dy),
      onPanResponderTerminate: () => end(0, 0),
    }).panHandlers;
  });
  return { offset, swipe };
}

/** A browser shows no number on an icon; the count goes on from here. */
let badge = 0;

export const getBadge = async () => badge;

export async function setBadge(count: number): Promise<void> {
  badge = count;
}

export async function clearNotifications(): Promise<void> {
  standing?.close();
  outside.forEach((notice) => notice.close());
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
    marginBottom: 8,
    borderRadius: 14,
    backgroundColor: '#fff',
    boxShadow: '0 4px 20px rgba(0,0,0,.16)',
    // The browser would take the swipe for one of its own.
    ...{ touchAction: 'none' },
  },
  notice: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingVertical: 12,
    paddingLeft: 12,
  },
  close: { width: 44, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
  cross: { fontFamily, fontSize: 15, color: '#666' },
  icon: { width: 36, height: 36 },
  texts: { flex: 1 },
  title: { fontFamily, fontSize: 15, fontWeight: '600' },
  body: { marginTop: 2, fontFamily, fontSize: 14, lineHeight: 20, color: '#666' },
  others: { marginTop: 2, fontFamily, fontSize: 13, color: '#666' },
});
