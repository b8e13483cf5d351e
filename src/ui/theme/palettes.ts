import { device } from '@/platform/device';
import { fontSizeBase } from './fontSizeBase';
import { once } from './once';

const isIos = device.os === 'ios';

/** Colours that all brands and themes share. */
const shared = {
  BACKGROUND_COLOR: '#F3F4F5',
  BACKGROUND_COLOR_TABBAR: '#242843',
  BACKGROUND_COLOR_NAVBAR: '#FEFEFE',
  BACKGROUND_COLOR_CARD: 'white',
  BACKGROUND_COLOR_LOADING: '#919AA3',
  BACKGROUND_COLOR_BUTTON_INACTIVE: '#242843',

  COLOR_ICON_ACTIVE: 'rgba(255, 255, 255, 0.8)',
  COLOR_SEPARATOR: '#919AA3',
  COLOR_BORDER_TABLET: '#242843',
  COLOR_TEXT_TABBAR_ACTIVE: '#fff',
  COLOR_TEXT_TABBAR_INACTIVE: 'rgba(255, 255, 255, 0.4)',
  COLOR_ICON_TABBAR_ACTIVE: '#fff',
  COLOR_ICON_TABBAR_INACTIVE: 'rgba(255, 255, 255, 0.4)',
  COLOR_TEXT_ACTIVE: 'rgba(255, 255, 255, 0.8)',
  COLOR_TEXT_INACTIVE: '#8182A8',
  // Lighter than the red and green of filled areas, so that text and icons are readable on the app's backgrounds.
  COLOR_TEXT_DANGER: '#FFABA3',
  COLOR_TEXT_SUCCESS: '#8CF0AA',

  INPUT_BACKGROUND_COLOR: 'rgba(255, 255, 255, 0.1)',
  INPUT_COLOR_TEXT: '#fff',
  INPUT_COLOR_ICON: '#fff',
  COLOR_INDICATOR: '#fff',

  ACTION_SHEET_COLOR_TEXT: '#fff',
  ACTION_SHEET_COLOR_TEXT_ACTIVE: '#fff',
  ACTION_SHEET_COLOR_SEPARATOR: 'rgba(225, 255, 255, 0.3)',
  ALERT_COLOR_TEXT: '#fff',
  ALERT_COLOR_TEXT_ACTIVE: '#C74545',
  ALERT_COLOR_SEPARATOR: 'rgba(225, 255, 255, 0.3)',

  TABVIEW_BACKGROUND_COLOR: 'transparent',
  TABVIEW_ACTIVE_TEXT_COLOR: 'white',
  TABVIEW_INACTIVE_TEXT_COLOR: 'rgba(255, 255, 255, 0.6)',
  TABVIEW_SEPARATOR_COLOR: 'rgba(255, 255, 255, 0.2)',

  DEVICE_ICON_COLOR_ACTIVE2: '#fff',
  DEVICE_ICON_HISTORY_INACTIVE: '#8182A8',

  STATUS_ONLINE_COLOR: '#20D250',
  STATUS_LOST_CONNECT_COLOR: '#CE3F3F',

  CHECKBOX_INACTIVE_COLOR: 'rgba(255, 255, 255, 0.6)',
  CHECKBOX_BACKGROUND_COLOR: 'rgba(255, 255, 255, 0.1)',
  SWITCH_THUMB_ON_COLOR: 'white',
  SWITCH_INACTIVE_COLOR: 'rgba(255, 255, 255, 0.6)',
  COLOR_SECURITY_ALL_SAFE: '#20D250',
  COLOR_SECURITY_DANGER: '#CE0000',
  SLIDER_INACTIVE_COLOR: 'rgba(255, 255, 255, 0.4)',
  SLIDER_CIRCLE_COLOR: '#515775',
  CIRCLE_BACKGROUND_COLOR: '#1F223D',
  BACKGROUND_COLOR_DATE_TIME_PICKER: '#626A8D',

  COLOR_STATUS_LOGIN: '#25E54E',
  COLOR_STATUS_LOGOUT: '#CE3F3F',
  COLOR_STATUS_RULE: '#E4AC3F',
  COLOR_STATUS_SCENE: '#4996D9',
  COLOR_STATUS_SCHEDULE: '#25D1F1',
  PANNEL_ICON_ACTIVE: '#fff',
  PANNEL_ICON_INACTIVE: 'rgba(255, 255, 255, 0.6)',
  PANNEL_TEXT_ACTIVE: '#fff',
  PANNEL_TEXT_INACTIVE: 'rgba(0, 0, 0, 0.6)',

  SLIDER_LOWER_TRACK_COLOR: '#ffffff',
  SLIDER_UPPER_TRACK_COLOR: 'rgba(0, 0, 0, 0.6)',
  ICON_COLOR_ERROR_ACTIVE: 'rgba(0, 0, 0, 0.8)',
  ICON_COLOR_ERROR_INACTIVE: 'rgba(255, 255, 255, 0.8)',
  ICON_COLOR_WARNING: '#F56B14',
  ICON_COLOR_ERROR: '#CC0000',
  BUTTON_BACKGROUND_ONOFF: 'rgba(255, 170, 0, 0.7)',
  SCENE_THEME_BACKGROUND_ACTIVE: '#008AEE',
  SCENE_THEME_ICON_ACTIVE: '#fff',
  SCENE_THEME_ICON_INACTIVE: '#fff',
  IR_COLOR_ACTIVE: '#fff',
};

