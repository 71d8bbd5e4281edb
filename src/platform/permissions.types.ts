/** "denied" may still be asked for; "blocked" can be changed in the system settings only. */
export type PermissionState = 'granted' | 'limited' | 'denied' | 'blocked';

export interface Explanation {
  title: string;
  message: string;
}
