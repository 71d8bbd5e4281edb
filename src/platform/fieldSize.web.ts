/** iPhones zoom in on a field with smaller letters, and stay there. */
export const leastFieldSize = CSS.supports('-webkit-touch-callout', 'none') ? 16 : 0;
