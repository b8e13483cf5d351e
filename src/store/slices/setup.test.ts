import { logOut } from '../actions/authActions';
import * as hcConfigActions from '../actions/hcConfigActions';
import * as tessoActions from '../actions/tessoActions';
import type { AppAction } from '../appAction';
import type { Id, TessoRecord } from '../types';
import { hcConfigReducer } from './hcConfig';
import { tessoReducer } from './tesso';

describe("a hub's set-up", () => {
  const run = (...actions: AppAction[]) =>
    actions.reduce(hcConfigReducer, hcConfigReducer(undefined, { type: '' }));

  test('starts without the data of the previous set-up', () => {
    const response = { mac: 'M', countCheckAuthorizedCode: 9 };
    const tried = run(hcConfigActions.setupWifiComplete(response), hcConfigActions.checkHCNetwork(response));
    expect(tried).toMatchObject({ mac: 'M', countCheckAuthorizedCode: 2, fromScene: 'edithome' });

    const again = hcConfigReducer(tried, hcConfigActions.selectHome({ home: { id: 1 } }));
    expect(again).toEqual({
      home: { id: 1 },
      wifilist: { lst: [], loading: false },
      countCheckAuthorizedCode: 0,
    });
    expect(hcConfigReducer(again, logOut())).toEqual(run());
  });

  test('keeps the old list of networks while the hub scans for new ones', () => {
    const scanned = hcConfigActions.fetchWifiListSuccess([{ ssid: 'Home' }]);
    expect(run(scanned, hcConfigActions.fetchWifiList()).wifilist).toEqual({
      lst: [{ ssid: 'Home' }],
      loading: true,
    });
  });
});

describe('voice speakers', () => {
  const speaker: TessoRecord = { id: 1, volume: 25, silent_enable: 1, silent_start_time: 23 };
  const listed = tessoReducer(undefined, tessoActions.tessoGetListSuccess([speaker, { id: 2 }]));

  test.each<[object, Partial<TessoRecord>]>([
    [{ cmd: 'tessoOnline', online: 1 }, { is_connect: 1 }],
    [{ cmd: 'bluetoothOnOff', bluetooth: 1 }, { bluetooth: 1 }],
    [
      { cmd: 'changeVolume', volume: 40, mute: 1 },
      { volume: 40, enable_mute: 1 },
    ],
    [{ cmd: 'changeVoice', region_voice_key: 'v' }, { region_voice_key: 'v' }],
    [{ cmd: 'setTimeSilent', enable: 0 }, { silent_enable: 0 }],
    [{ cmd: 'somethingElse', volume: 1 }, {}],
  ])('the message %j changes only the speaker that sent it', (payload, fields) => {
    // The id may be a number or a string.
    for (const tesso_id of [1, '1']) {
      const message = { tesso_id, payload: payload as { cmd: string } };
      expect(tessoReducer(listed, tessoActions.tessoChangeStatus(message)).tessoList.data).toEqual([
        { ...speaker, ...fields },
        { id: 2 },
      ]);
    }
  });

  test('removes a speaker from the list unless its deletion has failed', () => {
    const remove = (tesso_id: Id, success?: boolean) => {
      const payload = { cmd: 'removeTesso', success };
      return tessoReducer(listed, tessoActions.tessoChangeStatus({ tesso_id, payload })).tessoList.data;
    };
    expect(remove('1')).toEqual([{ id: 2 }]);
    expect(remove(3)).toEqual([speaker, { id: 2 }]);
    expect(remove(1, false)).toEqual([speaker, { id: 2 }]);
  });

  test('a failed Wi-Fi scan ends the loading state', () => {
    const scanning = tessoReducer(listed, tessoActions.tessoGetListWifi());
    expect(scanning.wifilist.loading).toBe(true);
    expect(tessoReducer(scanning, tessoActions.tessoGetListWifiFailed()).wifilist.loading).toBe(false);
  });

  test('each set-up step counts its own attempts', () => {
    const { tessoCheckReset, tessoCheckResetSuccess, tessoMapHome, tessoMapHomeSuccess } = tessoActions;
    const steps = [tessoCheckReset(), tessoCheckReset(), tessoCheckResetSuccess(), tessoMapHome()];
    const mapping = steps.reduce(
      tessoReducer,
      tessoReducer(listed, tessoActions.tessoGetDeviceInfoSuccess({ macAddr: 'M' })),
    );
    expect(mapping.tessoCountCheckAuthen).toBe(1);
    expect(tessoReducer(mapping, tessoMapHomeSuccess({ tesso_id: 3 }))).toMatchObject({
      info: { macAddr: 'M', tesso_id: 3 },
      tessoCountCheckAuthen: 0,
    });
  });
});
