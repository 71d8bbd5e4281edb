import { row } from '@/components/list/filters/presets';
import type { Drawer } from '@/components/list/filters/types';

const labels = ['产品编码', '品牌', '封装', '型号备注1', '型号备注2', '型号备注3', '型号备注4', '型号备注5'];

export const criteria = { DetailField: 'PartNo', DetailField_text: '产品编码', DetailFieldValue: '' };

export const drawer: Drawer<keyof typeof criteria> = {
  blocks: [
    row(
      {
        kind: 'choice',
        key: 'DetailField_text',
        placeholder: '产品编码',
        options: async () => labels.map((label) => ({ label, value: label })),
      },
      { kind: 'text', key: 'DetailFieldValue', placeholder: '请输入' },
    ),
  ],
};
