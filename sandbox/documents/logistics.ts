import { duration } from '../company/calendar';
import { staffOf } from '../company/staff';
import type { Office } from '../engine/office';
import type { Bill, Story, ToldBill } from '../engine/types';

/** Where the goods of a shipment are, and those of a receipt notice. A document is at one step only. */
const ways = [
  ['picked', 'inspected', 'sent', 'signed'],
  ['fetching', 'collected'],
] as const;

export type Step = (typeof ways)[number][number];

const told: Record<Step, (by: string) => string> = {
  picked: () => '该单据已拣货',
  inspected: () => '该单据已验货',
  sent: (by) => `${by}正在派送该单据`,
  signed: () => '该单据已签收',
  fetching: (by) => `${by}正在拿货`,
  collected: () => '该单据已拿货',
};

/** Why a document can't come to a step: it stands there already, or further on. */
export function beyond({ states, sender }: Bill, step: Step): string | undefined {
  const way: readonly Step[] = ways.find((one) => one.some((other) => other === step))!;
  const reached = way.slice(way.indexOf(step)).find((one) => states.has(one));
  return reached && told[reached](sender?.name ?? '同事');
}

/** Brings a document to a step, which it stands at from then on. */
export function reach({ head, states }: Pick<Bill, 'head' | 'states'>, step: Step, time: string) {
  if (states.has(step)) return;
  for (const other of ways.find((way) => way.some((one) => one === step))!) states.delete(other);
  states.add(step);
  if (step === 'signed' || step === 'collected') head.PaiSong = duration(String(head.StepTime ?? time), time);
  head.StepTime = time;
}

function goOn(office: Office, shipment: ToldBill, [step, ...later]: readonly Step[]) {
  if (!step) return;
  office.plan(office.random.whole(0, 6), () => {
    reach(shipment, step, office.moment());
    goOn(office, shipment, later);
  });
}

export const story: Story = {
  'ChuHuoDan written': (office, shipment) => goOn(office, shipment, ways[0]),
  'RuKuTZ written'(office, notice) {
    if (!office.random.chance(0.5)) return;
    reach(notice, 'fetching', office.moment());
    notice.sender = office.random.pick(staffOf('houqin'));
  },
  'RuKuTZ collected'(office, notice) {
    const { head, states } = notice;
    states.add('scanned').delete('fetching');
    const time = office.moment();
    head.PaiSong = duration(String(head.StepTime ?? head.CreateTime), time);
    head.StepTime = time;
  },
};
