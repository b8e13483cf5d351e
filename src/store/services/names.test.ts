import { getNameHC } from './hubName';
import { getPhonenumber } from './phoneNumber';
import { converUtf8 } from './searchHelpers';

test('formats hub names and phone numbers', () => {
  expect(getNameHC('70:2c:1f:32:df:d6')).toBe('HC_DF.D6');
  expect(getNameHC('70-2c-1f-32-df-d6')).toBe('HC_DF.D6');
  expect([getNameHC('df:d6'), getNameHC(undefined)]).toEqual(['UNKNOWN', 'UNKNOWN']);
  expect(getPhonenumber('0090', '84')).toBe('+84090');
  expect(getPhonenumber('90', '84')).toBe('+8490');
  expect(converUtf8('Phòng khách tầng Đ, ÐẾM, ỹ')).toBe('Phong khach tang D, DEM, y');
  expect(converUtf8('ð ñ ü')).toBe('ð ñ ü');
});
