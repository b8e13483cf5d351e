import { NavigationRouteContext } from '@react-navigation/native';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { withStore } from '@tests/withStore';
import { createRef } from 'react';
import { Modal } from 'react-native';
import { Provider } from 'react-redux';
import { connection } from '@/connection';
import { irApi } from '@/connection/commands/irApi';
import { type NotifyOptions, overlays } from '@/handles/overlays';
import { arePressesBlocked } from '@/platform/input/blockPresses';
import { configureStore } from '@/store/configureStore';
import { markChangeReported } from '@/store/edits/sentChanges';
import type { ApiResult, DeviceRecord, HomeEnvelope, RemoteRecord } from '@/store/types';
import { deviceStrings } from '@/strings';
import { Alert, ModalFromRight } from '@/ui';
import type { DialogHandle } from '@/ui/dialog/Alert';
import type { SheetHandle } from '@/ui/sheets/useSheet';
import { IrAirPresetEditor } from './learned/IrAirPresetEditor';
import { IrRemoteDetail } from './learned/IrRemoteDetail';
import { IrV2Button } from './library/IrV2Button';
import { IrV2RemoteDetail } from './library/IrV2RemoteDetail';

const ok = { success: true, statusCode: 200 };
const base = { devid: 'blaster', remoteid: 'r', name: 'Remote' };
const banners: string[] = [];
const posts: Partial<RemoteRecord>[] = [];
let postAnswer: ApiResult = ok;

beforeEach(() => {
  jest.useFakeTimers();
  banners.length = 0;
  posts.length = 0;
  postAnswer = ok;
  overlays.notify = {
    pushNotify: ({ title }: NotifyOptions) => void (title && banners.push(title)),
    show() {},
    hide() {},
  };
  jest.spyOn(connection, 'POST').mockImplementation(async (_path, body) => {
    posts.push(...(body as HomeEnvelope).payload.objects[0].data);
    return postAnswer;
  });
});
afterEach(() => {
  connection.leaveHome();
  jest.restoreAllMocks();
  jest.useRealTimers();
});

const wait = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

/** Renders a remote of the home in an area of a phone's size. */
async function open(record: Partial<RemoteRecord>, onBack?: () => void) {
  const store = configureStore(function* () {});
  connection.init(store);
  const report = (changes: Partial<RemoteRecord>) =>
    act(() => {
      store.dispatch({ type: 'config-remotes', cmd: 'response', payload: [{ ...base, ...changes }] });
    });
  await report(record);
  const device = { ...base, ...record } as DeviceRecord;
  const Detail = record.type === 'IR' ? IrRemoteDetail : IrV2RemoteDetail;
  render(
    <Provider store={store}>
      <Detail device={device} onBack={onBack} />
      <Alert
        ref={(handle: DialogHandle | null) => {
          overlays.LearnIr = handle ?? undefined;
        }}
      />
    </Provider>,
  );
  const layout = { x: 0, y: 0, width: 390, height: 640 };
  for (const area of screen.UNSAFE_root.findAll(
    ({ props }) => props.onLayout && typeof props.onLayout === 'function',
  ))
    act(() => area.props.onLayout({ nativeEvent: { layout } }));
  return { store, report };
}

