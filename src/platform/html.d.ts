/** The text of a page, with its scripts in it. */
declare module '*.html' {
  const text: string;
  export default text;
}
