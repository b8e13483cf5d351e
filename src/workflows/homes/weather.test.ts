import { getWeather } from '@/store/actions/weatherActions';
import { phoneWithCloud } from '../../../tests/peers/runningApp';
import { until } from '../../../tests/peers/until';

const phone = phoneWithCloud();

test('shows the weather at the home, else where the phone is, else in the brand’s city', async () => {
  phone.cloud.answer('/data/2.5/weather', ({ query }) => ({ main: { temp: 20 }, query }));
  const app = await phone.signIn();
  const asked = async (place: object) => {
    app.dispatch(getWeather());
    await until(() => app.state().weather?.query);
    await phone.stored();
    expect(app.state().weather?.query).toMatchObject(place);
  };
  await asked({ q: 'Delhi,in', lang: 'en' });

  const coords = { latitude: 10, longitude: 106 };
  app.dispatch({ type: 'CHANGE_LOCATION', payload: { coords } });
  await asked({ lat: '10', lon: '106' });

  const address_info = { geometry: { location: { lat: 21, lng: 105 } } };
  app.dispatch({ type: 'EDIT_HOME_SUCCESS', payload: { id: 95, address_info } });
  await asked({ lat: '21', lon: '105' });

  phone.cloud.answer('/data/2.5/weather', { cod: 401 });
  await asked({ lat: '21' });
});
