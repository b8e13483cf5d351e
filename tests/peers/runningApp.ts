import AsyncStorage from '@react-native-async-storage/async-storage';
import type { Task } from 'redux-saga';
import { fork } from 'redux-saga/effects';
import { connection } from '@/connection';
import { ConnectionManager } from '@/connection/ConnectionManager';
import { setRouter, type WindowRouter } from '@/handles/navigation';
import {
  type AlertButton,
  type AlertOptions,
  type NotifyOptions,
  overlays,
  type WayOut,
} from '@/handles/overlays';
import { configProject } from '@/platform/environment/brand';
import { settings } from '@/platform/environment/settings';
import { autoLogin, loginAction } from '@/store/actions/authActions';
import { setOrientation } from '@/store/actions/configActions';
import { selectHome } from '@/store/actions/homeActions';
import { configureStore } from '@/store/configureStore';
import { launch } from '@/store/launch';
import { rootWorkflow } from '@/workflows/rootWorkflow';
import { closeConnection } from './closeConnection';
import { type Account, FakeCloud } from './fakeCloud';
import { guardRecords } from './guardRecords';
import { until } from './until';

/** What a button's action waits for after the press. */
const BUTTON_DELAY_MS = 220;

export type RunningApp = Awaited<ReturnType<typeof runApp>>;

/** Gives each test of the file a cloud and a phone on which the app was just installed. */
export function phoneWithCloud() {
  const runs: RunningApp[] = [];
  const phone = {
    cloud: undefined as unknown as FakeCloud,
    async start(): Promise<RunningApp> {
      const app = await runApp(phone.cloud);
      runs.push(app);
      return app;
    },
    /** With the home open, as Anna unless somebody else is given. */
    async signIn(account?: Account): Promise<RunningApp> {
      const app = await phone.start();
      const { email, password } = account ?? phone.cloud.anna;
      app.dispatch(loginAction({ email, password }));
      await until(() => app.screens.at(-1) === 'listHome');
      app.dispatch(selectHome(app.state().listHome[0]));
      await until(() => app.state().config.userInfo.name && app.state().homeConfig.devices.length);
      return app;
    },
    /** Everything has been written. */
    stored: () => new Promise<void>((resolve) => setTimeout(resolve, 30)),
  };
  beforeEach(async () => {
    await AsyncStorage.clear();
    phone.cloud = await FakeCloud.start();
  });
  afterEach(async () => {
    await phone.cloud.stop();
    for (const app of runs.splice(0)) app.close();
  });
  return phone;
}

/**
 * One run of the app with its workflows, from the loading screen on. In place of drawn screens there are records of
 * what would be on screen. Settings that an earlier run stored are there again.
 */
async function runApp(cloud: FakeCloud) {
  launch.typeServer = 'product';
  Object.assign(configProject.sever.product, {
    URL_SEVER_API: cloud.url,
    URL_SEVER_SOCKET: 'ws://127.0.0.1',
    PORT_SEVER_SOCKET: String(cloud.port),
  });
  settings.weatherUrl = cloud.url;
  // The app has one manager a run; here it has to begin again.
  const manager = connection as ConnectionManager;
  const unused = new ConnectionManager();
  closeConnection(manager);
  for (const field of Object.keys(manager) as (keyof ConnectionManager)[])
    if (typeof manager[field] !== 'function') Object.assign(manager, { [field]: unused[field] });

  const screens: string[] = [];
  const banners: NotifyOptions[] = [];
  const toasts: string[] = [];
  const screen = { dialog: undefined as AlertOptions | undefined, isLoading: false };

  let leaveVeil: (() => void) | undefined;

  const open = (key: string) => {
    screens.push(key);
    if (key === 'loadingInitial') store.dispatch(autoLogin());
  };
  const jump = (key: string) => {
    const place = screens.lastIndexOf(key);
    if (place < 0) open(key);
    else screens.length = place + 1;
  };
  const router: WindowRouter = {
    open,
    jump,
    back: () => void screens.pop(),
    reset: (key) => {
      screens.length = 0;
      open(key);
    },
    refresh: () => {},
    currentKey: () => screens.at(-1),
    isInTabs: () => screens.at(-1) === 'tabbar',
  };
  setRouter(router);
  Object.assign(overlays, {
    customAlert: {
      alert: (options: AlertOptions) => {
        screen.dialog = options;
      },
      close: closeDialog,
    },
    customLoading: {
      show: (_text?: string, wayOut?: WayOut) => {
        leaveVeil = wayOut?.onPress;
        screen.isLoading = true;
      },
      hide: () => {
        screen.isLoading = false;
      },
    },
    notify: { pushNotify: (options: NotifyOptions) => void (options.title && banners.push(options)) },
    toast: { show: (text: string) => void toasts.push(text) },
  });

  /** As the phone's back button does. */
  function closeDialog(callback?: () => void) {
    const { onClose } = screen.dialog ?? {};
    screen.dialog = undefined;
    onClose?.();
    callback?.();
  }

  let workflows: Task;
  const store = await new Promise<ReturnType<typeof configureStore>>((resolve) => {
    const run = function* () {
      workflows = yield fork(rootWorkflow);
    };
    const made = configureStore(run, () => resolve(made));
  });
  guardRecords(store);
  connection.init(store);
  store.dispatch(setOrientation('PORTRAIT'));
  connection.prepareLastHome();
  open('loadingInitial');

  return {
    store,
    state: store.getState,
    dispatch: store.dispatch,
    screens,
    banners,
    toasts,
    screen,
    closeDialog,
    press(text: string) {
      const { leftButton, middleButton, rightButton } = screen.dialog ?? {};
      const button = [leftButton, middleButton, rightButton].find((one?: AlertButton) => one?.text === text);
      if (!button) throw new Error(`No button ${text}`);
      closeDialog();
      setTimeout(() => button.onPress?.(), BUTTON_DELAY_MS);
    },
    /** Presses the button on the veil. */
    stopWaiting: () => leaveVeil?.(),
    close() {
      workflows.cancel();
      closeConnection(connection);
    },
  };
}
