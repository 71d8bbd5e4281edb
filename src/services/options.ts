import { ask } from './ask';
import type { Fields } from './endpoints';
import { textOf } from './format';
import { rowsOf } from './rows';

/** One choice of a picker. */
export interface Option {
  label: string;
  value: string;
  /** The server's id of the chosen record, where the value is not the id itself. */
  id?: string;
}

/** Many options come page by page: `show` takes those that are there, and answers whether more are wanted. */
export type OptionSource = (show?: (soFar: Option[]) => boolean) => Promise<Option[]>;

const select = (path: string, query?: Fields) => () => ask(path, { query, quiet: true });
const selectWith =
  <Query extends Fields>(path: string) =>
  ({ Query }: { Query?: Query } = {}) =>
    ask(path, { query: Query, quiet: true });

/** One of the lists that the server keeps by name. */
export const selectCode = (CodeType: string, others?: Fields) =>
  select('sys/sys_code.ashx?action=CodeSelect', { CodeType, ...others });

export const GetConfigSearch = selectWith<{ BillPage: string }>('sys/sys_config_search.ashx?action=Select');
export const GetCompanyNameSelect = selectWith<{ CompanyName: string }>(
  'cus/cus.ashx?action=ListComb&Input=CompanyName',
);
export const GetSupNameSelect = selectWith<{ CompanyName: string }>(
  'sup/sup.ashx?action=ListComb&Input=CompanyName',
);
export const GetBankSelect = selectWith<{ BankName: string }>('pay/bank.ashx?action=Select&Input=BankID');
export const GetBeiHuoSelect = selectWith<{ UserNo?: string }>(
  'sys/sys_company.ashx?action=get_BeiHuo_Select&BillPage=FenPei&pageindex=1&pagesize=100',
);
export const GetOwnerSelect = select(
  'sys/sys_company.ashx?action=get_User&UserNo=&OwnerType=OwnerID&UserType=1',
);
export const GetCompanySelect = select('sys/sys_taitou.ashx?action=get_CompanyList&Input=CompanyTypeValue');
export const GetTaiTouSelect = select('sys/sys_taitou.ashx?action=get_TaiTouList&Input=CompanyTypeValue');
export const GetPingTaiSelect = select('sys/sys_pingtai.ashx?action=get_PingTaiIDList&Input=sPingTaiID');
export const GetDepartmentSelect = select('sys/sys_company.ashx?action=get_Group_Select&Input=GroupID');
export const GetUserFuKuanSelect = select('sys/sys_company.ashx?action=get_User_FuKuan');
export const GetHeHuoRenSelect = select('/renshibangong/hehuoren_users.ashx?action=get_Select&Name=');
export const GetHeHuoSelect = select('/renshibangong/hehuoren.ashx?action=get_Select&Name=');
export const GetCusVenTypeSelect = selectCode('客户类型', { Input: 'CusVenType' });
export const GetCusVenAreaSelect = selectCode('客户区域', { Input: 'CusVenArea' });
export const GetCusVenSourceSelect = selectCode('来源', { Input: 'CusVenSource' });
export const GetLevelCodeSelect = selectCode('评级代码', { Input: 'LevelCode' });
export const GetImpValueFSelect = selectCode('询价重要程度', { Input: 'ImpValueF' });
export const GetSupVenTypeSelect = selectCode('供应商类型', { Input: 'CusVenType' });
export const GetSupMainDealSelect = selectCode('供应商主营业务', { Input: 'MainDeal' });
export const GetDeliveryMethod = selectCode('采购配送方式', { BillPage: 'RuKuTZ', Input: 'MainFieldValue' });
export const GetZhiChuLBSelect = selectCode('支出类别');
export const GetShouRuLBSelect = selectCode('收入类别');
export const GetCountrySelect = select('sys/sys_area.ashx?action=Country&Value=&Input=Country');
export const GetStockSelect = select(
  'sys/sys_cangku.ashx?action=CodeSelect_CompanyId&CompanyCK=true&Name=&Input=WareHouse',
);
export const GetCurrencyIDSelect = select('comm/billtable.ashx?action=Bill_CurrencyID');
export const GetTaxTypeSelect = select('sys/sys_tax.ashx?action=Select&CodeType=税点&TaxType=2&Input=Tax');

/** The options of a request: which field is shown, and which one is kept. */
export function optionsOf(request: () => Promise<unknown>, label: string, value = label): OptionSource {
  return async () =>
    rowsOf(await request()).map((row) => ({
      label: textOf(row[label]),
      value: textOf(row[value]),
      id: textOf(row.id),
    }));
}

export const owners = optionsOf(GetOwnerSelect, 'Name');
export const ownCompanies = optionsOf(GetCompanySelect, 'company');
export const letterheads = optionsOf(GetTaiTouSelect, 'company');
export const platforms = optionsOf(GetPingTaiSelect, 'company');
export const departments = optionsOf(GetDepartmentSelect, 'GroupName', 'id');
export const partnerUsers = optionsOf(GetHeHuoRenSelect, 'Name');
export const partners = optionsOf(GetHeHuoSelect, 'Name');
/** A currency with the rate at which goods are bought in it. */
export const currencies = optionsOf(GetCurrencyIDSelect, 'Name', 'PurRate');
/** An invoice type with its tax rate. */
export const taxTypes = optionsOf(GetTaxTypeSelect, 'Descr', 'ShowTax');
/** An invoice type by its name alone. */
export const taxNames = optionsOf(GetTaxTypeSelect, 'Descr');
export const areas = optionsOf(GetCusVenAreaSelect, 'Name');
export const supplierTypes = optionsOf(GetSupVenTypeSelect, 'Name');
/** How much an enquiry matters. */
export const importances = optionsOf(GetImpValueFSelect, 'Name');
export const customerTypes = optionsOf(GetCusVenTypeSelect, 'Name');
export const customerLevels = optionsOf(GetLevelCodeSelect, 'Name');
export const supplierBusinesses = optionsOf(GetSupMainDealSelect, 'Name');
/** Where customers and suppliers have come from. */
export const partySources = optionsOf(GetCusVenSourceSelect, 'Name');
export const countries = optionsOf(GetCountrySelect, 'Name');
export const deliveryMethods = optionsOf(GetDeliveryMethod, 'Name');
export const expenseTypes = optionsOf(GetZhiChuLBSelect, 'Name');
export const incomeTypes = optionsOf(GetShouRuLBSelect, 'Name');
/** Who pays what was applied for. */
export const payers = optionsOf(GetUserFuKuanSelect, 'Name', 'id');
/** The line fields that a document type can be searched by. */
export const searchFields = (BillPage: string) =>
  optionsOf(() => GetConfigSearch({ Query: { BillPage } }), 'text');
