import { FetchPost, get, Unanswered } from './http';
import { formEncode } from './endpoints';
import { forUser, reportExpiredSession, SessionOver } from './session';
import { settings, url_Address } from './settings';
import { noteAsker } from '@/platform/appUser';

/** An order to fetch a parcel. The service reads the fields in this order. */
export interface ExpressOrder {
  /** Code of the courier. */
  kuaidicom: string;
  recManName: string;
  recManMobile: string;
  recManPrintAddr: string;
  sendManName: string;
  sendManMobile: string;
  sendManPrintAddr: string;
  cargo: string;
  remark: string;
  dayType: string;
  /** "08:00" */
  pickupStartTime: string;
  pickupEndTime: string;
  /** Kilograms. */
  weight: string;
}

export interface CourierReply {
  returnCode?: string | number;
  message?: string;
  data?: { orderId?: string | number };
}

interface Signature {
  isLogin?: string;
  data?: { sign: string; key: string };
}

/** The ERP server holds the account with the couriers, and signs each order for it. */
async function GetSign(order: string, time: string) {
  const { isLogin, data } = await forUser(() => get<Signature>('help/kuaidi100md5', { key: order + time }));
  if (data) return data;
  if (isLogin !== 'false') throw new Error('No signature');
  reportExpiredSession();
  throw new SessionOver();
}

/** Places an order. Whether the couriers take it, their reply says. */
export async function RequestExpress(order: ExpressOrder): Promise<CourierReply> {
  const t = String(Date.now());
  const param = JSON.stringify(order);
  const { key, sign } = await GetSign(param, t);
  const service = settings.courierOrders || `${url_Address}services_app/courier/orders`;
  const body = formEncode({ key, sign: sign.toUpperCase(), method: 'bOrder', t, param });
  const isHis = noteAsker();
  const reply = await FetchPost<CourierReply>(service, body, { isChange: true }).catch(() => undefined);
  // Whoever orders hasn't seen an answer that comes after he has left.
  if (!reply || !isHis()) throw new Unanswered();
  return reply;
}
