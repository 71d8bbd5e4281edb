import dayjs from 'dayjs';
import isoWeek from 'dayjs/plugin/isoWeek';

dayjs.extend(isoWeek);

/** A report's tabs, with the server's word for each. */
export const periods = [
  { title: '周报', unit: '周', action: 'Week', length: [1, 'week'] },
  { title: '月报', unit: '月', action: 'Month', length: [1, 'month'] },
  { title: '季报', unit: '季度', action: 'Quarter', length: [3, 'month'] },
] as const;

export type TrendPeriod = (typeof periods)[number];

/** The period so many steps back: its name, and a day in it, by which the server knows it. */
export function GetWeeklyDate({ action, length: [count, unit] }: TrendPeriod, back = 0) {
  const day = dayjs().subtract(back * count, unit);
  const names = {
    Week: () => {
      const week = String(day.isoWeek()).padStart(2, '0');
      return `第${week}周(${day.startOf('isoWeek').format('MM/DD')} 至 ${day.endOf('isoWeek').format('MM/DD')})`;
    },
    Month: () => day.format('YYYY/MM报'),
    Quarter: () => `${day.year()}第${Math.floor(day.month() / 3) + 1}季度`,
  };
  return { Name: names[action](), Date: day.format('YYYY-MM-DD') };
}
