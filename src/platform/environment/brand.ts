import { settings } from './settings';

const isVesk = settings.brand === 'vesk';

/** Newest first; the first row makes the version label. */
const APP_NOTE = [{ dateUpdate: '10/06/2022/01', version: 'v1' }];

const brand = isVesk
  ? {
      APP_NAME: 'PelorinV2',
      CODE: 'VESK',
      DEDAULT_COUNTRY: { cca2: 'IN', callingCode: '91' },
      WEATER_CONTRY: { cityName: 'HaNoi', country_name: 'vn' },
    }
  : {
      APP_NAME: 'Tavin Pro',
      CODE: 'TAVIN',
      DEDAULT_COUNTRY: { cca2: 'US', callingCode: '1' },
      WEATER_CONTRY: { cityName: 'Delhi', country_name: 'in' },
    };

export const brandConfig = {
  ...brand,
  isVesk,
  DEFAULT_LANGUAGE: 'en' as const,
  APP_NOTE,
  CURRENT_VERSION: APP_NOTE[0].dateUpdate + APP_NOTE[0].version,
  WEATHER_API_KEY: settings.weatherApiKey,
  /** The address goes in as it was typed: the service reads it raw. */
  getUrlCheckEmail: (email: string) =>
    `${settings.emailCheckUrl}/api/v1/${settings.emailCheckKey}/verify/${email}`,
};

/** The servers by the names that `launch.typeServer` takes. */
export const configProject = { isVesk, sever: settings.servers };

/** What links into the app start with. */
export const Schema = isVesk ? 'vesk://' : 'tavin://';

/** What the home-screen widget reads. */
export const commonKeyGroupShare = {
  typeServer: 'typeServer',
  token: 'token',
  homeid: 'homeid',
  language: 'language',
} as const;

export const configWidget = { appGroupIdentifier: isVesk ? settings.appGroupId : '' };
