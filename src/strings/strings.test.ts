import * as strings from './index';

type Value = string | readonly string[] | Readonly<Record<string, string | undefined>>;

const { commonStrings, deviceStrings, homeStrings, ruleStrings, setStringsLanguage, stringTables } = strings;

afterEach(() => {
  setStringsLanguage('en');
  delete process.env.EXPO_PUBLIC_BRAND;
});

test('a switch turns every text that is read afterwards, in all tables', () => {
  const readers = [
    () => commonStrings.ok,
    () => homeStrings.ok,
    () => deviceStrings.normal,
    () => ruleStrings.CONDITIONS[4],
    () => commonStrings.statusCodes[999],
    () => commonStrings.successSceneActive1,
  ];
  const read = () => readers.map((reader) => reader());
  const english = ['OK', 'OK', 'Normal', 'Greater', 'Home is Offline', ''];

  expect(read()).toEqual(english);
  setStringsLanguage('vi');
  expect(read()).toEqual(['Chấp nhận', 'Xác nhận', 'Không', 'Lớn hơn', 'Nhà đang mất kết nối', 'báo']);
  setStringsLanguage('en');
  expect(read()).toEqual(english);
});

test('lists and codes mean the same at each place in both languages', () => {
  const places = () =>
    stringTables.flatMap((table) =>
      Object.entries<Value>(table)
        .filter(([, value]) => typeof value !== 'string')
        .map(([key, value]) => [key, Object.keys(value)]),
    );
  const english = places();
  setStringsLanguage('vi');
  expect(places()).toEqual(english);
  expect(english).not.toHaveLength(0);
});

test('every table stands in the list', () => {
  const { setStringsLanguage: _, stringTables: list, ...tables } = strings;
  expect(new Set(list)).toEqual(new Set(Object.values(tables)));
  expect(list).toHaveLength(17);
});

test.each([
  ['tavin', 'ROVOREV', 'Tavin'],
  ['vesk', 'ZIZOZE', 'Vesk'],
])('the hub set-up of %s names its own network and support', (brand, network, support) => {
  process.env.EXPO_PUBLIC_BRAND = brand;
  jest.isolateModules(() => {
    const { hcStrings } = require('./hcStrings') as typeof import('./hcStrings');
    expect(hcStrings.tutsSetup2Content).toBe(`Have you connected to ${network} wifi`);
    expect(hcStrings.titleSetupTuts1Content).toContain(` ${network} wifi`);
    expect(hcStrings.contentSetupFailed).toContain(`contact ${support} tech`);
  });
});
