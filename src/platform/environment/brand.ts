import { settings } from './settings';

const isVesk = settings.brand === 'vesk';

/** Release notes, newest first. The first one becomes the version label. */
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
  /** The email address isn't URL-encoded, because the service doesn't decode it. */
  getUrlCheckEmail: (email: string) =>
    `${settings.emailCheckUrl}/api/v1/${settings.emailCheckKey}/verify/${email}`,
};

/** The servers, keyed by the values of `launchSettings.typeServer`. */
export const configProject = { isVesk, sever: settings.servers };

/** URL scheme of the links that open the app. */
export const Schema = isVesk ? 'vesk://' : 'tavin://';

/** Keys of the values that the home-screen widget reads. */
export const commonKeyGroupShare = {
  typeServer: 'typeServer',
  token: 'token',
  homeid: 'homeid',
  language: 'language',
} as const;

export const configWidget = { appGroupIdentifier: isVesk ? settings.appGroupId : '' };
