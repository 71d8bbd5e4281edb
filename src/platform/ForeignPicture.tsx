export interface ForeignPictureProps {
  uri: string;
  alt?: string;
  /** As written in the text; the picture's own where there is none. */
  width?: string | number;
  /** It is no wider than this. */
  room: number;
}

/** Pictures on a phone are loaded without the session: none needs a place of its own. */
export const isForeign = (_address: string) => false;
export const ForeignPicture = (_: ForeignPictureProps) => null;
