import { noHeader, noShadow, page } from '@/components/routes';

export const CommonScreen = [
  page('KaiDan', '虚拟开单', noShadow),
  page('KaiDanViewBill', '查看虚拟单据', noShadow),
  page('StockQuery', '库存查询', noShadow, noHeader),
  page('ProductQuery', '产品查询', noShadow),
  page('StockQueryViewBill', '查看库存单据', noShadow),
  page('CredPhotoGallery', '图片库', noShadow),
  page('ProductUpload', '上传图片', noShadow),
  page('ProductCode', '产品编码', noShadow),
  page('ProductCodeViewBill', '产品编码详情', noShadow),
  page('DiYuJing', '最低库存预警', noShadow),
  page('DiYuJingViewBill', '最低库存预警详情', noShadow),
  page('NetWorkAnomaly', '检查网络异常', noShadow),
];
