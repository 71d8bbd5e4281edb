import type { Page } from './harness';

/** The sum that the list of shipments shows for some days. */
export const shipped = (page: Page, from: string, to: string) =>
  page.evaluate(
    async (criteria) => {
      const body = new URLSearchParams(criteria);
      const reply = await fetch('/services_app/sale/chuhuodan.ashx?action=Total', { method: 'POST', body });
      const { 含税总额: total } = await reply.json();
      return Number(total).toLocaleString('en', { minimumFractionDigits: 2 });
    },
    { 'searchData[StartBillDate]': from, 'searchData[EndBillDate]': to },
  );
