/** One picture of the gallery. */
export interface GalleryImage {
  /** Complete address, on the phone or on the web server. */
  uri: string;
  fileName?: string;
}

export interface Gallery {
  images: readonly GalleryImage[];
  /** Where it opens. */
  first: number;
}

/** What the gallery shows, and where it opens, when some of the pictures could not be loaded. */
export function galleryAt(
  images: readonly GalleryImage[],
  failed: ReadonlySet<string>,
  index: number,
): Gallery {
  const loaded = ({ uri }: GalleryImage) => !failed.has(uri);
  return {
    images: images.filter(loaded),
    first: images.slice(0, index).filter(loaded).length,
  };
}
