/** A phone shows the app once. */
export const onStoredElsewhere = (_heard: () => void, _key?: string) => () => undefined;
