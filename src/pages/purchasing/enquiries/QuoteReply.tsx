import { StyleSheet, View } from 'react-native';
import { FormTemplate } from '@/components/form/FormTemplate';
import { useDraft } from '@/components/form/useDraft';
import { field } from '@/components/layout/layout';
import { useRecord } from '@/components/record/useRecord';
import { once } from '@/components/useLoader';
import { Btn } from '@/components/ui/Btn';
import { Foot } from '@/components/ui/Foot';
import { LoadingPlaceholder } from '@/components/ui/LoadingPlaceholder';
import { FormScroll } from '@/components/ui/FormScroll';
import { edge } from '@/components/ui/theme';
import { ask, formOf, write } from '@/services/ask';
import { sendToColleague } from '@/services/channel';
import { $ShowToast } from '@/services/events';
import { textOf } from '@/services/format';
import { usePageParams } from '@/services/navigation';
import { withNumbers } from '@/services/numbers';
import { currencies, taxTypes } from '@/services/options';
import { recordsOf } from '@/services/rows';
import { sessionKey } from '@/services/session';
import { useUser } from '@/services/state';
import { changeQuote, quoteNumbers, type Quote } from './quotePrices';
import { handler } from './requests';

const fields = [
  field('CompanyName', '供应商名称', 'InputSelect', {
    party: 'supname',
    idKey: 'VendorID',
    fills: { VenContact: 'Contact' },
  }),
  field('VenContact', '联系人'),
  field('UserName_text', '接收人', 'text'),
  field('CurrencyID', '币种', 'select', { options: currencies, fills: { ExchangeRate: 'value' } }),
  field('ExchangeRate', '汇率'),
  field('Tax_text', '税点', 'select', { options: taxTypes, fills: { Tax: 'value' } }),
  field('Descr', '备注'),
  field('PartNo', '型号'),
  field('Brand', '品牌'),
  field('Pack', '封装'),
  field('DC', '批号'),
  field('Qty', '报价数量'),
  field('EnquiryQty', '询价数量', 'text'),
  field('InPrice', '供方未税价'),
  field('InPriceTax', '供方含税价'),
  field('Amount', '总金额'),
  field('Profit', '利润率'),
  field('QuotePrice', '参考报价'),
  field('SPQ', '标准包装'),
  field('MOQ', '起订量'),
  field('LT', '货期'),
  field('NewOld', '新旧程度'),
  field('Descr2', '备注2'),
];

/** What the form takes from the enquiry's line. All else comes with the head, and goes back with the reply. */
const lineKeys = [
  'PartNo',
  'Brand',
  'Pack',
  'DC',
  'Qty',
  'EnquiryQty',
  'InPrice',
  'InPriceTax',
  'Amount',
  'Profit',
  'QuotePrice',
  'SPQ',
  'MOQ',
  'LT',
  'NewOld',
  'Descr2',
  'ProductID',
];

/** The server expects these, but takes none of them from here. */
const alwaysEmpty = { ContactID: '', VenTel: '', VenMobile: '', VenAddress: '', VenOnlineTools: '' };

async function loadQuote(id: string): Promise<Quote> {
  const reply = await ask<[Quote, unknown]>(`${handler}Get_HuiFu`, { query: { id }, body: formOf() });
  if (!Array.isArray(reply) || !reply[0]) throw new Error('No enquiry');
  const [head, lines] = reply as [Quote, unknown];
  const [line = {}] = recordsOf(lines);
  return { ...head, ...Object.fromEntries(lineKeys.map((key) => [key, textOf(line[key])])), Tax_text: '' };
}

interface SaveReply {
  BillID?: unknown;
  MsgUserID?: unknown;
  MsgUserName?: unknown;
  MsgText?: unknown;
}

export interface QuoteReplyParams {
  /** The line that is answered. */
  BillID: string;
}

/** A buyer's answer to a line that a customer has asked for. */
export default function QuoteReply() {
  const { BillID = '' } = usePageParams<QuoteReplyParams>();
  const { content, retry } = useRecord(BillID, loadQuote, once);
  // What is typed before the line is there would be lost.
  if (!content) return <LoadingPlaceholder onRetry={retry} />;
  return <Form key={BillID} {...{ BillID }} start={content} />;
}

function Form({ BillID, start }: QuoteReplyParams & { start: Quote }) {
  const { app_channel, app_domain } = useUser();
  const form = useDraft(start);
  const { value: quote, resting } = form;

  const submit = (send: boolean) => {
    // What nobody has touched goes back as it came.
    const edited = Object.entries(quoteNumbers).filter(([key]) => quote[key] !== start[key]);
    const read = withNumbers(quote, Object.fromEntries(edited));
    if (read) void form.submit(() => save(read, send));
  };
  const save = async (read: typeof quote, send: boolean) => {
    const sent = Object.entries({ ...read, ...alwaysEmpty }).map(([key, value]) => [
      `TopData[${key}]`,
      textOf(value),
    ]);
    const call = {
      query: { ispost: send ? '1' : '' },
      body: formOf({ ...Object.fromEntries(sent), id: BillID }),
    };
    const reply = await write<SaveReply>(`${handler}Save`, call, '保存失败');
    if (reply === undefined) return false;
    const isNews = textOf(reply.BillID) !== '';
    // Nobody would tell the colleague any more: the quote stays to be sent again.
    if (isNews && !sessionKey()) return false;
    $ShowToast({ type: 'success', text: '保存成功' });
    if (isNews) tell(reply);
    return true;
  };
  const tell = ({ MsgUserID, MsgUserName, MsgText }: SaveReply) => {
    const notice = {
      domain: textOf(app_domain),
      username: textOf(MsgUserName),
      id: textOf(MsgUserID),
      content: textOf(MsgText),
    };
    sendToColleague(app_channel, notice.id, JSON.stringify(notice));
  };

  return (
    <View style={styles.page}>
      <FormScroll form={form}>
        <FormTemplate
          fields={fields}
          record={quote}
          onChange={({ key, value }) => form.enter((now) => changeQuote(now, key, value))}
        />
        <View style={styles.end} />
      </FormScroll>
      <Foot>
        <Btn quiet acts title="保存" disabled={resting} onPress={() => submit(false)} />
        <Btn acts title="保存并发送" disabled={resting} onPress={() => submit(true)} />
      </Foot>
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 }, end: { height: edge.card } });
