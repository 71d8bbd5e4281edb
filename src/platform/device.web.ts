import Constants from 'expo-constants';

/** A browser has no installed app and tells neither brand nor model. */
export const device = {
  version: Constants.expoConfig?.version ?? '',
  brand: '',
  model: '',
  locale: navigator.language as string | undefined,
};
