export interface ForeignPictureProps {
  uri: string;
  alt?: string;
  /** As written in the text; the picture's own where there is none. */
  width?: string | number;
}
