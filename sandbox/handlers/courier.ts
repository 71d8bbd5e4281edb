/*
 * Hands out MD5 signatures and takes courier orders that carry one. Both sides use signed, so a
 * change to it affects them together.
 */
import { createHash } from 'node:crypto';
import type { Handlers, OpenHandler } from '../engine/server';

const account = 'tessary';
const signed = (text: string) => createHash('md5').update(`${text}${account}`).digest('hex');

/**
 * Lives as long as the module, and grows only when an order is accepted.
 */
let orders = 0;

export const handlers: Handlers = {
  'help/kuaidi100md5': ({ query }) => ({ data: { sign: signed(query.key), key: account } }),
};

/** Stands in for the couriers, who know nothing of the ERP server's users. */
export const openHandlers: Record<string, OpenHandler> = {
  'courier/orders'({ fields: { sign, t, param } }) {
    // The hex digest is in lower case, while the sender's sign is expected in upper case. param is
    // signed as raw text, before it is parsed.
    if (sign !== signed(param + t).toUpperCase()) return { returnCode: '30001', message: '签名错误' };
    const { sendManMobile, recManMobile } = JSON.parse(param) as Record<string, string>;
    if (!/^1\d{10}$/.test(sendManMobile) || !/^1\d{10}$/.test(recManMobile)) {
      return { returnCode: '30002', message: '手机号码格式不正确' };
    }
    return { returnCode: '200', message: '提交成功', data: { orderId: String(90_000_001 + orders++) } };
  },
};
