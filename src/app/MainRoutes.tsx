import { NavigationContainer, type DocumentTitleOptions } from '@react-navigation/native';
import {
  createNativeStackNavigator,
  type NativeStackNavigationOptions,
} from '@react-navigation/native-stack';
import { useEffect, useState } from 'react';
import { Platform } from 'react-native';
import { lazyPage, prepare } from '@/components/lazyPage';
import { ownHeader, titleInHeader, watchTitles } from '@/components/pageHeader';
import { BackButton } from '@/components/ui/BackButton';
import { AppColor } from '@/components/ui/theme';
import { painted } from '@/platform/painted';
import { leavePages } from '@/platform/reload';
import { noteScreenChange } from '@/platform/useMoved';
import { AppName } from '@/services/constants';
import { AppEvents } from '@/services/events';
import { navigationRef, openHeldPage, type StackPage } from '@/services/navigation';
import { store } from '@/services/state';
import { keepStack, linking, lostPages } from './addresses';
import { LoginFrom } from './login/LoginFrom';
import { navigationTheme } from './navigationTheme';
import { PolicyAgreement } from './PolicyAgreement';
import { ScreenRegistry, type RootStack } from './registry';
import { roleRecord } from './roles';
import { SessionWork } from './SessionWork';

const Stack = createNativeStackNavigator<RootStack>();
/** The home page comes with the tabs. Before the login, that is the one on which most roles begin. */
const TabRoutes = lazyPage(async () => {
  const { pages } = roleRecord(store.getState().login.role).home;
  const [tabs] = await Promise.all([import('./tabs/TabRoutes'), pages[0].Screen?.preload()]);
  return tabs;
});

const titles = new Map<string, string | undefined>(
  ScreenRegistry.map(({ page, options }) => [page, options.title]),
);

/** The root navigator: the login, the tabs of the user's role, and every page of every area. */
export function MainRoutes() {
  const { run, pages } = useStackStart();
  const [lost, setLost] = useState(lostPages);
  useEffect(() => void (lost && leavePages(lost, () => setLost(0))), [lost]);
  // Ready by the time the login has gone through.
  useEffect(() => prepare([TabRoutes]), []);
  useEffect(() => (Platform.OS === 'web' ? watchTitles(nameWindow) : undefined), []);
  if (lost) return null;
  return (
    <>
      <NavigationContainer
        key={run}
        ref={navigationRef}
        initialState={pages && { routes: pages }}
        linking={Platform.OS === 'web' ? linking : undefined}
        documentTitle={documentTitle}
        theme={navigationTheme}
        onReady={() => {
          openHeldPage();
          keepStack();
        }}
        onStateChange={keepStack}
      >
        <Stack.Navigator
          initialRouteName="Login"
          screenListeners={{ focus: noteScreenChange }}
          screenOptions={Platform.OS === 'web' ? browserOptions : stackOptions}
        >
          <Stack.Screen name="TabRoutes" component={TabRoutes} options={{ headerShown: false }} />
          <Stack.Screen name="Login" component={LoginFrom} options={loginOptions} />
          {ScreenRegistry.map(({ page, component, titled, options }) => (
            <Stack.Screen
              key={page}
              name={page}
              component={component}
              options={
                titled
                  ? ({ route }) => ({ ...options, title: titled(route.params ?? {}) || options.title })
                  : options
              }
            />
          ))}
        </Stack.Navigator>
      </NavigationContainer>
      <SessionWork />
      <PolicyAgreement />
    </>
  );
}

/** Counts the stacks that a browser has started, each with the pages that it begins with. */
function useStackStart() {
  const [start, setStart] = useState<{ run: number; pages?: StackPage[] }>({ run: 0 });
  useEffect(
    () =>
      AppEvents.addListener('StackStarted', (pages) =>
        setStart(({ run }) => ({ run: run + 1, pages: pages as StackPage[] })),
      ),
    [],
  );
  return start;
}

const stackOptions: NativeStackNavigationOptions = {
  animation: 'slide_from_right',
  headerBackButtonDisplayMode: 'minimal',
  headerTitleAlign: 'center',
  contentStyle: { backgroundColor: AppColor.MainGrey },
};

/** A browser has no header of the system's. */
const browserOptions: NativeStackNavigationOptions = {
  ...stackOptions,
  headerLeft: ({ canGoBack, tintColor }) => (canGoBack ? <BackButton color={tintColor} /> : null),
  ...(ownHeader as NativeStackNavigationOptions),
};

const loginOptions: NativeStackNavigationOptions = {
  title: '登陆',
  animation: 'slide_from_bottom',
  headerShadowVisible: false,
  contentStyle: { backgroundColor: AppColor.ColorW },
};

/** What is in front inside a page may have no title of its own. */
const documentTitle = {
  formatter(options, route) {
    const root = navigationRef.getRootState();
    const title =
      titleInHeader(route) || options?.title || (root && titles.get(root.routes[root.index].name));
    return title ? `${title} - ${AppName}` : AppName;
  },
} satisfies DocumentTitleOptions;

async function nameWindow() {
  await painted();
  if (!navigationRef.isReady()) return;
  const title = documentTitle.formatter(navigationRef.getCurrentOptions(), navigationRef.getCurrentRoute());
  if (document.title !== title) document.title = title;
}
