import {
  useFocusEffect,
  useNavigation,
  useNavigationState,
  usePreventRemove,
} from '@react-navigation/native';
import {
  createNativeStackNavigator,
  type NativeStackNavigationOptions,
  type NativeStackNavigationProp,
} from '@react-navigation/native-stack';
import { useCallback, useImperativeHandle, useMemo, useRef, type ReactElement, type Ref } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { showError } from '@/services/constants';
import { prepare, useOpening } from '../lazyPage';
import { useHeaderRight } from '../pageHeader';
import { usePageInsets } from '../ui/pageInsets';
import { IconButton, WordButton } from '../ui/Press';
import { AppColor, ink } from '../ui/theme';
import { useSteady } from '@/platform/useSteady';
import { useLeave } from '../useLeave';
import { DrawerPage } from './filters/drawerForm';

type InnerRoutes = Record<string, undefined>;

const Stack = createNativeStackNavigator<InnerRoutes>();

interface HeaderRightProps {
  filter?: () => void;
  more?: () => void;
  filterOpen?: boolean;
  createOpen?: boolean;
  /** A filter is in force, which its button shows. */
  filtering?: boolean;
  tone?: keyof typeof ink;
}

/** The buttons of a list's header. A closed feature has a button on iOS only, which answers with a refusal. */
export function HeaderRight({
  filter,
  more,
  filterOpen = false,
  createOpen = false,
  filtering = false,
  tone = 'plain',
}: HeaderRightProps) {
  const refuses = Platform.OS === 'ios';
  return (
    <View style={styles.buttons}>
      {filter && (filterOpen || refuses) && (
        <WordButton
          title="筛选"
          icon="ion/filter"
          tone={filtering ? 'blue' : tone}
          onPress={() => showError(filter, filterOpen)}
        />
      )}
      {more && Platform.OS !== 'android' && (createOpen || refuses) && (
        <IconButton
          icon="ion/ellipsis-horizontal"
          label="更多"
          color={ink[tone]}
          onPress={() => showError(more, createOpen)}
        />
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
  filtering?: boolean;
  more?: () => void;
  tone?: keyof typeof ink;
  animation?: NativeStackNavigationOptions['animation'];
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
  filtering,
  more,
  tone,
  animation = 'slide_from_right',
  ref,
}: FilterMainRouteProps) {
  const inner = useRef<FrameHandle>(null);
  const openDrawer = () => inner.current?.openDrawer();
  useImperativeHandle(ref, () => ({ openDrawer }));

  const pressFilter = useSteady(() => (filter ?? openDrawer)());
  const pressMore = useSteady(() => more?.());
  const hasFilter = filter !== null;
  const hasMore = !!more;
  useHeaderRight(
    () => (
      <HeaderRight
        filter={hasFilter ? pressFilter : undefined}
        more={hasMore ? pressMore : undefined}
        {...{ filterOpen, filtering, tone }}
      />
    ),
    [hasFilter, hasMore, pressFilter, pressMore, filterOpen, filtering, tone],
  );

  return (
    <Stack.Navigator screenOptions={{ headerShown: false, animation, animationDuration: 400 }}>
      <Stack.Screen name={name} options={{ animation: 'none' }}>
        {() => (
          <>
            <DrawerDoor ref={inner} drawerName={drawerName} opens={filterOpen} />
            {list}
          </>
        )}
      </Stack.Screen>
      <Stack.Screen name={drawerName}>{() => <FilterBottomDrawer>{drawer}</FilterBottomDrawer>}</Stack.Screen>
    </Stack.Navigator>
  );
}

interface DrawerDoorProps {
  ref: Ref<FrameHandle>;
  drawerName: string;
  opens: boolean;
}

/**
 * Lets the page, which stands outside the inner stack, open the drawer in it, and close it by the arrow in its header. One that
 * opens is drawn before.
 */
function DrawerDoor({ ref, drawerName, opens }: DrawerDoorProps) {
  const navigation = useNavigation<NativeStackNavigationProp<InnerRoutes>>();
  useImperativeHandle(ref, () => ({ openDrawer: () => navigation.navigate(drawerName) }), [
    navigation,
    drawerName,
  ]);
  const isOpen = useNavigationState<InnerRoutes, boolean>(({ index }) => index > 0);
  usePreventRemove(isOpen, ({ data: { action } }) => {
    // Of two at once, the second finds the drawer closed and leaves the page.
    const closes = ['GO_BACK', 'POP'].includes(action.type) && navigation.getState().index > 0;
    if (closes) navigation.goBack();
    else navigation.dispatch(action);
  });
  useFocusEffect(
    useCallback(
      () => (opens ? prepare([{ preload: async () => navigation.preload(drawerName) }]) : undefined),
      [opens, navigation, drawerName],
    ),
  );
  return null;
}

function FilterBottomDrawer({ children }: { children: ReactElement }) {
  const { top } = usePageInsets();
  const opened = useOpening();
  // Drawn ahead, it gets another way out when it opens.
  const close = useSteady(useLeave());
  return (
    <View style={[styles.drawer, { paddingTop: top }]}>
      <IconButton icon="ion/close" label="关闭筛选" onPress={close} style={styles.close} />
      <DrawerPage value={useMemo(() => ({ opened, close }), [opened, close])}>{children}</DrawerPage>
    </View>
  );
}

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', alignItems: 'center' },
  drawer: {
    flex: 1,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: AppColor.borderColor,
    backgroundColor: AppColor.ColorW,
  },
  close: { alignSelf: 'flex-start' },
});