const dark = {
  BACKGROUND_GRADIENT1: '#303133',
  BACKGROUND_GRADIENT2: '#000000',
  BACKGROUND_RIGHT_TABLET: '#0C0D0D',
  BACKGROUND_COLOR_BUTTON_ACTIVE: '#fff',
  COLOR_ICON_INACTIVE: '#000',
  COLOR_ICON_NORMAL: '#ffffff',
  COLOR_TEXT_NORMAL: '#ffffff',
  INPUT_COLOR_TEXT_PLACEHOLDER: 'rgba(255,255,255,0.6)',
  INPUT_SELECTION_COLOR: '#ffffff',
  INPUT_BACKGROUND_FORCUS: 'rgba(255, 255, 255, 0.2)',
  ACTION_SHEET_COLOR_CHECK_ICON: '#ffffff',
  TABVIEW_UNDERLINE_COLOR: '#ffffff',
  DEVICE_BACKGROUND_COLOR_ACTIVE: 'rgba(255, 255, 255, 0.9)',
  DEVICE_BACKGROUND_COLOR_INACTIVE: 'rgba(48, 49, 51, 0.8)',
  DEVICE_TEXT_COLOR_ACTIVE: '#000000',
  DEVICE_TEXT_COLOR_INACTIVE: '#ffffff',
  DEVICE_ICON_COLOR_ACTIVE: '#000000',
  DEVICE_ICON_COLOR_INACTIVE: '#ffffff',
  DEVICE_ICON_HISTORY_ACTIVE: '#ffffff',
  CHECKBOX_ACTIVE_COLOR: '#000000',
  SLIDER_ACTIVE_COLOR: '#ffffff',
  COLOR_OVERLAY: '#000',
  COLOR_BUTTON_OVERLAY: '#000',
  BACKGROUND_COLOR_PANNEL: '#141414',
  DRAWER_BACKGROUND_1: 'rgba(255, 255, 255, 0.3)',
  DRAWER_BACKGROUND_2: 'rgba(255, 255, 255, 0.1)',
};

const light: Record<keyof typeof dark, string> = {
  BACKGROUND_GRADIENT1: '#174E91',
  BACKGROUND_GRADIENT2: '#323656',
  BACKGROUND_RIGHT_TABLET: '#2B3B63',
  BACKGROUND_COLOR_BUTTON_ACTIVE: '#008AEE',
  COLOR_ICON_INACTIVE: '#8182A8',
  COLOR_ICON_NORMAL: '#fff',
  COLOR_TEXT_NORMAL: '#fff',
  INPUT_COLOR_TEXT_PLACEHOLDER: 'rgba(255, 255, 255, 0.6)',
  INPUT_SELECTION_COLOR: '#008AEE',
  INPUT_BACKGROUND_FORCUS: 'rgba(0, 0, 0, 0.2)',
  ACTION_SHEET_COLOR_CHECK_ICON: '#008AEE',
  TABVIEW_UNDERLINE_COLOR: '#008AEE',
  DEVICE_BACKGROUND_COLOR_ACTIVE: '#008AEE',
  DEVICE_BACKGROUND_COLOR_INACTIVE: 'rgba(36, 40, 67, 0.8)',
  DEVICE_TEXT_COLOR_ACTIVE: '#fff',
  // For the names of devices that are off. They are in a small font, so a darker colour would be hard to read.
  DEVICE_TEXT_COLOR_INACTIVE: '#A9ABCF',
  DEVICE_ICON_COLOR_ACTIVE: '#fff',
  DEVICE_ICON_COLOR_INACTIVE: '#A9ABCF',
  DEVICE_ICON_HISTORY_ACTIVE: '#008AEE',
  CHECKBOX_ACTIVE_COLOR: '#008AEE',
  SLIDER_ACTIVE_COLOR: '#008AEE',
  COLOR_OVERLAY: '#fff',
  COLOR_BUTTON_OVERLAY: '#242843',
  BACKGROUND_COLOR_PANNEL: '#242843',
  DRAWER_BACKGROUND_1: '#174E91',
  DRAWER_BACKGROUND_2: '#323656',
};

