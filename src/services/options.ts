import { ask } from './ask';
import { ApiNext, type Fields } from './endpoints';
import { textOf } from './format';
import { rowsOf } from './rows';

/** One choice of a picker. */
export interface Option {
  label: string;
  value: string;
  /** The server's id of the chosen record, where the value is not the id itself. */
  id?: string;
}

export type OptionSource = () => Promise<Option[]>;

const select = (path: string) => () => ask(path);
const selectWith =
  <Query extends Fields>(path: string) =>
  ({ Query }: { Query?: Query } = {}) =>
    ask(path, { query: Query });

export const GetConfigSearch = selectWith<{ BillPage: string }>(ApiNext.GetConfigSelect);
export const GetCompanyNameSelect = selectWith<{ CompanyName: string }>(ApiNext.GetCompanyNameSelect);
export const GetSupNameSelect = selectWith<{ CompanyName: string }>(ApiNext.GetSupNameSelect);
export const GetBankSelect = selectWith<{ BankName: string }>(ApiNext.GetBankSelect);
export const GetBeiHuoSelect = selectWith<{ UserNo?: string }>(ApiNext.GetBeiHuoSelect);
export const GetOwnerSelect = select(ApiNext.GetOwnerSelect);
export const GetCompanySelect = select(ApiNext.GetCompanySelect);
export const GetTaiTouSelect = select(ApiNext.GetTaiTouNameSelect);
export const GetPingTaiSelect = select(ApiNext.GetPingTaiSelect);
export const GetDepartmentSelect = select(ApiNext.GetDepartmentSelect);
export const GetUserFuKuanSelect = select(ApiNext.GetUserFuKuanSelect);
export const GetHeHuoRenSelect = select(ApiNext.GetHeHuoRenSelect);
export const GetHeHuoSelect = select(ApiNext.GetHeHuoSelect);
export const GetCusVenTypeSelect = select(ApiNext.GetCusVenTypeSelect);
export const GetCusVenAreaSelect = select(ApiNext.GetCusVenAreaSelect);
export const GetCusVenSourceSelect = select(ApiNext.GetCusVenSourceSelect);
export const GetLevelCodeSelect = select(ApiNext.GetLevelCodeSelect);
export const GetImpValueFSelect = select(ApiNext.GetImpValueFSelect);
export const GetSupVenTypeSelect = select(ApiNext.GetSupVenTypeSelect);
export const GetSupMainDealSelect = select(ApiNext.GetSupMainDealSelect);
export const GetDeliveryMethod = select(ApiNext.GetDeliveryMethod2);
export const GetZhiChuLBSelect = select(ApiNext.GetZhiChuLBSelect);
export const GetShouRuLBSelect = select(ApiNext.GetShouRuLBSelect);
export const GetCountrySelect = select(ApiNext.GetCountrySelect);
export const GetStockSelect = select(ApiNext.GetStockSelect);
export const GetCurrencyIDSelect = select(ApiNext.GetCurrencyIDSelect);
export const GetTaxTypeSelect = select(ApiNext.GetTaxTypeSelect);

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
