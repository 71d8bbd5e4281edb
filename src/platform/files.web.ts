/** A browser keeps files in the user's own download folder, which has no address. */
export const documentsFolder = '';
