import { useNavigation } from '@react-navigation/native';
import {
  createNativeStackNavigator,
  type NativeStackNavigationOptions,
  type NativeStackNavigationProp,
} from '@react-navigation/native-stack';
import { useImperativeHandle, useLayoutEffect, useRef, type ReactElement, type Ref } from 'react';
import { Platform, Pressable, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { showError } from '@/services/constants';
import { Icon } from '../ui/Icon';
import { usePageInsets } from '../ui/pageInsets';
import { Text } from '../ui/Text';
import { AppColor, fontSizeMap, space } from '../ui/theme';

type InnerRoutes = Record<string, undefined>;

const Stack = createNativeStackNavigator<InnerRoutes>();

interface HeaderRightProps {
  filter?: () => void;
  more?: () => void;
  filterOpen?: boolean;
  createOpen?: boolean;
  color?: string;
}

/** The buttons of a list's header. A closed feature has no button on Android and answers with a refusal elsewhere. */
export function HeaderRight({
  filter,
  more,
  filterOpen = false,
  createOpen = false,
  color = AppColor.ColorB,
}: HeaderRightProps) {
  const android = Platform.OS === 'android';
  return (
    <View style={styles.buttons}>
      {filter && (filterOpen || !android) && (
        <Pressable
          accessibilityRole="button"
          hitSlop={space.sm}
          onPress={() => showError(filter, filterOpen)}
          style={styles.button}
        >
          <Text style={{ color }}>筛选</Text>
          <Icon name="ion/filter" size={fontSizeMap.sm} color={color} />
        </Pressable>
      )}
      {more && !android && (
        <Pressable
          accessibilityRole="button"
          accessibilityLabel="更多"
          hitSlop={space.sm}
          onPress={() => showError(more, createOpen)}
        >
          <Icon name="ion/ellipsis-horizontal" size={fontSizeMap.xl} color={color} />
        </Pressable>
      )}
    </View>
  );
}

export interface FilterMainRouteProps {
  /** The list, and its name inside the page. */
  list: ReactElement;
  name: string;
  drawer: ReactElement;
  drawerName: string;
  filterOpen?: boolean;
  /** What the header's filter button does; without a text it opens the drawer. None leaves the button out. */
  filter?: (() => void) | null;
  more?: () => void;
  color?: string;
  animation?: NativeStackNavigationOptions['animation'];
  /** The user may not see this list. */
  ViewState?: boolean;
  ref?: Ref<FrameHandle>;
}

export interface FrameHandle {
  openDrawer: () => void;
}

/** A list page: a small stack of its own with the list and its filter drawer, and the buttons in the page's header. */
export function FilterMainRoute({
  list,
  name,
  drawer,
  drawerName,
  filterOpen = false,
  filter,
  more,
  color,
  animation = 'slide_from_right',
  ViewState = false,
  ref,
}: FilterMainRouteProps) {
  const host = useNavigation();
  const inner = useRef<FrameHandle>(null);
  const openDrawer = () => inner.current?.openDrawer();
  useImperativeHandle(ref, () => ({ openDrawer }));

  const actions = useRef({ filter, more });
  useLayoutEffect(() => {
    actions.current = { filter, more };
  });
  const hasFilter = filter !== null;
  const hasMore = !!more;
  useLayoutEffect(() => {
    host.setOptions({
      ...(ViewState && { headerShown: true }),
      headerRight: () =>
        ViewState ? null : (
          <HeaderRight
            filter={hasFilter ? () => (actions.current.filter ?? openDrawer)() : undefined}
            more={hasMore ? () => actions.current.more?.() : undefined}
            filterOpen={filterOpen}
            color={color}
          />
        ),
    });
  }, [host, ViewState, hasFilter, hasMore, filterOpen, color]);

  if (ViewState) return <NoPermission />;
  return (
    <Stack.Navigator screenOptions={{ headerShown: false, animation, animationDuration: 400 }}>
      <Stack.Screen name={name} options={{ animation: 'none' }}>
        {() => (
          <>
            <DrawerDoor ref={inner} drawerName={drawerName} />
            {list}
          </>
        )}
      </Stack.Screen>
      <Stack.Screen name={drawerName}>{() => <FilterBottomDrawer>{drawer}</FilterBottomDrawer>}</Stack.Screen>
    </Stack.Navigator>
  );
}

/** Lets the page, which stands outside the inner stack, open the drawer in it. */
function DrawerDoor({ ref, drawerName }: { ref: Ref<FrameHandle>; drawerName: string }) {
  const navigation = useNavigation<NativeStackNavigationProp<InnerRoutes>>();
  useImperativeHandle(ref, () => ({ openDrawer: () => navigation.navigate(drawerName) }), [
    navigation,
    drawerName,
  ]);
  return null;
}

export function FilterBottomDrawer({ children }: { children: ReactElement }) {
  const navigation = useNavigation();
  const { top } = usePageInsets();
  return (
    <View style={[styles.drawer, { paddingTop: top }]}>
      <View style={styles.top}>
        <Pressable
          accessibilityRole="button"
          accessibilityLabel="关闭筛选"
          hitSlop={space.sm}
          onPress={() => navigation.goBack()}
          style={styles.close}
        >
          <Icon name="ion/close" size={fontSizeMap.lg} />
        </Pressable>
      </View>
      {children}
    </View>
  );
}

export function NoPermission() {
  return (
    <SafeAreaView style={styles.noPermission}>
      <Text style={styles.refusal}>您没有权限查看此页面。</Text>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', alignItems: 'center', gap: space.md, marginRight: space.xs },
  button: { flexDirection: 'row', alignItems: 'center', gap: 2 },
  drawer: { flex: 1, backgroundColor: AppColor.ColorW },
  top: {
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: AppColor.LightGrey,
    padding: space.sm,
  },
  close: {
    alignSelf: 'flex-start',
    padding: 3,
    borderRadius: 4,
    backgroundColor: AppColor.LightGreyBackground,
  },
  noPermission: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  refusal: { fontSize: fontSizeMap.lg, color: AppColor.ColorGrey },
});
