/**
 * Holds the catalogue of invented makers and turns it into one flat list of parts. The table is
 * kept short: a maker states defaults for its series, and each row gives just what differs. At
 * load time the table is expanded once into full Part records, with a ProductID worked out from
 * the maker's name and the row's place. Other code draws on the result by brand, so the order of
 * makers and rows carries meaning.
 */
export interface Part {
  ProductID: string;
  PartNo: string;
  Brand: string;
  Pack: string;
  /** What it is, as the trade calls it. */
  Type: string;
  /** Pieces of a full reel, tray or tube. */
  SPQ: number;
  /** Usual purchase price without tax, in RMB. */
  cost: number;
  COO: string;
}

/**
 * The last two entries may be left out, and the series then supplies them. A tuple is filled by
 * position, so a row with its own Type has to state SPQ too: NV555DR repeats the 2500 of its
 * series just to reach the fifth place.
 */
type Row = [PartNo: string, Pack: string, cost: number, SPQ?: number, Type?: string];

/**
 * SPQ and Type are fallbacks that a row may override. COO has no place in a row, so it holds for
 * the whole series.
 */
interface Series {
  Type: string;
  COO: string;
  SPQ: number;
  rows: Row[];
}

/** The makers are invented; their part numbers follow the patterns of the trade. */
const makers: Record<string, Series> = {
  Meridex: {
    Type: '单片机',
    COO: '马来西亚',
    SPQ: 1500,
    rows: [
      ['MDX32G030C8T6', 'LQFP-48', 4.62],
      ['MDX32G071RBT6', 'LQFP-64', 8.35, 960],
      ['MDX32F103CBT6', 'LQFP-48', 9.48],
      ['MDX32F407VGT6', 'LQFP-100', 32.6, 540],
      ['MDX32H743ZIT6', 'LQFP-144', 58.9, 360],
      ['MDX8L051F3P6', 'TSSOP-20', 2.18, 2500],
    ],
  },
  Halcyra: {
    Type: '电源芯片',
    COO: '菲律宾',
    SPQ: 3000,
    rows: [
      ['HA1117-3.3', 'SOT-223', 0.42, 2500],
      ['HA1117-ADJ', 'SOT-223', 0.43, 2500],
      ['HA2576S-5.0', 'TO-263-5', 2.35, 800],
      ['HA54331DDAR', 'SOIC-8-EP', 2.86, 2500],
      ['HA62130RGTR', 'VQFN-16', 4.12],
      ['HA7333-LDO', 'SOT-89', 0.19, 1000],
      ['HA40210QPWPR', 'HTSSOP-28', 11.7, 2000],
    ],
  },
  Norvane: {
    Type: '运算放大器',
    COO: '泰国',
    SPQ: 2500,
    rows: [
      ['NV358DR', 'SOIC-8', 0.31],
      ['NV324DR', 'SOIC-14', 0.46],
      ['NV2904PWR', 'TSSOP-8', 0.52, 2000],
      ['NV8552ARMZ', 'MSOP-8', 5.4, 3000],
      ['NV555DR', 'SOIC-8', 0.38, 2500, '定时器芯片'],
    ],
  },
  Tavanti: {
    Type: '场效应管',
    COO: '中国',
    SPQ: 3000,
    rows: [
      ['TV2N7002K', 'SOT-23', 0.062],
      ['TV3400A', 'SOT-23', 0.135],
      ['TV3401A', 'SOT-23', 0.142],
      ['TV4435', 'SOP-8', 0.68, 4000],
      ['TVF60N10', 'TO-252', 1.24, 2500],
      ['TVF110N06', 'PDFN-8', 1.86, 5000],
    ],
  },
  Quorix: {
    Type: '存储芯片',
    COO: '中国台湾',
    SPQ: 2000,
    rows: [
      ['QX25Q64JVSSIQ', 'SOIC-8', 2.42],
      ['QX25Q128JVSIQ', 'SOIC-8', 4.05],
      ['QX24C02N', 'SOP-8', 0.24, 4000],
      ['QX24C256C', 'SOP-8', 0.92, 4000],
      ['QX41K256M16TW-107', 'FBGA-96', 16.8, 1000],
    ],
  },
  Borelin: {
    Type: '贴片电容',
    COO: '日本',
    SPQ: 4000,
    rows: [
      ['BL0402X7R104K160', '0402', 0.0068, 10000],
      ['BL0603X7R104K500', '0603', 0.0112],
      ['BL0603X5R106M100', '0603', 0.0385],
      ['BL0805X5R226M160', '0805', 0.0842, 3000],
      ['BL1206X7R475K500', '1206', 0.168, 2000],
      ['BL1210X7R106K500', '1210', 0.412, 1000],
    ],
  },
  Kesara: {
    Type: '贴片电阻',
    COO: '中国台湾',
    SPQ: 5000,
    rows: [
      ['KR0402F1002T', '0402', 0.0029, 10000],
      ['KR0603F1002T', '0603', 0.0038],
      ['KR0603F4701T', '0603', 0.0038],
      ['KR0805J000T', '0805', 0.0064],
      ['KR2512FR010', '2512', 0.118, 4000],
    ],
  },
  Sintaro: {
    Type: '连接器',
    COO: '中国',
    SPQ: 1000,
    rows: [
      ['ST-USBC-16P-01', 'SMD', 0.62],
      ['ST1.25-6P-WT', '卧贴', 0.21, 2000],
      ['ST2.54-2X10P-M', '直插', 0.34, 500],
      ['ST-RJ45-8P8C-LED', '直插', 1.58, 300],
      ['ST0.5-FPC-24P-H2.0', 'SMD', 0.36, 2000],
    ],
  },
  Vantiq: {
    Type: '通信接口芯片',
    COO: '泰国',
    SPQ: 2500,
    rows: [
      ['VT3485ESA+T', 'SOIC-8', 1.72],
      ['VT1050T/CM', 'SOIC-8', 1.46],
      ['VT3232EIDR', 'SOIC-16', 0.98],
      ['VT8720A-CP-TR', 'QFN-24', 4.35, 4000],
    ],
  },
  Oxalis: {
    Type: '传感器',
    COO: '德国',
    SPQ: 1000,
    rows: [
      ['OX-P390', 'LGA-10', 9.8, 5000],
      ['OX-TH40-AD1B', 'DFN-4', 6.9, 2500],
      ['OX3144EUA', 'TO-92S', 0.41],
      ['OX-IMU6A', 'QFN-24', 12.4],
    ],
  },
  Crystique: {
    Type: '晶振',
    COO: '日本',
    SPQ: 3000,
    rows: [
      ['CQ3225-8.000M-20PF', 'SMD3225', 0.46],
      ['CQ3225-25.000M-12PF', 'SMD3225', 0.49],
      ['CQ2012-32.768K-12.5', 'SMD2012', 0.58],
      ['CQ-TCXO-26.000M', 'SMD2520', 2.65],
    ],
  },
  Lumavo: {
    Type: '二极管',
    COO: '中国',
    SPQ: 3000,
    rows: [
      ['LM1N4148WS', 'SOD-323', 0.028],
      ['LM-SS34', 'SMA', 0.115, 5000],
      ['LM-SMBJ24CA', 'SMB', 0.186],
      ['LM0805-GREEN', '0805', 0.058],
    ],
  },
};

/**
 * In the order in which the makers are written above.
 */
export const brands = Object.keys(makers);

/**
 * The place counts from 0 within one maker, so numbering restarts at 1001 for each: HA7333-LDO,
 * sixth of Halcyra, becomes HA1006 with its own SPQ of 1000 instead of 3000. Inserting a row in
 * the middle renumbers the rows after it. The IDs stay unique only while no two makers share their
 * first two letters.
 */
export const parts: Part[] = Object.entries(makers).flatMap(([Brand, { Type, COO, SPQ, rows }]) =>
  rows.map(([PartNo, Pack, cost, ownSPQ, ownType], place) => ({
    ProductID: `${Brand.slice(0, 2).toUpperCase()}${1001 + place}`,
    PartNo,
    Brand,
    Pack,
    Type: ownType ?? Type,
    SPQ: ownSPQ ?? SPQ,
    cost,
    COO,
  })),
);

/**
 * Gives a new array of the same Part objects; an unknown brand gives an empty one.
 */
export const partsOf = (brand: string) => parts.filter(({ Brand }) => Brand === brand);