describe('a learning infrared remote', () => {
  const fan = { type: 'IR', irtype: '1', irCommands: [{ buttonId: 'fan_auto', commandId: '1' }] };
  const answers: ((answer: ApiResult) => void)[] = [];

  beforeEach(() => {
    answers.length = 0;
    jest.spyOn(irApi, 'learn').mockImplementation(() => new Promise((resolve) => answers.push(resolve)));
    jest.spyOn(irApi, 'stopLearn').mockResolvedValue(ok);
  });

  async function learn(key: string) {
    fireEvent.press(screen.getByRole('button', { name: `${key}, Learn command` }));
    await wait(500);
    fireEvent.press(screen.getByRole('button', { name: 'Learn command' }));
    await wait(500);
  }
  const answer = async (nth: number, irId: string) => {
    answers[nth]({ success: true, data: { irConfig: 'learn', irId } });
    await wait(500);
  };
  const getSavedKeyIds = () => posts.at(-1)?.irCommands?.map(({ buttonId }) => buttonId);

  test('keeps a learned key that the hub has not reported yet', async () => {
    await open(fan);
    await learn('Timer');
    await answer(0, '2');
    postAnswer = { success: false };
    await learn('Swing');
    await answer(1, '3');
    expect(banners).toEqual(["That didn't work. Please try again"]);
    expect(getSavedKeyIds()).toEqual(['fan_auto', 'fan_timer', 'fan_swing']);
    postAnswer = ok;
    await learn('Speed');
    await answer(2, '4');
    expect(getSavedKeyIds()).toEqual(['fan_auto', 'fan_timer', 'fan_speed']);
  });

  test('stops learning after a minute without a response', async () => {
    await open(fan);
    await learn('Timer');
    expect(screen.getByText(deviceStrings.remoteLearnCommand)).toBeTruthy();
    await wait(59_000);
    expect(banners).toEqual([]);
    await wait(1000);
    expect(banners).toEqual([deviceStrings.timeoutLeaning]);
    expect(irApi.stopLearn).toHaveBeenCalledWith('blaster', 'r__buttonId__fan_timer');
    act(() => overlays.LearnIr?.alert({ title: 'Enter PIN code' }));
    await answer(0, '2');
    expect(getSavedKeyIds()).toEqual(['fan_auto', 'fan_timer']);
    expect(screen.getByText('Enter PIN code')).toBeTruthy();
  });

  test('a double tap on the back arrow discards a learned key, but leaves the side sheet open', async () => {
    const closeSheet = jest.fn();
    await open({ type: 'IR', irtype: '3' }, closeSheet);
    await learn('1');
    await answer(0, '2');
    await wait(500);
    fireEvent.press(screen.getByRole('button', { name: 'Back' }));
    expect(screen.queryByText(deviceStrings.addDetailIr)).toBeNull();
    // The second tap would hit the remote's back arrow, which closes the sheet.
    expect([arePressesBlocked(), posts, closeSheet.mock.calls]).toEqual([true, [], []]);
  });

  test('closing the side sheet of a tablet asks before it discards a learned key', () => {
    const alert = jest.fn();
    overlays.customAlert = { alert, close() {} };
    const sheet = createRef<SheetHandle>();
    render(
      <NavigationRouteContext value={{ key: 'dashboard', name: 'dashboard' }}>
        <ModalFromRight ref={sheet} label="Remote">
          <IrAirPresetEditor device={base as DeviceRecord} onDone={() => {}} onBack={() => {}} />
        </ModalFromRight>
      </NavigationRouteContext>,
      withStore(),
    );
    act(() => sheet.current?.show());
    const close = () => screen.UNSAFE_getByType(Modal).props.onRequestClose();
    act(close);
    expect(alert).toHaveBeenCalledTimes(1);
  });

  test("stops learning when the remote's screen closes", async () => {
    await open(fan);
    await learn('Timer');
    act(() => overlays.LearnIr?.close());
    expect(irApi.stopLearn).not.toHaveBeenCalled();
    screen.unmount();
    expect(irApi.stopLearn).toHaveBeenCalledWith('blaster', 'r__buttonId__fan_timer');
    await wait(60_000);
    expect(banners).toEqual([]);
  });

  test('saves no key if the response has no code', async () => {
    const { store } = await open({ type: 'IR', irtype: '3' });
    await learn('1');
    await answer(0, '');
    expect(banners).toEqual([deviceStrings.errorLearnCommand]);
    await learn('On');
    act(() => void store.dispatch({ type: 'config-remotes', cmd: 'delete', payload: ['r'] }));
    expect(screen.queryByRole('button', { name: 'Off, Learn command' })).toBeNull();
    await answer(1, '5');
    expect(posts).toEqual([]);
  });
});

