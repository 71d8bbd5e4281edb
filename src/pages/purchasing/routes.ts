/*
 * Registers the purchasing pages as a list of names, titles and ways to get the screen. Ordinary
 * documents get their list and view from the catalogue by key, and their forms share addForm. The
 * enquiry pages bring screens of their own through import(), which loads a module when the
 * function is called. Their parameter types come in with import type, which is erased on compiling
 * and so doesn't load those screens early.
 */
import { addForm, page, takes } from '@/components/routes';
import { documentList, documentPage } from '@/documents/catalogue';
import { partNumbers, partRecord } from '@/documents/parts/catalogue';
import type { RepliesParams } from './enquiries/EnquiryReplies';
import type { QuoteReplyParams } from './enquiries/QuoteReply';

/**
 * The first argument is the name a page is opened by, the key inside documentList or documentPage
 * picks the document, and the two may differ: CaiGouZJ shows the document ZhiJian. Renaming a page
 * therefore has to reach whoever names it, such as detail: 'RuKuBillCh' in the goods receipts.
 * takes carries only a type argument, which ties a page to the parameters its screen reads.
 */
export const BuyScreen = [
  page('CaiGouDD', '采购订单', documentList('CaiGouDD')),
  page('CaiGouDDBillCh', '查看采购订单', documentPage('CaiGouDD')),
  page('CaiGouDDBillForm', '新增采购订单', addForm),
  page('RuKu', '入库单', documentList('RuKu')),
  page('RuKuBillCh', '查看入库单', documentPage('RuKu')),
  page('RuKuBillForm', '新增入库单', addForm),
  page('RuKuTZ', '入库通知单', documentList('RuKuTZ')),
  page('RuKuTZBillCh', '查看入库通知单', documentPage('RuKuTZ')),
  page('RuKuTZBillForm', '新增入库通知单', addForm),
  page('VenQuote', '采临时询价', documentList('VenQuote')),
  page('VenQuoteBillCh', '查看采临时询价', documentPage('VenQuote')),
  page('VenQuoteBillForm', '新建采临时询价单', addForm),
  page('BGDan', '报关单', documentList('BGDan')),
  page('BGDanBillCh', '查看报关单', documentPage('BGDan')),
  page('BGDanBillForm', '新建报关单', addForm),
  page('BGRuKu', '报关入库单', documentList('BGRuKu')),
  page('BGRuKuBillCh', '查看报关入库单', documentPage('BGRuKu')),
  page('BGRuKuBillForm', '新建报关入库单', addForm),
  page('CGFaPiao', '采购开票', documentList('CGFaPiao')),
  page('CGFaPiaoBillCh', '查看采购开票', documentPage('CGFaPiao')),
  page('CGYongJin', '采购佣金', documentList('CGYongJin')),
  page('CGYongJinBillCh', '采购佣金', documentPage('CGYongJin')),
  page('TuiHuo', '采购退货', documentList('TuiHuo')),
  page('TuiHuoBillCh', '采购退货', documentPage('TuiHuo')),
  page('GysLiaoHao', '供应商料号', partNumbers('GysLiaoHao')),
  page('GysLiaoHaoViewBill', '查看供应商料号', partRecord('GysLiaoHao')),
  page('CaiGouBJ', '采购报价', () => import('./enquiries/Enquiries')),
  page('CaiGouBJ_HuiFu', '采购回复区', () => import('./enquiries/EnquiryReplies'), takes<RepliesParams>()),
  page('CaiGouBJ_Reply', '采购报价回复', () => import('./enquiries/QuoteReply'), takes<QuoteReplyParams>()),
  page('CaiGouZJ', '采购质检', documentList('ZhiJian')),
  page('CaiGouZJBillCh', '查看采购质检', documentPage('ZhiJian')),
  page('TuiHuoSQ', '采购退货申请', documentList('TuiHuoSQ')),
  page('TuiHuoSQViewBill', '查看采购退货申请', documentPage('TuiHuoSQ')),
];
