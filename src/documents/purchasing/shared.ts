import {
  alone,
  atOnce,
  criteria,
  FilterBrand,
  FilterTypeSuper,
  FilterUsual,
  folded,
  opposites,
} from '../engine';

// Purchase orders, their quality checks and the applications for returns. What only one of them gets stands in its own file.

export const orderCriteria = {
  ...criteria.matchedLeft,
  ...criteria.order,
  ...criteria.off('noruku', 'ruku', 'nofksq', 'fksq', 'onlyself', 'chaoqi', 'yufukuan', 'notyufukuan'),
  ...criteria.more,
};

export const orderToggles = [
  ...opposites(['未入库', 'noruku'], ['已入库', 'ruku']),
  ...opposites(['未申款', 'nofksq'], ['已申款', 'fksq']),
  alone('仅自己', 'onlyself'),
  alone('已超期', 'chaoqi'),
  ...opposites(['已付定金', 'yufukuan'], ['未付定金', 'notyufukuan']),
];

export const orderFilter = [FilterTypeSuper, FilterBrand('CaiGouDD'), ...FilterUsual];

export const orderHead = [
  ...atOnce(
    ['CompanyName', '供应商名称'],
    ['PENO', '订单单号'],
    ['PEDate', '订单日期'],
    ['OwnerID_text', '采购员'],
    'Address',
    'PayMoneyDate',
    'Tax_text',
  ),
  ...folded(
    'DeliveryFeeBy_text',
    'KuaiDiCompanyID',
    'ContactID',
    'UserId_text',
    'CurrencyID',
    'ExchangeRate',
    'KuaiDiBillNO',
    'DeliveryAddress',
    'TaiTouID_text',
    'PayMethod',
    'Descr',
    ['VenPONO', '供方订单号'],
    'WareHouse',
  ),
];