describe('a remote from the IR code library', () => {
  const template = `$_pow + '-' + $_mod + '-' + $_fa + '-' + $_tem + '-' + $_swi`;
  const air = { type: 'IRV2', irtype: 'IR_AC', irData: { cmd_rule: template } };
  const frames = () => jest.mocked(irApi.activeV2).mock.calls.map(([, frame]) => frame);
  beforeEach(() => void jest.spyOn(irApi, 'activeV2').mockResolvedValue(ok));
  const press = async (name: string) => {
    fireEvent.press(screen.getByRole('button', { name }));
    await wait(0);
  };

  test('sends two infrared frames to switch an air conditioner on', async () => {
    const { report } = await open(air);
    expect(screen.getByText('--')).toBeTruthy();
    await press('Power');
    expect(frames()).toEqual(['1-3-10-24-0']);
    await wait(100);
    expect(frames()).toEqual(['1-3-10-24-0', '2-3-10-24-0']);
    for (const text of ['24˚C', 'Mode: Cool', 'Fan: Auto', 'Swing: Off'])
      expect(screen.getByText(text)).toBeTruthy();
    const stateAcIr = { temp: 24, mode: 3, fan: 10, swing: 0, power: 1 };
    expect(posts[0]).toEqual({ remoteid: 'r', stateAcIr });

    await wait(1400);
    await report({ stateAcIr: { ...stateAcIr, temp: 19 } });
    expect(screen.getByText('24˚C')).toBeTruthy();
    await wait(1000);
    // The hub hasn't confirmed the new setting yet, so this report may contain an older one and is ignored.
    await report({ stateAcIr: { ...stateAcIr, temp: 18 } });
    expect(screen.getByText('24˚C')).toBeTruthy();
    for (const [, body] of jest.mocked(connection.POST).mock.calls)
      markChangeReported('remotes', (body as HomeEnvelope).payload.reqid);
    await report({ stateAcIr: { ...stateAcIr, temp: 20 } });
    expect(screen.getByText('20˚C')).toBeTruthy();
  });

  test('sends nothing when a key without a code is pressed', async () => {
    const irData = { device_type: 'IR_FAN', rule_id: 1, length: 8, ir_code: { speed: 'AB' } };
    await open({ type: 'IRV2', irtype: 'IR_FAN', irData });
    await press('Auto');
    await press('Speed');
    expect(frames()).toEqual(['0C010001AB4C']);
  });
});

const digit = { type: 'IR_TV', rule_id: 1, length: 8 };
test.each([
  [
    'a learning remote',
    {
      type: 'IR',
      irtype: '0',
      irCommands: ['tv_ch1', 'tv_menu'].map((id) => ({ buttonId: id, commandId: id })),
    },
    ['tv_ch1', 'tv_ch1', 'tv_menu'],
  ],
  [
    'a remote from the library',
    {
      type: 'IRV2',
      irtype: 'IR_TV',
      irData: { ...digit, device_type: 'IR_TV', ir_code: { number_1: '11', menu: '99' } },
    },
    ['0C010001114C', '0C010001114C', '0C010001994C'],
  ],
])(
  '%s enters channel 11, but ignores the second press of a double tap on "Menu"',
  async (_, remote, codes) => {
    const active = jest.spyOn(irApi, 'active').mockResolvedValue(ok);
    const activeV2 = jest.spyOn(irApi, 'activeV2').mockResolvedValue(ok);
    await open(remote);
    for (const name of ['Channel 1', 'Channel 1', 'Menu', 'Menu']) {
      fireEvent.press(screen.getByLabelText(name, { includeHiddenElements: true }));
      await wait(200);
    }
    expect([...active.mock.calls, ...activeV2.mock.calls].map(([, code]) => code)).toEqual(codes);
  },
);

test.each([
  [450, 1],
  [2000, 2],
  [5900, 11],
])('holding a repeating key for %i ms sends its command %i times', async (ms, times) => {
  const act = jest.fn();
  render(<IrV2Button accessibilityLabel="Louder" onLongPressButton={act} />);
  const key = screen.getByRole('button', { name: 'Louder' });
  fireEvent(key, 'pressIn');
  await wait(ms);
  fireEvent(key, 'pressOut');
  fireEvent.press(key);
  await wait(5000);
  expect(act).toHaveBeenCalledTimes(times);
});
