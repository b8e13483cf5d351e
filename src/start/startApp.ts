import { StatusBar } from 'react-native';
import { connection } from '@/connection';
import { device } from '@/platform/device';
import { setOrientation } from '@/store/actions/configActions';
import { configureStore } from '@/store/configureStore';
import { Analitics } from '@/store/services/logs/Analitics';
import type { AppStore } from '@/store/storeHandle';
import { rootWorkflow } from '@/workflows/rootWorkflow';
import { watchUpdates } from './watchUpdates';

/** Creates the store, and loads the views after the settings are restored, because the styles depend on the theme. */
export async function startApp() {
  StatusBar.setHidden(true);
  const store = await new Promise<AppStore>((resolve) => {
    const created = configureStore(rootWorkflow, () => resolve(created));
    watchUpdates(created);
  });
  connection.init(store);
  Analitics.init(store);
  store.dispatch(setOrientation(device.isTablet ? 'LANDSCAPE' : 'PORTRAIT'));
  connection.preloadLastHome();
  const { AppLifecycleView } =
    require('@/shell/AppLifecycleView') as typeof import('@/shell/AppLifecycleView');
  return { store, AppLifecycleView };
}
