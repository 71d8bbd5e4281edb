import * as Application from 'expo-application';
import Constants from 'expo-constants';
import { brand, modelName } from 'expo-device';
import { getLocales } from 'expo-localization';

/** What the phone says of itself and of the installed app. */
export const device = {
  /** Version name of the installed app, dotted numbers. */
  version: Application.nativeApplicationVersion ?? Constants.expoConfig?.version ?? '',
  brand: brand ?? '',
  model: modelName ?? '',
  /** Language tag of the first preferred locale; undefined when there is none. */
  locale: getLocales()[0]?.languageTag as string | undefined,
};
