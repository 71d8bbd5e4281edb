import type { ForeignPictureProps } from './ForeignPicture.types';

/** Pictures on a phone are loaded without the session: none needs a place of its own. */
export const isForeign = (_address: string) => false;
export const ForeignPicture = (_: ForeignPictureProps) => null;
