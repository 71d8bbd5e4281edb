/** Phones have the app's code with them, and connections enough. */
export const inTurn = <Reply>(send: () => Promise<Reply>, _isChange?: boolean): Promise<Reply> => send();
