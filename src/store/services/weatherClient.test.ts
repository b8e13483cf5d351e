/*
 * Sends the client's weather requests to an HTTP server on this machine, which records the
 * requested paths and answers in place of the weather service.
 */
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';

test("requests the weather in the user's language or in English", async () => {
  const requestedPaths: (string | undefined)[] = [];
  const service = createServer((request, response) => {
    requestedPaths.push(request.url);
    // A request by city name contains `q=` and gets HTML, which can't be parsed as JSON, so that
    // call must reject.
    response.end(request.url?.includes('q=') ? '<html>' : '{"main":{"temp":31}}');
  });
  // Port 0 lets the system pick a free port, which is read from `address()` afterwards.
  await new Promise<void>((resolve) => service.listen(0, '127.0.0.1', resolve));
  process.env.EXPO_PUBLIC_WEATHER_URL = `http://127.0.0.1:${(service.address() as AddressInfo).port}`;
  process.env.EXPO_PUBLIC_WEATHER_API_KEY = 'key';
  // Loaded only after both variables are set, because a static import would run before them.
  const { weatherApi } = require('./weatherClient') as typeof import('./weatherClient');

  await expect(weatherApi.getWeatherFromLocation({ latitude: 21.02, longitude: 105.8 })).resolves.toEqual({
    main: { temp: 31 },
  });
  await expect(weatherApi.getWeatherFromCityName('HaNoi', 'vn', 'vi')).rejects.toThrow();
  expect(requestedPaths).toEqual([
    '/data/2.5/weather?lat=21.02&lon=105.8&APPID=key&lang=en&units=metric',
    '/data/2.5/weather?q=HaNoi,vn&APPID=key&lang=vi&units=metric',
  ]);
  service.closeAllConnections();
  service.close();
});
