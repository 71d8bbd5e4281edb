/** A phone shows the app once. */
export const onStoredElsewhere = (_key: string, _heard: () => void) => () => undefined;
