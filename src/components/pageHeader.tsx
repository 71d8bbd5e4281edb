import { getHeaderTitle, Header, HeaderTitle, type HeaderOptions } from '@react-navigation/elements';
import { NavigationRouteContext, useNavigation, type Route } from '@react-navigation/native';
import {
  memo,
  useContext,
  useLayoutEffect,
  type ComponentProps,
  type DependencyList,
  type ReactNode,
} from 'react';
import { Platform, type TextStyle } from 'react-native';
import { shallowEqual } from 'react-redux';
import { hold, useRead } from '@/platform/held';
import { beginningOf } from '@/services/format';
import { space } from './ui/theme';

interface Shown {
  title?: string;
  titleStyle?: TextStyle;
  right?: ReactNode;
}

/**
 * What the open pages of a browser have in their headers, by the key of their route. Given to the navigator as options, it
 * would draw every open page's frame anew.
 */
const headers = hold<Record<string, Shown>>({});
const inBrowser = Platform.OS === 'web';

function put(key: string, part: Shown): void {
  const { [key]: before, ...others } = headers.value;
  const now = { ...before, ...part };
  headers.set(now.title || now.right ? { ...others, [key]: now } : others);
}

/** There is none outside a navigator. */
const useRouteKey = () => useContext(NavigationRouteContext)?.key ?? '';

/**
 * On phones the navigator (@react-navigation/core 7.25.3) keeps the headers. A page that is drawn ahead has none: it
 * gets another `navigation` when it opens.
 */
function tellNavigator(
  navigation: { getState: () => object | undefined; setOptions: (options: object) => void },
  key: string,
  options: object,
): void {
  const { preloadedRoutes = [] }: { preloadedRoutes?: { key: string }[] } = navigation.getState() ?? {};
  if (!preloadedRoutes.some((route) => route.key === key)) navigation.setOptions(options);
}

/** Names a page by what it shows. Without a title it keeps that of the route table. */
export function useTitle(name = '', titleStyle?: TextStyle): void {
  const title = beginningOf(name, 100);
  const navigation = useNavigation();
  const key = useRouteKey();
  useLayoutEffect(() => () => put(key, { title: undefined }), [key]);
  useLayoutEffect(() => {
    if (!title) return;
    if (inBrowser) put(key, { title, titleStyle });
    else tellNavigator(navigation, key, { title, ...(titleStyle && { headerTitleStyle: titleStyle }) });
  }, [navigation, key, title, titleStyle]);
}

/** Puts buttons into the page's header, and new ones when what they depend on has changed. */
export function useHeaderRight(draw: () => ReactNode, dependencies: DependencyList): void {
  const navigation = useNavigation();
  const key = useRouteKey();
  useLayoutEffect(() => () => put(key, { right: undefined }), [key]);
  useLayoutEffect(() => {
    const right = draw();
    if (inBrowser) put(key, { right });
    else tellNavigator(navigation, key, { headerRight: right ? () => right : undefined });
  }, [navigation, key, ...dependencies]); // eslint-disable-line react-hooks/exhaustive-deps -- the caller's are checked there
}

/** Calls when a page in a browser has another title. */
export const watchTitles = headers.subscribe;
export const titleInHeader = (route: Route<string> | undefined) => route && headers.value[route.key]?.title;

/** Nobody asks for its size: telling it would draw the header once more. */
function Title({ children, style, onLayout: _, ...props }: ComponentProps<typeof HeaderTitle>) {
  const key = useRouteKey();
  const { title = children, titleStyle } = useRead(headers, (all) => all[key]) ?? {};
  return (
    <HeaderTitle {...props} style={[style, titleStyle]}>
      {title}
    </HeaderTitle>
  );
}

function Right() {
  const key = useRouteKey();
  return useRead(headers, (all) => all[key]?.right);
}

interface PageHeaderProps {
  options: HeaderOptions & { title?: string };
  route: Route<string>;
  back?: ComponentProps<typeof Header>['back'];
}

/** Stands as it is unless it would look different: a navigator draws its headers at every move inside a page. */
const PageHeader = memo(
  function PageHeader({ options, route, back }: PageHeaderProps) {
    return <Header {...options} back={back} title={getHeaderTitle(options, route.name)} />;
  },
  (before, now) =>
    before.route.key === now.route.key &&
    !before.back === !now.back &&
    shallowEqual(before.options, now.options),
);

/** Only a browser knows this width; on phones, the few headers that the app draws itself have short titles. */
const side = inBrowser ? { minWidth: 'max-content' } : {};

/**
 * For the headers that the app draws itself: the title stands in the true middle, and gives way to the actions beside
 * it. Those bring room of their own.
 */
export const ownHeader = {
  header: (props: PageHeaderProps) => <PageHeader {...props} />,
  headerLeftContainerStyle: { paddingLeft: space.xs, ...side },
  headerRightContainerStyle: { paddingRight: space.xs, ...side },
  headerTitleContainerStyle: { flexShrink: 1, maxWidth: '100%' as const, marginHorizontal: space.xs },
  ...(inBrowser && {
    headerTitle: (props: ComponentProps<typeof HeaderTitle>) => <Title {...props} />,
    headerRight: () => <Right />,
  }),
};
