/** A phone's editor loads pictures without the session. */
export const withPictures = (html: string) => html;
