import { device } from '@/platform/device';
import { settings } from '@/platform/environment/settings';

export const isTablet = device.isTablet;
/** A phone with a notch and a home bar instead of a button. */
export const isX = device.isNotched;

export const SPACE_MARGIN_DEVICE = 16;
const safeAreaInsetX = { top: 24, bottom: 34 };
export const safeArea = {
  portrait: { topInset: 24, leftInset: 0, rightInset: 0, bottomInset: 34 },
  landscape: { topInset: 0, leftInset: 44, rightInset: 44, bottomInset: 21 },
};
export const paddingX = isX ? safeAreaInsetX.top : 0;
/** The height of a phone's tab bar; the width of a tablet's. */
export const tabbarHeight = isTablet ? 120 : 55;
export const tabbarHeightContain = tabbarHeight + (isX ? safeAreaInsetX.bottom : 0);
export const navigationBarHeight = 44;
export const statusBarHeight = device.os === 'ios' ? 20 : device.statusBarHeight;
export const marginTopStatusBar = device.os === 'ios' ? 20 + (isX ? 12 : 0) : 0;
/** A layer covers the whole screen, and its content starts below the status bar. */
export const layerPaddingTop = device.os === 'ios' ? marginTopStatusBar : statusBarHeight;

export const getLanguageDefault = () => 'en' as const;

export const getPhonenumber = (number: string, callingCode: string): string =>
  `+${callingCode}${number.replace(/^0/, '')}`;

/** The short display name of a hub, for example "HC_DF.D6". */
export function getNameHC(mac?: string | null): string {
  for (const separator of [':', '-']) {
    const parts = (mac ?? '').toUpperCase().split(separator);
    if (parts.length > 2) return `HC_${parts.at(-2)}.${parts.at(-1)}`;
  }
  return 'UNKNOWN';
}

const VIETNAMESE_LETTERS: Record<string, string> = {
  a: 'àáảãạăằắẳẵặâầấẩẫậ',
  e: 'èéẻẽẹêềếểễệ',
  i: 'ìíỉĩị',
  o: 'òóỏõọôồốổỗộơờớởỡợ',
  u: 'ùúủũụưừứửữự',
  y: 'ỳýỷỹỵ',
  d: 'đ',
};

const PLAIN_LETTERS = new Map([['Ð', 'D']]);
for (const [plain, letters] of Object.entries(VIETNAMESE_LETTERS)) {
  for (const letter of letters) {
    PLAIN_LETTERS.set(letter, plain).set(letter.toUpperCase(), plain.toUpperCase());
  }
}

/** Vietnamese letters without their marks, so that a search finds "Phòng" by "phong". */
export const converUtf8 = (text: string): string =>
  text.replace(/[^\0-\x7f]/g, (letter) => PLAIN_LETTERS.get(letter) ?? letter);

interface Position {
  latitude: number;
  longitude: number;
}

/** `timestamp` in seconds. */
export const getUrlTimezone = ({ latitude, longitude }: Position, timestamp: number): string =>
  `${settings.mapsUrl}/maps/api/timezone/json?location=${latitude},${longitude}&timestamp=${timestamp}&key=${settings.mapsKey}`;

export const getUrlPlate = ({ latitude, longitude }: Position): string =>
  `${settings.mapsUrl}/maps/api/place/nearbysearch/json?location=${latitude},${longitude}&rankby=distance&type=food&key=${settings.mapsKey}`;
