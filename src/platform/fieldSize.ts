/** Letters in fields may be as small as the design has them. */
export const leastFieldSize = 0;
