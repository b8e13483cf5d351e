/*
 * Runs each validator over texts that it must accept and texts that it must refuse. A row of the
 * table makes one test and holds the function, its valid texts and its invalid ones.
 */
import * as validators from './validators';

test.each([
  [validators.isValidEmail, ['a.b+c@mail.vn', 'a@b.museum', ''], ['a@b', 'a@b.c', 'a b@c.vn']],
  [validators.isNumber, ['0123'], ['+84', '', undefined]],
  [validators.isPhoneNumber, ['+8490', '+'], ['84 90', '', undefined]],
  [
    validators.isName,
    ['Phòng khách 2', 'Гостиная'],
    ['a-b', "Bob's", 'Phòng khách'.normalize('NFD'), '𝒜', '', undefined],
  ],
  [validators.isDomainHC, ['my-home_1.vn'], ['nhà', 'a/b', '', undefined]],
  [
    validators.isValidIP,
    ['0.0.0.0', '255.255.255.255', '010.001.1.1'],
    ['256.1.1.1', '1.2.3', '1.2.3.4 ', '1.2.3.4.5', ''],
  ],
  [
    validators.isValidMAC,
    ['70:2c:1f:32:df:D6', '70-2C-1F-32-DF-D6', '702c.1f32.dfd6', ''],
    ['70:2c-1f:32:df:d6', undefined],
  ],
  [validators.hasHttp, ['see www.a.vn', 'FTP://a', 'https://a'], ['xhttp://a', 'a.vn', '', undefined]],
] as const)('%p accepts valid texts and refuses invalid ones', (isValid, valid, invalid) => {
  // The text is compared along with the result, so that a failure names the text that was judged
  // wrongly instead of just reporting `false`.
  for (const text of valid) expect([text, isValid(text)]).toEqual([text, true]);
  for (const text of invalid) expect([text, isValid(text)]).toEqual([text, false]);
});
