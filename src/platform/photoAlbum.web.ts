/** A browser has no album; what it takes with the camera stays where the camera has put it. */
export async function addToAlbum(_uri: string): Promise<void> {}
