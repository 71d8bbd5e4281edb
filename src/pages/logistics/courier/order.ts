import type { ExpressOrder } from '@/services/courier';
import { accAdd } from '@/services/decimal';
import { readNumber } from '@/services/numbers';

/** Couriers by their code. */
export const kuaidicom: Record<string, string> = {
  shunfeng: '顺丰',
  jd: '京东',
  debangkuaidi: '德邦',
  shentong: '申通',
};

const twoDigits = (hour: number) => `${String(hour).padStart(2, '0')}:00`;

/** The hours in which parcels are fetched: "08:00-09:00" and so on. */
export const initVisitTimeList = Array.from(
  { length: 14 },
  (_, index) => `${twoDigits(8 + index)}-${twoDigits(9 + index)}`,
);

const today = '今天';
const later = ['明天', '后天'];

/** After 21:55 nobody comes any more. */
export const daysFrom = (now: Date) =>
  now.getHours() * 60 + now.getMinutes() >= 21 * 60 + 55 ? later : [today, ...later];

/** Today's hours that have passed are left out. */
export const slotsOf = (dayType: string, now: Date) =>
  initVisitTimeList.filter((slot) => dayType !== today || Number(slot.slice(0, 2)) >= now.getHours());

/** The hour for which the courier was wanted has passed while the form was open. */
export const isOver = ({ dayType, pickupEndTime }: ExpressOrder, now: Date) =>
  dayType === today && Number(pickupEndTime.slice(0, 2)) <= now.getHours();

export const slotOf = ({ pickupStartTime, pickupEndTime }: ExpressOrder) =>
  `${pickupStartTime}-${pickupEndTime}`;

export const withSlot = (slot: string) => {
  const [pickupStartTime, pickupEndTime] = slot.split('-');
  return { pickupStartTime, pickupEndTime };
};

/** Nothing is known of the parties yet; the courier may come within the hour. */
export const newOrder = (now: Date): ExpressOrder => ({
  kuaidicom: 'shunfeng',
  recManName: '',
  recManMobile: '',
  recManPrintAddr: '',
  sendManName: '',
  sendManMobile: '',
  sendManPrintAddr: '',
  cargo: '文件',
  remark: '',
  dayType: daysFrom(now)[0],
  pickupStartTime: twoDigits(now.getHours()),
  pickupEndTime: twoDigits(now.getHours() + 1),
  weight: '1',
});

/** Nothing for what is no weight. */
export const readWeight = (typed: string) => readNumber(typed)?.match(/^[\d.]+$/)?.[0];

export const WeightAdd = (weight: string) => accAdd(weight, 1);

/** A parcel always weighs something. */
export const WeightMinus = (weight: string) => (Number(weight) > 1 ? accAdd(weight, -1) : weight);
