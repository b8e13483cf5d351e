import type { States } from '@/store/types';
import { StatusOrder } from './statusOrder';

test("the cloud's level of a curtain is used if the curtain has moved since the hub reported one", () => {
  const order = new StatusOrder();
  const tell = (states: States) =>
    order.noteReports([{ type: 'devices', data: [{ devid: 'curtain', states }] }], true);
  const askCloud = () =>
    order.takeAnswer(order.ask(true), {
      devid: 'curtain',
      states: { OpenClose: { open: true }, Level: { level: 40 } },
    });
  order.noteLink();
  tell({ OpenClose: { open: false }, Level: { level: 99 } });
  expect(askCloud()).toBeUndefined();
  tell({ OpenClose: { open: true } });
  expect(askCloud()?.states).toEqual({ Level: { level: 40 } });
});
