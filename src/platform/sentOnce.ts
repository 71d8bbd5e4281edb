import { Platform } from 'react-native';

/** Marks a change for Android, which might send it twice else. The mark stays on the phone: `plugins/withOneSending`. */
export const sentOnce: Record<string, string> = Platform.OS === 'android' ? { 'Sent-Once': 'yes' } : {};
