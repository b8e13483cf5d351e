import { once } from 'node:events';
import { createServer, type TLSSocket } from 'node:tls';
import { hubCertificate } from '@tests/peers/hubCertificate';
import TcpSockets from 'react-native-tcp-socket';
import { openBroker } from './mqttBroker';

test('closing a connection that is still opening destroys it once it is open', async () => {
  const hub = createServer(hubCertificate).listen(0, '127.0.0.1').unref();
  await once(hub, 'listening');
  const { port } = hub.address() as { port: number };
  const connectTLS = jest.spyOn(TcpSockets, 'connectTLS');
  const events = { onConnected: jest.fn(), onMessage: jest.fn(), onLost: jest.fn() };

  const broker = openBroker({ host: '127.0.0.1', port, username: 'local', password: '' }, events);
  const socket = connectTLS.mock.results[0].value as unknown as TLSSocket;
  const wasConnecting: boolean[] = [];
  const destroy = socket.destroy.bind(socket);
  socket.destroy = () => {
    wasConnecting.push(socket.connecting);
    return destroy();
  };
  broker.close();
  await once(socket, 'close');
  expect(wasConnecting).toEqual([false]);
  expect(events.onLost).not.toHaveBeenCalled();
});
