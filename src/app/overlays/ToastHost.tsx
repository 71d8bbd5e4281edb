import { useEffect } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { FadeIn } from '@/components/ui/FadeIn';
import { Icon, type IconName } from '@/components/ui/Icon';
import { Text } from '@/components/ui/Text';
import { AppColor, fontSizeMap, radius, space } from '@/components/ui/theme';
import { useAppInFront } from '@/platform/appInFront';
import { hold, useRead } from '@/platform/held';
import { TopLayer } from '@/platform/TopLayer';
import { AppEvents, type ToastMessage } from '@/services/events';

interface Look {
  icon: IconName;
  iconColor: string;
  color: string;
}

const warningColor = '#e6a23c';

const looks: Record<NonNullable<ToastMessage['type']>, Look> = {
  success: { icon: 'ant/check-circle', iconColor: AppColor.colorGreen, color: AppColor.ColorB },
  error: { icon: 'ant/close-circle', iconColor: AppColor.colorRed, color: AppColor.colorRed },
  warning: { icon: 'ant/exclamation-circle', iconColor: warningColor, color: warningColor },
  info: { icon: 'ant/info-circle', iconColor: AppColor.MianColor, color: AppColor.MianColor },
};

type Shown = ToastMessage & { id: number };

/** A toast may be asked for before any screen exists, so the list is kept outside of the component. */
export const toasts = hold<readonly Shown[]>([]);
let count = 0;

AppEvents.addListener('ShowToast', (message) => {
  // Said again, it stays as long as if it were said once more.
  const others = toasts.value.filter(({ text }) => text !== message.text);
  toasts.set([...others, { ...message, id: ++count }]);
});

const hide = (id: number) => toasts.set(toasts.value.filter((toast) => toast.id !== id));

/** Shows the app's toasts in the middle of the screen, one below the other. Their time begins once the user can see them. */
export function ToastHost() {
  const shown = useRead(toasts);
  if (!useAppInFront() || !shown.length) return null;
  return (
    <TopLayer>
      <View style={styles.place} pointerEvents="box-none">
        {shown.map((toast) => (
          <Toast key={toast.id} {...toast} />
        ))}
      </View>
    </TopLayer>
  );
}

/** Longer ones than "审核失败，请重试" take longer to read. */
const timeFor = (text: string) => Math.min(8000, Math.max(2000, 200 * text.length));

function Toast({ id, text = '提示内容', type = 'info', duration = timeFor(text) }: Shown) {
  useEffect(() => {
    const timer = setTimeout(hide, duration, id);
    return () => clearTimeout(timer);
  }, [id, duration]);
  const look = looks[type] ?? looks.info;
  return (
    <FadeIn style={styles.limits}>
      <Pressable onPress={() => hide(id)} role="alert" style={styles.box}>
        <Icon name={look.icon} size={18} color={look.iconColor} />
        <Text style={[styles.text, { color: look.color }]}>{text}</Text>
      </Pressable>
    </FadeIn>
  );
}

const styles = StyleSheet.create({
  place: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.sm,
    paddingHorizontal: 40,
  },
  limits: { maxWidth: '100%' },
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.sm,
    paddingHorizontal: space.lg,
    paddingVertical: space.md,
    borderRadius: radius.lg,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: AppColor.LightGrey,
    backgroundColor: AppColor.ColorW,
  },
  text: { flexShrink: 1, fontSize: fontSizeMap.md, lineHeight: 22 },
});
