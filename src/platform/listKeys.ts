import type { RefObject } from 'react';
import type { ViewInstance } from 'react-native';

/** A phone's list has no keys to listen to. */
export const useListKeys = (): RefObject<ViewInstance | null> | undefined => undefined;
