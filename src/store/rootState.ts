import { combineReducers } from 'redux';
import type { AppAction } from './appAction';
import { type AnalyticsState, analyticsReducer } from './slices/analytics';
import { type AppStateState, appStateReducer } from './slices/appState';
import { type AuthenState, authenReducer } from './slices/authen';
import { type BackupAndRestoreState, backupAndRestoreReducer } from './slices/backupAndRestore';
import { type CodepushState, codepushReducer } from './slices/codepush';
import { type ConfigState, configReducer } from './slices/config';
import { type EventsState, eventsReducer } from './slices/events';
import { type HcConfigState, hcConfigReducer } from './slices/hcConfig';
import { type HomeConfigState, homeConfigReducer } from './slices/homeConfig';
import { type HomeStatusState, homeStatusReducer } from './slices/homeStatus';
import { type Irv2State, irv2Reducer } from './slices/irv2';
import { type ListHomeState, listHomeReducer } from './slices/listHome';
import { type MeteringState, meteringReducer } from './slices/metering';
import { type NotifiState, notifiReducer } from './slices/notifi';
import { type OtaState, otaReducer } from './slices/ota';
import { type SettingsState, settingsReducer } from './slices/settings';
import { type ShowLogState, showLogReducer } from './slices/showLog';
import { type SpeakersState, speakersReducer } from './slices/speakers';
import { type TessoState, tessoReducer } from './slices/tesso';
import { type WeatherState, weatherReducer } from './slices/weather';

/** The whole state, with one key per slice. Only `config` is kept across restarts. */
export interface RootState {
  config: ConfigState;
  appState: AppStateState;
  authen: AuthenState;
  homeConfig: HomeConfigState;
  homeStatus: HomeStatusState;
  listHome: ListHomeState;
  hcConfig: HcConfigState;
  tesso: TessoState;
  metering: MeteringState;
  settings: SettingsState;
  events: EventsState;
  codepush: CodepushState;
  weather: WeatherState;
  showLog: ShowLogState;
  speakers: SpeakersState;
  notifi: NotifiState;
  irv2: Irv2State;
  backupAndRestore: BackupAndRestoreState;
  analytics: AnalyticsState;
  ota: OtaState;
}

export const rootReducer: (state: RootState | undefined, action: AppAction) => RootState = combineReducers({
  config: configReducer,
  appState: appStateReducer,
  authen: authenReducer,
  homeConfig: homeConfigReducer,
  homeStatus: homeStatusReducer,
  listHome: listHomeReducer,
  hcConfig: hcConfigReducer,
  tesso: tessoReducer,
  metering: meteringReducer,
  settings: settingsReducer,
  events: eventsReducer,
  codepush: codepushReducer,
  weather: weatherReducer,
  showLog: showLogReducer,
  speakers: speakersReducer,
  notifi: notifiReducer,
  irv2: irv2Reducer,
  backupAndRestore: backupAndRestoreReducer,
  analytics: analyticsReducer,
  ota: otaReducer,
});
