import { documentDirectory } from 'expo-file-system/legacy';

/** Address of the app's documents folder, ending in "/". */
export const documentsFolder = documentDirectory ?? '';
