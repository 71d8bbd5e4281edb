/*
 * Records a salesman's contact with a customer some days after a small share of enquiries, with a
 * made-up note and time.
 */
import type { DocumentTypes, Story } from '../../engine/types';

/**
 * The first entry must stay the visit in person, since the story compares against it to decide
 * whether to fill in a location.
 */
export const followUpTypes = ['上门拜访', '电话沟通', '线上会议', '展会接待', '商务宴请'];

const visits = [
  '介绍新到的现货，客户对交期满意，近期有小批量试产计划。',
  '回访上月到货情况，包装和批号都没有问题。',
  '客户反馈同行报价更低，约定下周重新核价。',
  '与采购经理确认下半年预测，主控和电源类需求会增加。',
  '沟通逾期货款，对方财务答应月底前付清。',
  '带样品拜访研发，等待测试结果。',
];

export const types: DocumentTypes = {
  GenJin: { name: '客户跟进', prefix: 'GJ', side: 'sale' },
};

/** Salesmen see after some of those who have asked for prices. */
export const story: Story = {
  'Enquiry written'(office, { party, head }) {
    const { random } = office;
    if (!random.chance(0.12)) return;
    office.plan(random.whole(1, 6), () => {
      const day = office.inDays(0);
      // The contact runs an hour and a half: 9 gives 09:00:00 to 10:30:00. Padding is needed for
      // 9, the one hour in the range with a single digit.
      const hour = random.whole(9, 15);
      const Type = random.pick(followUpTypes);
      const isVisit = Type === followUpTypes[0];
      office.record('GenJin', party, {
        VendorID: party.id,
        CompanyName: party.CompanyName,
        ContactID: party.contacts[0].Contact,
        UserName: party.owner.name,
        Content: random.pick(visits),
        Type,
        FeedBack: '',
        address: '',
        Positioning: isVisit ? party.address : '',
        Name: random.chance(0.3) ? `跟进询价 ${head.PENO}` : '',
        Date_Begin: `${day} ${String(hour).padStart(2, '0')}:00:00`,
        Date_End: `${day} ${String(hour + 1).padStart(2, '0')}:30:00`,
        Date_Next: random.chance(0.7) ? `${office.inDays(random.whole(5, 20))} 10:00:00` : '',
      });
    });
  },
};
