import { ApiNext, formEncode, GlobalApiParams, GlobalApiQueryString, type Fields } from './endpoints';
import { textOf } from './format';
import { post } from './http';
import { recordsOf } from './rows';

/** One choice of a picker. */
export interface Option {
  label: string;
  value: string;
  /** The server's id of the chosen record, where the value is not the id itself. */
  id?: string;
}

export type OptionSource = () => Promise<Option[]>;

const ask = (path: string) => () => post(path, formEncode(GlobalApiParams));
const askWith =
  <Query extends Fields>(path: string) =>
  ({ Query }: { Query?: Query } = {}) =>
    post(path + GlobalApiQueryString(Query), formEncode(GlobalApiParams));

export const GetConfigSearch = askWith<{ BillPage: string }>(ApiNext.GetConfigSelect);
export const GetCompanyNameSelect = askWith<{ CompanyName: string }>(ApiNext.GetCompanyNameSelect);
export const GetSupNameSelect = askWith<{ CompanyName: string }>(ApiNext.GetSupNameSelect);
export const GetBankSelect = askWith<{ BankName: string }>(ApiNext.GetBankSelect);
export const GetBeiHuoSelect = askWith<{ UserNo?: string }>(ApiNext.GetBeiHuoSelect);
export const GetOwnerSelect = ask(ApiNext.GetOwnerSelect);
export const GetCompanySelect = ask(ApiNext.GetCompanySelect);
export const GetTaiTouSelect = ask(ApiNext.GetTaiTouNameSelect);
export const GetPingTaiSelect = ask(ApiNext.GetPingTaiSelect);
export const GetDepartmentSelect = ask(ApiNext.GetDepartmentSelect);
export const GetUserFuKuanSelect = ask(ApiNext.GetUserFuKuanSelect);
export const GetHeHuoRenSelect = ask(ApiNext.GetHeHuoRenSelect);
export const GetHeHuoSelect = ask(ApiNext.GetHeHuoSelect);
export const GetCusVenTypeSelect = ask(ApiNext.GetCusVenTypeSelect);
export const GetCusVenAreaSelect = ask(ApiNext.GetCusVenAreaSelect);
export const GetCusVenSourceSelect = ask(ApiNext.GetCusVenSourceSelect);
export const GetLevelCodeSelect = ask(ApiNext.GetLevelCodeSelect);
export const GetImpValueFSelect = ask(ApiNext.GetImpValueFSelect);
export const GetSupVenTypeSelect = ask(ApiNext.GetSupVenTypeSelect);
export const GetSupMainDealSelect = ask(ApiNext.GetSupMainDealSelect);
export const GetDeliveryMethod = ask(ApiNext.GetDeliveryMethod2);
export const GetZhiChuLBSelect = ask(ApiNext.GetZhiChuLBSelect);
export const GetShouRuLBSelect = ask(ApiNext.GetShouRuLBSelect);
export const GetCountrySelect = ask(ApiNext.GetCountrySelect);
export const GetStockSelect = ask(ApiNext.GetStockSelect);
export const GetCurrencyIDSelect = ask(ApiNext.GetCurrencyIDSelect);
export const GetTaxTypeSelect = ask(ApiNext.GetTaxTypeSelect);

/** The options of a request: which field is shown, and which one is kept. */
export function optionsOf(request: () => Promise<unknown>, label: string, value = label): OptionSource {
  return async () =>
    recordsOf(await request()).map((row) => ({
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
/** The line fields that a document type can be searched by. */
export const searchFields = (BillPage: string) =>
  optionsOf(() => GetConfigSearch({ Query: { BillPage } }), 'text');
