import type { DeviceRecord } from '@/store/types';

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

/** Removes the accents from Vietnamese letters, so that a search for "phong" finds "Phòng". */
export const converUtf8 = (text: string): string =>
  text.replace(/[^\0-\x7f]/g, (letter) => PLAIN_LETTERS.get(letter) ?? letter);

const joinWords = (text: string): string => text.replace(/\s/g, '_');
const normaliseField = (text: string): string => converUtf8(joinWords(text.trim().toLowerCase()));
const normaliseQuery = (text: string): string => joinWords(converUtf8(text.trim()).toLowerCase());

/** Whether a text contains the query, ignoring case and Vietnamese accents. */
export function searchHasText(text: string | undefined, query: string): boolean {
  if (!query.trim()) return true;
  return !!text && normaliseField(text).includes(normaliseQuery(query));
}

/** The searchable texts of each device. Cached, because a long list is searched again after every keystroke. */
const searchTextCache = new WeakMap<DeviceRecord, string[]>();

function getSearchTexts(device: DeviceRecord): string[] {
  const cached = searchTextCache.get(device);
  if (cached) return cached;
  const texts = [device.name, device.macdev, String(device.devid).slice(-6)];
  const searchTexts = texts.flatMap((text) => (text ? normaliseField(text) : []));
  searchTextCache.set(device, searchTexts);
  return searchTexts;
}

/**
 * Whether the query matches the device's name, its `macdev`, or the last six characters of its id, which are printed on
 * its label.
 */
export function getHasName(device: DeviceRecord | undefined, query: string): boolean {
  if (!query.trim()) return true;
  if (!device) return false;
  const normalisedQuery = normaliseQuery(query);
  try {
    return getSearchTexts(device).some((searchText) => searchText.includes(normalisedQuery));
  } catch {
    return false;
  }
}

/** `filter` is a device type, or -1 for all of them. */
export const checkTypeDeviceFilter = (device: DeviceRecord | undefined, filter: string | number): boolean =>
  String(filter) === '-1' || (!!device && device.type === filter);
