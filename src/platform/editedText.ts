/** A phone's editor runs nothing, and loads pictures without the session. */
export const withPictures = (html: string) => html;

/** A phone's editor reads the clipboard itself. */
export const preparePastes = (_prepare: (html: string, plain: string) => string): void => undefined;
