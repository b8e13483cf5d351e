import AsyncStorage from '@react-native-async-storage/async-storage';
import type { Task } from 'redux-saga';
import { fork } from 'redux-saga/effects';
import { connection } from '@/connection';
import { ConnectionManager } from '@/connection/ConnectionManager';
import { setRouter, type WindowRouter } from '@/handles/navigation';
import {
  type AlertButton,
  type AlertOptions,
  type CancelAction,
  type NotifyOptions,
  overlays,
} from '@/handles/overlays';
import { configProject } from '@/platform/environment/brand';
import { settings } from '@/platform/environment/settings';
import { autoLogin, loginAction } from '@/store/actions/authActions';
import { setOrientation } from '@/store/actions/configActions';
import { selectHome } from '@/store/actions/homeActions';
import { configureStore } from '@/store/configureStore';
import { launchSettings } from '@/store/launchSettings';
import { rootWorkflow } from '@/workflows/rootWorkflow';
import { closeConnection } from './closeConnection';
import { type Account, FakeCloud } from './fakeCloud';
import { freezeStoreRecords } from './freezeStoreRecords';
import { waitUntil } from './waitUntil';

/** Delay between the press of a dialog's button and its action. */
const BUTTON_DELAY_MS = 220;

export type RunningApp = Awaited<ReturnType<typeof runApp>>;

/** Gives each test of the file a new cloud and a phone with a fresh installation of the app. */
export function setUpPhoneWithCloud() {
  const runs: RunningApp[] = [];
  const phone = {
    cloud: undefined as unknown as FakeCloud,
    async start(): Promise<RunningApp> {
      const app = await runApp(phone.cloud);
      runs.push(app);
      return app;
    },
    /** Starts the app, signs in as Anna or the given user, and opens the home. */
    async signIn(account?: Account): Promise<RunningApp> {
      const app = await phone.start();
      const { email, password } = account ?? phone.cloud.anna;
      app.dispatch(loginAction({ email, password }));
      await waitUntil(() => app.screens.at(-1) === 'listHome');
      app.dispatch(selectHome(app.state().listHome[0]));
      await waitUntil(() => app.state().config.userInfo.name && app.state().homeConfig.devices.length);
      return app;
    },
    /** Resolves when the app has written its data to the storage. */
    waitUntilStored: () => new Promise<void>((resolve) => setTimeout(resolve, 30)),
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
 * Runs the app with its workflows, from the loading screen on. Screens aren't rendered: their keys, banners and dialogs
 * are recorded instead. Settings that an earlier run has stored are restored.
 */
async function runApp(cloud: FakeCloud) {
  launchSettings.typeServer = 'product';
  Object.assign(configProject.sever.product, {
    URL_SEVER_API: cloud.url,
    URL_SEVER_SOCKET: 'ws://127.0.0.1',
    PORT_SEVER_SOCKET: String(cloud.port),
  });
  settings.weatherUrl = cloud.url;
  // The app creates its connection manager only once, so each run resets it.
  const manager = connection as ConnectionManager;
  const newManager = new ConnectionManager();
  closeConnection(manager);
  for (const field of Object.keys(manager) as (keyof ConnectionManager)[])
    if (typeof manager[field] !== 'function') Object.assign(manager, { [field]: newManager[field] });

  const screens: string[] = [];
  const banners: NotifyOptions[] = [];
  const toasts: string[] = [];
  const screen = { dialog: undefined as AlertOptions | undefined, isLoading: false };

  let onCancelLoading: (() => void) | undefined;

  const open = (key: string) => {
    screens.push(key);
    if (key === 'loadingInitial') store.dispatch(autoLogin());
  };
  const jump = (key: string) => {
    const index = screens.lastIndexOf(key);
    if (index < 0) open(key);
    else screens.length = index + 1;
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
    isUnsaved: () => false,
    hasUnsavedChanges: () => false,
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
      show: (_text?: string, cancelAction?: CancelAction) => {
        onCancelLoading = cancelAction?.onPress;
        screen.isLoading = true;
      },
      hide: () => {
        screen.isLoading = false;
      },
    },
    notify: { pushNotify: (options: NotifyOptions) => void (options.title && banners.push(options)) },
    toast: { show: (text: string) => void toasts.push(text) },
  });

  /** Closes the dialog, as the phone's back button does. */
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
    const createdStore = configureStore(run, () => resolve(createdStore));
  });
  freezeStoreRecords(store);
  connection.init(store);
  store.dispatch(setOrientation('PORTRAIT'));
  connection.preloadLastHome();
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
    /** Presses the button on the loading overlay. */
    cancelLoading: () => onCancelLoading?.(),
    close() {
      workflows.cancel();
      closeConnection(connection);
    },
  };
}
