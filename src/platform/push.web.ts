/** A browser has no push service. */
const nothing = () => undefined;

export const startPush = nothing;
export const setPushAlias = nothing;
export const setPushBadge = nothing;
export const onPush = () => nothing;
