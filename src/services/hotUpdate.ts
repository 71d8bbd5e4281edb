import { createContext } from 'react';
import { Platform } from 'react-native';
import { settings } from './settings';

export const UpdateAppKeys = settings.updateKeys;

/** Client of the hot-update service. Without strategies it never checks, downloads or switches by itself. */
export const UpdateClient = {
  appKey: Platform.OS === 'android' ? UpdateAppKeys.android : UpdateAppKeys.ios,
  updateStrategy: null,
  checkStrategy: null,
};

export const UpdateProvider = createContext(UpdateClient);
