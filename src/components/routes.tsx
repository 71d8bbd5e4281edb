import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import type { ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import { lazyPage } from './lazyPage';
import { Text } from './ui/Text';
import { AppColor, space } from './ui/theme';

/** A page of the root stack. Its code loads when it is first opened. */
export interface ScreenRoute<Key extends string = string> {
  page: Key;
  component: ComponentType;
  name: string;
  options: NativeStackNavigationOptions;
}

/**
 * The page's module gives its screen as the default export. That stays `unknown` here, because screens open pages by
 * key, and the keys are read from these very tables.
 */
type Load = () => Promise<unknown>;
type Options = NativeStackNavigationOptions & { name?: string };

export const noShadow: Options = { headerShadowVisible: false };
export const noHeader: Options = { headerShown: false };
export const noBackButton: Options = { headerBackVisible: false };
export const noBackSwipe: Options = { gestureEnabled: false };
/** The swipe back may start anywhere on the page. */
export const fullScreenSwipe: Options = { gestureEnabled: true, fullScreenGestureEnabled: true };
export const modal: Options = { presentation: 'modal', animation: 'slide_from_right' };
export const blueHeader: Options = {
  headerStyle: { backgroundColor: AppColor.MianColor },
  headerTitleStyle: { color: AppColor.ColorW },
  headerTintColor: AppColor.ColorW,
};

/** The page of one document, which stands in the same module as the list of its type. */
export const detail =
  (load: () => Promise<{ Detail: unknown }>): Load =>
  () =>
    load().then(({ Detail }) => ({ default: Detail }));

/** The create form of a document type that has none yet. */
export const addForm: Load = () => import('./AddForm');

/**
 * One row of an area's table: `page('RuKu', '入库单', () => import('./goodsReceipts'), noShadow)`. A page without a
 * screen shows its title only. `name` is given where it differs from the title.
 */
export function page<Key extends string>(
  key: Key,
  title: string,
  ...rest: [Load, ...Options[]] | Options[]
): ScreenRoute<Key> {
  const load = typeof rest[0] === 'function' ? rest[0] : undefined;
  const { name = title, ...options }: Options = Object.assign({}, ...(load ? rest.slice(1) : rest));
  const titleInHeader = title !== '' && options.headerShown !== false;
  return {
    page: key,
    component: load
      ? lazyPage(load as () => Promise<{ default: ComponentType }>)
      : titleOnly(titleInHeader ? '' : title || name),
    name,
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
