import type { Role } from './state/login';

type Roles = readonly Role[];

/** Who sees or does something. The manager and the accountants see whatever the others do. */
export const financeRole: Roles = ['admin', 'finance'];
/** Who approves what is sold, and what is bought. */
export const busRole: Roles = [...financeRole, 'busadmin'];
export const purRole: Roles = [...financeRole, 'puradmin'];

export const sales: Roles = [...busRole, 'bus'];
export const purchasing: Roles = [...purRole, 'pur'];
export const warehouse: Roles = [...financeRole, 'houqin'];
/** Who takes part in processing goods. */
export const workshop: Roles = [...purchasing, 'houqin'];
/** Who trades himself, or looks at all trade. */
export const traders: Roles = [...financeRole, 'bus', 'pur'];
/** Everybody but the warehouse. */
export const office: Roles = [...sales, 'pur', 'puradmin'];
export const everyone: Roles = [...office, 'houqin'];

/** A post that the app doesn't know belongs to none. */
export const belongsTo = (group: readonly string[], role: string) => group.includes(role);
