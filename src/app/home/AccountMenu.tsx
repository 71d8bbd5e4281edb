/*
 * Shows the signed-in user, the accounts to switch to, the settings and the logout in one
 * scrolling column. The store's main account number decides which of two forms it takes: when
 * empty, the user is on the main account and the other accounts are requested and listed;
 * otherwise a row leads back to the main account. Whether the list is unfolded is local state,
 * which also drives the turning arrow.
 */
import { useEffect, useRef, useState } from 'react';
import { Animated, Easing, Image, Platform, Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Deed } from '@/components/ui/Deed';
import { Icon, type IconName } from '@/components/ui/Icon';
import { Retry } from '@/components/ui/Retry';
import { Text } from '@/components/ui/Text';
import { AppColor, space } from '@/components/ui/theme';
import { once } from '@/components/useLoader';
import { useRequest } from '@/components/useRequest';
import { AppLogo, AppSlogan, AppVersion } from '@/services/constants';
import { openPage } from '@/services/navigation';
import { endSession } from '@/services/session';
import { useSlice, useUser } from '@/services/state';
import { GetHomeQieHuanList, returnToMain, switchTo } from './accounts';

/** The account menu in the home's side drawer. */
export function AccountMenu() {
  const { top, bottom } = useSafeAreaInsets();
  const { UserName } = useUser();
  const { MainUserNo } = useSlice('Last_info');
  // Starts unfolded, so the arrow makes its first half turn as soon as the menu is mounted.
  const [open, setOpen] = useState(true);
  // A retry comes back from the request; its button shows only while the list is unfolded.
  const { accounts, retry } = useSubAccounts(MainUserNo);

  return (
    <ScrollView
      contentContainerStyle={[styles.content, { paddingTop: top, paddingBottom: bottom + space.lg }]}
    >
      <View style={styles.greeting}>
        <View style={styles.ring}>
          <Image source={AppLogo} style={styles.logo} />
          <View style={styles.online} />
        </View>
        <Text kind="pageTitle" numberOfLines={1} style={styles.name}>
          Hi~,{UserName}
        </Text>
      </View>
      <Row
        icon="material/account-switch-outline"
        title="切换账号"
        end={<Arrow up={open} />}
        onPress={() => setOpen(!open)}
      />
      {open &&
        accounts.map(({ UserNo, Name }) => (
          <Row key={UserNo} acts title={Name} onPress={() => switchTo(UserNo)} />
        ))}
      {open && retry && <Retry onRetry={retry} />}
      {MainUserNo !== '' && <Row acts title="返回主账号" strong onPress={returnToMain} />}
      <Row icon="ion/settings-outline" title="设置" end={forward} onPress={() => openPage('SettingPage')} />
      <Row acts icon="ion/log-out-outline" title="退出登陆" end={forward} onPress={endSession} />
      <View style={styles.footer}>
        <Text kind="note">App Version {AppVersion}</Text>
        <Text kind="note">{AppSlogan}</Text>
      </View>
    </ScrollView>
  );
}

/** Only the main account can switch into others. */
function useSubAccounts(MainUserNo: string) {
  const isMain = MainUserNo === '';
  // Without a request function there is nothing to ask for, yet the hook itself still runs on each
  // render, as React requires.
  const { content, retry } = useRequest(isMain ? GetHomeQieHuanList : undefined, once);
  // An empty list stands in while nothing has arrived and for accounts other than the main one, so
  // the menu can map over it unchecked.
  const accounts = (isMain && content) || [];
  return { accounts, retry };
}

interface RowProps {
  title: string;
  icon?: IconName;
  end?: React.ReactNode;
  strong?: boolean;
  /**
   * Set on rows that change the account or end the session; these are built on Deed. Rows that
   * merely unfold the list or open a page use a plain Pressable.
   */
  acts?: boolean;
  /**
   * Row calls this without the press event, so functions handed over directly, such as the logout,
   * receive no argument.
   */
  onPress: () => void;
}

function Row({ title, icon, end, strong = false, acts, onPress }: RowProps) {
  const Button = acts ? Deed : Pressable;
  return (
    <Button
      accessibilityRole="button"
      onPress={() => onPress()}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      <View style={styles.icon}>{icon && <Icon name={icon} size={20} color={AppColor.Color6} />}</View>
      <Text
        kind="title"
        tone={strong ? 'blue' : 'plain'}
        strong={strong}
        numberOfLines={1}
        style={styles.title}
      >
        {title}
      </Text>
      {end}
    </Button>
  );
}

/**
 * One element shared by several rows. It may stand below the menu because it is read when the menu
 * renders, after the module has loaded.
 */
const forward = <Icon name="ion/chevron-forward" size={16} color={AppColor.ColorGrey} />;

/** Turns on in the same direction at every change. */
function Arrow({ up }: { up: boolean }) {
  const [turn] = useState(() => new Animated.Value(0));
  // Even means the arrow points down, odd means up. The number never falls, which keeps the
  // direction of turning the same. A ref holds it, since a change needs no render of its own.
  const halfTurns = useRef(0);
  useEffect(() => {
    // Mounted open: 0 is even, so down equals up and the count goes to 1, or 180 degrees. Folding
    // makes it 2, or 360, and unfolding again 3, or 540.
    const down = halfTurns.current % 2 === 0;
    // If the effect runs again with the same value, the parity already fits and no extra half turn
    // is added.
    if (down === up) halfTurns.current++;
    Animated.timing(turn, {
      toValue: halfTurns.current,
      duration: 300,
      easing: Easing.bezier(0.25, 0.1, 0.25, 1),
      useNativeDriver: Platform.OS !== 'web',
    }).start();
  }, [up, turn]);
  // Values beyond 1 continue the line, as interpolation extends past its range by default;
  // clamping would stop the arrow at 180 degrees.
  const rotate = turn.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '180deg'] });
  return (
    <Animated.View style={{ transform: [{ rotate }] }}>
      <Icon name="ion/chevron-down" size={16} color={AppColor.ColorGrey} />
    </Animated.View>
  );
}

/**
 * The content grows to at least the height of the screen, and the footer's automatic top margin
 * takes up what is left. On a short menu the footer thus sits at the bottom; on a long one it
 * follows the rows.
 */
const styles = StyleSheet.create({
  content: { flexGrow: 1, backgroundColor: AppColor.ColorW },
  greeting: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.md,
    paddingHorizontal: space.lg,
    paddingVertical: space.xl,
  },
  ring: {
    width: 48,
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: AppColor.Color6,
    borderRadius: 24,
    backgroundColor: AppColor.ColorW,
  },
  logo: { width: 32, height: 32 },
  online: {
    position: 'absolute',
    right: 1,
    bottom: 1,
    width: 10,
    height: 10,
    borderWidth: 1,
    borderColor: AppColor.ColorW,
    borderRadius: 5,
    backgroundColor: AppColor.colorGreen,
  },
  name: { flex: 1 },
  row: {
    height: 48,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.md,
    marginHorizontal: space.lg,
    borderBottomWidth: 1,
    borderBottomColor: AppColor.borderColor,
  },
  pressed: { opacity: 0.6 },
  icon: { width: 20 },
  title: { flex: 1 },
  footer: { alignItems: 'center', gap: space.xs, marginTop: 'auto', paddingTop: space.xl },
});
