/*
 * Checks which place the weather is requested for, and that an outdated response never replaces a
 * newer one. The fake cloud stands in for the weather service, and the results are read from the
 * store.
 */
import { setUpPhoneWithCloud } from '@tests/peers/runningApp';
import { waitUntil } from '@tests/peers/waitUntil';
import { selectHome } from '@/store/actions/homeActions';
import { getWeather } from '@/store/actions/weatherActions';

const WEATHER = '/data/2.5/weather';

const phone = setUpPhoneWithCloud();

test('shows the weather at the home rather than at the phone’s position', async () => {
  // Returns the query as part of the weather, so the store reveals which place was asked for.
  // Without `main` the response would count as failed.
  phone.cloud.answer(WEATHER, ({ query }) => ({ main: { temp: 20 }, query }));
  const app = await phone.signIn();
  const query = () => (app.state().weather as { query?: object } | null)?.query;
  const asked = async (place: object) => {
    app.dispatch(getWeather());
    await waitUntil(query);
    // The weather of an earlier step satisfies the wait above at once, so the new response needs
    // this one.
    await phone.cloud.settle();
    expect(query()).toMatchObject(place);
  };
  await asked({ q: 'Delhi,in', lang: 'en' });

  const coords = { latitude: 10, longitude: 106 };
  app.dispatch({ type: 'CHANGE_LOCATION', payload: { coords } });
  await asked({ lat: '10', lon: '106' });

  const address_info = { geometry: { location: { lat: 21, lng: 105 } } };
  app.dispatch({ type: 'EDIT_HOME_SUCCESS', payload: { id: 95, address_info } });
  await asked({ lat: '21', lon: '105' });

  // This body has no `main`, so the load fails and the previous weather stays.
  phone.cloud.answer(WEATHER, { cod: 401 });
  await asked({ lat: '21' });
});

test.each([
  ['the home was chosen', getWeather(), selectHome({ id: 95 })],
  ["the phone's location was known", selectHome({ id: 95 }), getWeather()],
])('a late response for weather requested before %s is ignored', async (_case, first, next) => {
  const app = await phone.signIn();
  const asked = () => phone.cloud.requests.filter(({ path }) => path === WEATHER).length;
  const before = asked();
  const release = phone.cloud.hold(WEATHER, { main: { temp: 1 } });
  app.dispatch(first);
  // The first request must have taken the held answer before the next answer is set.
  await waitUntil(() => asked() > before);
  phone.cloud.answer(WEATHER, { main: { temp: 2 } });
  app.dispatch(next);
  await waitUntil(() => app.state().weather);
  release();
  await phone.cloud.settle();
  expect(app.state().weather?.main?.temp).toBe(2);
});