const tavinDark = {
  ACTION_SHEET_BACKGROUND_COLOR: '#707070',
  ALERT_BACKGROUND_COLOR: 'transparent',
  STATUS_OFFLINE_COLOR: '#42556E',
  CARD_BACKGROUND_COLOR: 'rgba(255,255, 255, 0.1)',
  SWITCH_ACTIVE_COLOR: '#707070',
  COLOR_TEXT_ACTIVE_ROW: '#000',
  SCENE_THEME_BACKGROUND_INACTIVE: 'rgba(255, 255, 255, 0.1)',
};

type BrandColors = Record<keyof typeof tavinDark, string> &
  Partial<Record<'SCENE_BACKGROUND_INACTIVE' | 'SCENE_COLOR_INACTIVE', string>>;

const tavinLight: BrandColors = {
  ACTION_SHEET_BACKGROUND_COLOR: 'transparent',
  ALERT_BACKGROUND_COLOR: 'transparent',
  STATUS_OFFLINE_COLOR: '#4E586E',
  CARD_BACKGROUND_COLOR: 'rgba(255, 255, 255, 0.1)',
  SWITCH_ACTIVE_COLOR: '#008AEE',
  COLOR_TEXT_ACTIVE_ROW: '#FFF',
  SCENE_THEME_BACKGROUND_INACTIVE: 'rgba(58, 82, 87, 0.6)',
};

const veskDark: BrandColors = {
  ACTION_SHEET_BACKGROUND_COLOR: isIos ? 'transparent' : '#707070',
  ALERT_BACKGROUND_COLOR: isIos ? 'transparent' : '#707070',
  STATUS_OFFLINE_COLOR: '#4E586E',
  CARD_BACKGROUND_COLOR: 'rgba(58, 82, 87, 0.6)',
  SWITCH_ACTIVE_COLOR: '#ffffff',
  COLOR_TEXT_ACTIVE_ROW: '#000',
  SCENE_THEME_BACKGROUND_INACTIVE: 'rgba(58, 82, 87, 0.6)',
};

const veskLight: BrandColors = {
  ACTION_SHEET_BACKGROUND_COLOR: isIos ? 'transparent' : '#585C7C',
  ALERT_BACKGROUND_COLOR: isIos ? 'transparent' : '#707070',
  STATUS_OFFLINE_COLOR: '#4E586E',
  CARD_BACKGROUND_COLOR: 'rgba(58, 82, 87, 0.6)',
  SWITCH_ACTIVE_COLOR: '#008AEE',
  SCENE_BACKGROUND_INACTIVE: '#242843',
  SCENE_COLOR_INACTIVE: '#8182A8',
  COLOR_TEXT_ACTIVE_ROW: '#fff',
  SCENE_THEME_BACKGROUND_INACTIVE: 'rgba(58, 82, 87, 0.6)',
};

export type ThemePalette = Readonly<
  ReturnType<typeof fonts> & Record<keyof typeof shared | keyof typeof dark, string> & BrandColors
>;

/** Each palette is created when it is first used, and keeps the font sizes of that moment. */
export const themeTavinDark = once((): ThemePalette => ({ ...fonts(), ...shared, ...dark, ...tavinDark }));
export const themeTavinLight = once((): ThemePalette => ({ ...fonts(), ...shared, ...light, ...tavinLight }));
export const themeVeskDark = once((): ThemePalette => ({ ...fonts(), ...shared, ...dark, ...veskDark }));
export const themeVeskLight = once((): ThemePalette => ({ ...fonts(), ...shared, ...light, ...veskLight }));

function fonts() {
  const base = fontSizeBase();
  return {
    FONT_SIZE_BASE: base,
    FONT_SIZE_HUGE: base * 1.5,
    FONT_SIZE_HEADER: base * 1.25,
    FONT_SIZE_TITLE: base,
    FONT_SIZE_CONTENT: base * 0.875,
    FONT_SIZE_SMALL: base * 0.75,
    FONT_SIZE_HEADER_20: base * 1.25,
    FONT_SIZE_ICON_TABLET: base * 2.25,
    FONT_SIZE_TITLE_TABLET: base * 1.25,
    FONT_WEIGHT_HEADER: '500',
    FONT_WEIGHT_TITLE: '400',
    FONT_WEIGHT_CONTENT: '300',
  } as const;
}
