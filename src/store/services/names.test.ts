/*
 * Checks by example how hub names and phone numbers are formatted and how Vietnamese letters lose
 * their accents.
 */
import { getNameHC } from './hubName';
import { getLocalNumber, getPhonenumber } from './phoneNumber';
import { converUtf8 } from './searchHelpers';

test('formats hub names and phone numbers', () => {
  expect(getNameHC('70:2c:1f:32:df:d6')).toBe('HC_DF.D6');
  expect(getNameHC('70-2c-1f-32-df-d6')).toBe('HC_DF.D6');
  expect([getNameHC('df:d6'), getNameHC(undefined)]).toEqual(['UNKNOWN', 'UNKNOWN']);
  // Only one leading zero is dropped, so "0090" becomes "090" behind the code.
  expect(getPhonenumber('0090', '84')).toBe('+84090');
  expect(getPhonenumber('90', '84')).toBe('+8490');
  expect(getPhonenumber('090 12-3 ', '84')).toBe('+8490123');
  // The invisible first character must go before the check for "+", or 84 would be added.
  expect(getPhonenumber('\u202a+1\u00a0(555) 010\u20110009\u202c', '84')).toBe('+15550100009');
  expect(getPhonenumber('+44 (0)20 7946 0018', '44')).toBe('+442079460018');
  expect(getLocalNumber('+84 90 123', '84')).toBe('90123');
  expect(getLocalNumber('090123', '84')).toBe('090123');
  expect(converUtf8('Phòng khách tầng Đ, ÐẾM, ỹ')).toBe('Phong khach tang D, DEM, y');
  // The small "ð" isn't the Vietnamese "đ", so it stays.
  expect(converUtf8('ð ñ ü')).toBe('ð ñ ü');
});
