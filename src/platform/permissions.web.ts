import type { Explanation, PermissionState } from './permissions.types';

export type { Explanation, PermissionState };

// A browser asks by itself, at the moment when a page uses the camera or a file.

export type PermissionName = 'camera' | 'album';

export const checkPermission = async (_name: PermissionName): Promise<PermissionState> => 'granted';
export const askFor = async (
  _name: PermissionName,
  _explanation?: Explanation,
): Promise<PermissionState | null> => 'granted';
export const allows = (state: PermissionState) => state === 'granted' || state === 'limited';
export const openSystemSettings = async () => undefined;
