/*
 * Registers the stock pages under the names that openPage is called with. Each shown import sits
 * in a function, so a page's module is loaded when it is asked for, not with this list.
 */
import { noHeader, page, takes } from '@/components/routes';
import { documentList, documentPage } from '@/documents/catalogue';
import type { BillParams } from '@/services/billPages';
import type { PartParams } from '@/documents/parts/PartRecord';
import type { ProductParams } from './ProductQuery';
import type { StockQueryParams } from './StockQuery';

/**
 * Route and module names differ in places: ProductCode opens the list in ProductCodes, while
 * ProductCodeViewBill opens the record in ProductCode. StockQuery goes without a header here and
 * turns it on itself when the right is refused.
 */
export const CommonScreen = [
  page('KaiDan', '虚拟开单', documentList('KaiDan')),
  page('KaiDanViewBill', '查看虚拟单据', documentPage('KaiDan')),
  page(
    'StockQuery',
    '库存查询',
    () => import('./StockQuery'),
    noHeader,
    takes<StockQueryParams | undefined>(),
  ),
  page('ProductQuery', '产品查询', () => import('./ProductQuery'), takes<ProductParams>()),
  page('StockQueryViewBill', '查看库存单据', () => import('./StockRecord'), takes<BillParams>()),
  page(
    'CredPhotoGallery',
    '图片库',
    () => import('./PictureLibrary'),
    takes<{ searchText?: string } | undefined>(),
  ),
  page('ProductUpload', '上传图片', () => import('./PictureUpload')),
  page('ProductCode', '产品编码', () => import('./ProductCodes')),
  page('ProductCodeViewBill', '产品编码详情', () => import('./ProductCode'), takes<PartParams>()),
  page('DiYuJing', '最低库存预警', () => import('./StockWarnings')),
  page('DiYuJingViewBill', '最低库存预警详情', () => import('./StockWarning'), takes<PartParams>()),
];
