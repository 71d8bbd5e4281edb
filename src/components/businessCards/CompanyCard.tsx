/*
 * Edits a business card in a form, either a new one prefilled from recognised text or a kept one
 * loaded by id. `CompanyCard` picks the way by whether an id was passed, and both ways end in the
 * same `Form`. There the input lives in a draft, `submit` checks it, `save` stores it and `done`
 * confirms before leaving.
 */
import { View } from 'react-native';
import { FormTemplate } from '@/components/form/FormTemplate';
import { useDraft } from '@/components/form/useDraft';
import { useStoredRecord } from '@/components/form/useStoredRecord';
import { field } from '@/components/layout/layout';
import { useTitle } from '@/components/pageHeader';
import { EmptyState } from '@/components/ui/EmptyState';
import { useLeave } from '@/components/useLeave';
import { Btn } from '@/components/ui/Btn';
import { Foot } from '@/components/ui/Foot';
import { FormScroll } from '@/components/ui/FormScroll';
import { showAlert } from '@/platform/alert';
import { $ShowToast } from '@/services/events';
import { textOf } from '@/services/format';
import { usePageParams } from '@/services/navigation';
import type { BillRecord } from '@/services/rows';
import { cardOf, keepCard, type CardId, type ContactCard } from './cards';

/**
 * Held by name because the kept form finds this entry by identity to relabel it, and `save` uses
 * its label.
 */
const manager = field('name', '总经理');

const fields = [
  field('company', '公司名称'),
  manager,
  field('addr', '公司地址'),
  field('tel_cell', '公司电话', 'input', { keyboard: 'tel' }),
  field('tel_work', '公司固话', 'input', { keyboard: 'tel' }),
  field('email', '公司邮箱', 'input', { keyboard: 'email' }),
];

/** What a card that is kept already can say besides. */
const fieldsOfKept = [
  ...fields.map((entry) => (entry === manager ? { ...entry, name: '姓名' } : entry)),
  field('remark', '职位'),
  field('introduction', '业务介绍'),
];

export interface CompanyCardParams {
  /** What was read from a card: pieces of text by field key. */
  response?: BillRecord;
  /** One from the card holder, to be changed. */
  id?: CardId;
}

/**
 * Joins the pieces of each key: `{ company: ['AB', 'CD'] }` becomes `{ company: 'ABCD' }`. Values
 * that are not arrays are dropped.
 */
const textsIn = (response: BillRecord = {}): BillRecord =>
  Object.fromEntries(
    Object.entries(response).flatMap(([key, pieces]) =>
      Array.isArray(pieces) ? [[key, pieces.join('')]] : [],
    ),
  );

/** Fills in a business card, which the card holder keeps. */
export default function CompanyCard() {
  const { response, id } = usePageParams<CompanyCardParams>();
  // The key is the recognised text itself, so another result mounts a new form and does not keep
  // the earlier draft.
  return id === undefined ? <Form key={JSON.stringify(response)} response={response} /> : <Edit id={id} />;
}

function Edit({ id }: { id: CardId }) {
  useTitle('编辑名片');
  // Null means there is no such card; undefined means it has not arrived, and nothing is drawn
  // until then, so the form starts with the full card.
  const { content: card } = useStoredRecord(id, cardOf);
  if (card === null) return <EmptyState />;
  return card ? <Form key={id} card={card} /> : null;
}

interface FormProps extends Pick<CompanyCardParams, 'response'> {
  card?: ContactCard;
}

function Form({ response, card }: FormProps) {
  const leave = useLeave();
  // The card is copied, so the draft does not start out as the stored object itself.
  const form = useDraft<BillRecord>(() => ({ ...(card ?? textsIn(response)) }), { stored: !!card });
  const record = form.value;

  const submit = () => {
    // One field with more than spaces is enough; no single field is required.
    if (fieldsOfKept.some(({ key }) => textOf(record[key]).trim())) void form.submit(save, done);
    else $ShowToast({ type: 'warning', text: '请填写名片内容' });
  };
  const save = async () => {
    try {
      // The form for a new card has no remark field, so a card with a name gets the label 总经理 as
      // its remark. A kept card is saved as entered.
      await keepCard(card ? record : { ...record, remark: record.name ? manager.name : '' }, card);
      return true;
    } catch {
      return $ShowToast({ type: 'error', text: '保存失败，请重试' });
    }
  };
  const done = () => {
    form.fill(() => record);
    // Leaving waits for the button, so the user sees the confirmation first.
    showAlert(card ? '保存成功' : '新增成功', undefined, [{ text: '确定', onPress: leave }]);
  };
  return (
    <View style={{ flex: 1 }}>
      <FormScroll form={form}>
        <FormTemplate
          fields={card ? fieldsOfKept : fields}
          record={record}
          onChange={({ key, value }) => form.enter((now) => ({ ...now, [key]: value }))}
        />
      </FormScroll>
      <Foot>
        <Btn acts title="保存至名片夹" onPress={submit} />
      </Foot>
    </View>
  );
}
