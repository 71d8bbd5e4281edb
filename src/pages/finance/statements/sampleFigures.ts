/** Nobody's figures. They show what a statement looks like until the server has one to give. */

/** Of the month, and of the year. */
export const income = {
  revenue: [1_045_297.32, 11_486_310.58],
  cost: [812_406.75, 9_023_845.16],
  selling: [68_215.4, 742_906.33],
  administration: [53_180.26, 611_482.9],
  financing: [-1_328.5, -9_872.14],
} as const;

export const assets = {
  货币资金: 2_318_406.52,
  应收账款: 5_442_411.6,
  存货: 2_203_987.19,
  固定资产: 412_870,
  其他资产: 94_251.4,
};
export const debts = { 应付账款: 3_986_214.05, 其他应付款: 187_430.26, 其他负债: -5_300 };

/** At the end of the period, and at the start of the year. */
export const expenses = {
  selling: [742_906.33, 0],
  administration: [611_482.9, 0],
  financing: [-9_872.14, 0],
} as const;
