/** "denied" may still be asked for; "blocked" can be changed in the system settings only. */
export type PermissionState = 'granted' | 'limited' | 'denied' | 'blocked';

export const allows = (state: PermissionState) => state === 'granted' || state === 'limited';

export interface Explanation {
  title: string;
  message: string;
}
