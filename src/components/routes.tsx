import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import type { ComponentType } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { lazyPage, type LazyPage } from './lazyPage';
import { Text } from './ui/Text';
import { headStarts, preparePage, type PageKey, type PageParams } from '@/services/navigation';
import { AppColor, space } from './ui/theme';

/** A page of the root stack. Its code loads when it is first opened. */
export interface ScreenRoute<Key extends string = string, Params = unknown> {
  page: Key;
  component: ComponentType;
  name: string;
  options: NativeStackNavigationOptions;
  /** Names the page by what it is opened with, before its code has come. */
  titled?: (params: PageParams) => string | undefined;
  /** Only a type: what the page is opened with. */
  takes?: [Params];
}

/**
 * The page's module gives its screen as the default export. That stays `unknown` here, because screens open pages by
 * key, and the keys are read from these very tables.
 */
export type Load<Params = unknown> = (() => Promise<{ default: unknown }>) & { takes?: [Params] };
type Options = NativeStackNavigationOptions & Partial<Pick<ScreenRoute, 'name' | 'titled'>>;
type RowOptions<Params> = Options & { takes?: [Params] };

/**
 * Names what a page is opened with: `takes<{ url: string }>()`. The page reads it with `usePageParams`. Where that says what
 * the page is called: `takes<{ name: string }>(({ name }) => name)`.
 */
export const takes = <Params extends object | undefined>(
  titled?: (params: Partial<NonNullable<Params>>) => string | undefined,
): RowOptions<Params> => ({ titled: titled as ScreenRoute['titled'] });

/** A line below the header. */
export const shadow: Options = { headerShadowVisible: true };
export const noHeader: Options = { headerShown: false };
export const noBackButton: Options = { headerBackVisible: false };
export const noBackSwipe: Options = { gestureEnabled: false };
/** The swipe back may start anywhere on the page. */
export const fullScreenSwipe: Options = { gestureEnabled: true, fullScreenGestureEnabled: true };
/** On an iPhone such a page would have no way back. */
export const modal: Options = {
  presentation: Platform.OS === 'android' ? 'modal' : 'card',
  animation: 'slide_from_right',
};
export const blueHeader: Options = {
  headerStyle: { backgroundColor: AppColor.MianColor },
  headerTitleStyle: { color: AppColor.ColorW },
  headerTintColor: AppColor.ColorW,
};

interface OpenedPage {
  route?: { name: string; params?: PageParams };
}

const screens = new Map<string, LazyPage<OpenedPage>>();
const titles = new Map<string, string>();

/** What a page is called while nothing names what it shows. */
export const titleOfPage = (key: string) => titles.get(key) ?? '';

/** The page of a key, to be loaded before it is opened. */
export const pageToCome = (key: PageKey) => ({
  preload: async () => {
    const screen = screens.get(key);
    if (!screen) return;
    await screen.preload();
    preparePage(key);
  },
});

/** The create form of a document type that has none yet. */
export const addForm: Load<{ samples?: boolean } | undefined> = () => import('./AddForm');

/**
 * One row of an area's table: `page('About', '关于我们', () => import('./About'))`. `name` is given where it differs from the
 * title. A page without a screen is not open yet: it shows its title only, and may be opened with anything.
 */
export function page<Key extends string, Params extends object | undefined = undefined>(
  key: Key,
  title: string,
  load: Load<Params>,
  ...options: RowOptions<Params>[]
): ScreenRoute<Key, Params>;
export function page<Key extends string>(
  key: Key,
  title: string,
  ...options: Options[]
): ScreenRoute<Key, object | undefined>;
export function page(key: string, title: string, ...rest: (Load<unknown> | Options)[]): ScreenRoute {
  const load = rest.find((entry) => typeof entry === 'function');
  const {
    name = title,
    titled,
    ...options
  }: Options = Object.assign({ headerShadowVisible: false }, ...rest.filter((entry) => entry !== load));
  const titleInHeader = title !== '' && options.headerShown !== false;
  titles.set(key, title || name);
  const screen = load && lazyPage(load as () => Promise<{ default: ComponentType<OpenedPage> }>);
  if (screen) {
    screens.set(key, screen);
    headStarts.set(key, (params) => screen.ahead({ route: { name: key, params } }));
  }
  return {
    page: key,
    component: screen ?? titleOnly(titleInHeader ? '' : title || name),
    name,
    titled,
    options: { title, ...options },
  };
}

export const titleOnly = (title: string) =>
  function TitleOnly() {
    return <View style={styles.page}>{title !== '' && <Text style={styles.title}>{title}</Text>}</View>;
  };

const styles = StyleSheet.create({
  page: { flex: 1, padding: space.lg },
  title: { textAlign: 'center', fontSize: 17, fontWeight: '600' },
});
