/** Phones have the app's code with them, and see to the order themselves. */
export const inTurn = <Reply>(send: () => Promise<Reply>, _isChange?: boolean): Promise<Reply> => send();
