/** A phone's editor runs nothing, and loads pictures without the session. */
export const withPictures = (html: string) => html;
