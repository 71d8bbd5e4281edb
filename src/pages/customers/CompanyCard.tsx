import { useState } from 'react';
import { View } from 'react-native';
import { FormTemplate } from '@/components/form/FormTemplate';
import { field } from '@/components/layout/layout';
import { Btn } from '@/components/ui/Btn';
import { Foot } from '@/components/ui/Foot';
import { FormScroll } from '@/components/ui/FormScroll';
import { showError } from '@/services/constants';
import { usePageParams } from '@/services/navigation';
import type { BillRecord } from '@/services/rows';

const fields = [
  field('company', '公司名称'),
  field('name', '总经理'),
  field('addr', '公司地址'),
  field('tel_cell', '公司电话', 'input', { keyboard: 'tel' }),
  field('tel_work', '公司固话', 'input', { keyboard: 'tel' }),
  field('email', '公司邮箱', 'input', { keyboard: 'email' }),
];

export interface CompanyCardParams {
  /** What was read from a card: pieces of text by field key. */
  response?: BillRecord;
}

const textsIn = (response: BillRecord = {}): BillRecord =>
  Object.fromEntries(
    Object.entries(response).flatMap(([key, pieces]) =>
      Array.isArray(pieces) ? [[key, pieces.join('')]] : [],
    ),
  );

export default function CompanyCard() {
  const { response } = usePageParams<CompanyCardParams>();
  const [card, setCard] = useState({ of: response, record: textsIn(response) });
  if (card.of !== response) setCard({ of: response, record: textsIn(response) });
  return (
    <View style={{ flex: 1 }}>
      <FormScroll>
        <FormTemplate
          fields={fields}
          record={card.record}
          onChange={({ key, value }) =>
            setCard(({ of, record }) => ({ of, record: { ...record, [key]: value } }))
          }
        />
      </FormScroll>
      <Foot>
        {/* Nothing keeps a card yet: what was entered stays. */}
        <Btn title="保存至名片夹" onPress={() => showError()} />
      </Foot>
    </View>
  );
}
