/*
 * Follows one curtain through `StatusOrder`, with reports about single traits and requests that
 * bypass the hub.
 */
import type { States } from '@/store/types';
import { StatusOrder } from './statusOrder';

test("the cloud's curtain level is used if the curtain has moved since the hub's last level", () => {
  const order = new StatusOrder();
  const report = (states: States) =>
    order.recordReports([{ type: 'devices', data: [{ devid: 'curtain', states }] }], true);
  const askCloud = () =>
    order.filterResponse(order.registerRequest(true), {
      devid: 'curtain',
      states: { OpenClose: { open: true }, Level: { level: 40 } },
    });
  order.recordHubConnection();
  report({ OpenClose: { open: false }, Level: { level: 99 } });
  expect(askCloud()).toBeUndefined();
  report({ OpenClose: { open: true } });
  // The movement removed the entry for `Level`, so the cloud's 40 counts. `OpenClose` has number
  // 4, above the connection's 1, and is left out.
  expect(askCloud()?.states).toEqual({ Level: { level: 40 } });
});
