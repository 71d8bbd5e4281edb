import type { RefObject } from 'react';
import type { View } from 'react-native';

/** A phone's list has no keys to listen to. */
export const useListKeys = (): RefObject<View | null> | undefined => undefined;
