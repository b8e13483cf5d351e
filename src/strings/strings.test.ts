import * as strings from './index';

const { commonStrings, deviceStrings, homeStrings, ruleStrings, setStringsLanguage, stringTables } = strings;

afterEach(() => {
  setStringsLanguage('en');
  delete process.env.EXPO_PUBLIC_BRAND;
});

test('a switch turns every text that is read afterwards, in all tables', () => {
  const readers = [
    () => commonStrings.confirm,
    () => homeStrings.confirm,
    () => deviceStrings.normal,
    () => ruleStrings.CONDITIONS[4],
    () => commonStrings.statusCodes[999],
    () => commonStrings.sceneRan('X'),
  ];
  const read = () => readers.map((reader) => reader());
  const english = ['Confirm', 'Confirm', 'Normal', 'Greater', 'Home is Offline', 'Scene X has run'];

  expect(read()).toEqual(english);
  setStringsLanguage('vi');
  expect(read()).toEqual([
    'Xác nhận',
    'Xác nhận',
    'Không',
    'Lớn hơn',
    'Nhà đang mất kết nối',
    'Cảnh X đã chạy',
  ]);
  setStringsLanguage('en');
  expect(read()).toEqual(english);
});

test('lists and codes mean the same at each place in both languages', () => {
  const places = () =>
    stringTables.flatMap((table) =>
      Object.entries<unknown>(table)
        .filter(([, value]) => typeof value === 'object')
        .map(([key, value]) => [key, Object.keys(value as object)]),
    );
  const english = places();
  setStringsLanguage('vi');
  expect(places()).toEqual(english);
  expect(english).not.toHaveLength(0);
});

test('every table stands in the list', () => {
  const { setStringsLanguage: _, stringTables: list, ...tables } = strings;
  expect(new Set(list)).toEqual(new Set(Object.values(tables)));
});

test.each([
  ['tavin', 'ROVOREV'],
  ['vesk', 'ZIZOZE'],
])('the hub set-up of %s names its own network', (brand, network) => {
  process.env.EXPO_PUBLIC_BRAND = brand;
  jest.isolateModules(() => {
    const { hcStrings } = require('./hcStrings') as typeof import('./hcStrings');
    expect(hcStrings.tutsSetup2Content).toContain(network);
    expect(hcStrings.titleSetupTuts1Content).toContain(network);
  });
});
