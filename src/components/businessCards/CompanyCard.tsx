import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { View } from 'react-native';
import { FormTemplate } from '@/components/form/FormTemplate';
import { field } from '@/components/layout/layout';
import { Btn } from '@/components/ui/Btn';
import { Foot } from '@/components/ui/Foot';
import { FormScroll } from '@/components/ui/FormScroll';
import { showAlert } from '@/platform/alert';
import { $ShowToast } from '@/services/events';
import { usePageParams } from '@/services/navigation';
import type { BillRecord } from '@/services/rows';
import { keepCard, type ContactCard } from './cards';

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
  card?: ContactCard;
}

const textsIn = (response: BillRecord = {}): BillRecord =>
  Object.fromEntries(
    Object.entries(response).flatMap(([key, pieces]) =>
      Array.isArray(pieces) ? [[key, pieces.join('')]] : [],
    ),
  );

/** Fills in a business card, which the card holder keeps. */
export default function CompanyCard() {
  const navigation = useNavigation();
  const { response, card } = usePageParams<CompanyCardParams>();
  const [opened, setOpened] = useState(response);
  const [record, setRecord] = useState<BillRecord>(() => ({ ...(card ?? textsIn(response)) }));
  if (opened !== response) {
    setOpened(response);
    setRecord(textsIn(response));
  }
  const save = async () => {
    try {
      await keepCard(card ? record : { ...record, remark: record.name ? manager.name : '' });
    } catch {
      $ShowToast({ type: 'error', text: '保存失败，请重试' });
      return;
    }
    const leave = { text: '确定', onPress: () => navigation.goBack() };
    showAlert(card ? '保存成功' : '新增成功', undefined, [leave]);
  };
  return (
    <View style={{ flex: 1 }}>
      <FormScroll>
        <FormTemplate
          fields={card ? fieldsOfKept : fields}
          record={record}
          onChange={({ key, value }) => setRecord((now) => ({ ...now, [key]: value }))}
        />
      </FormScroll>
      <Foot>
        <Btn title="保存至名片夹" onPress={() => void save()} />
      </Foot>
    </View>
  );
}
