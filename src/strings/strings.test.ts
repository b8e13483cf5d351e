import * as strings from './index';

const { commonStrings, homeStrings, ruleStrings, setStringsLanguage, stringTables } = strings;

afterEach(() => {
  setStringsLanguage('en');
  delete process.env.EXPO_PUBLIC_BRAND;
});

test('changing the language changes texts, lists and sentences', () => {
  const readers = [
    () => commonStrings.contentAlertRestart,
    () => homeStrings.confirm,
    () => ruleStrings.CONDITIONS[4],
    () => commonStrings.statusCodes[999],
    () => commonStrings.sceneRan('X'),
  ];
  const read = () => readers.map((reader) => reader());
  const english = read();

  setStringsLanguage('vi');
  for (const [index, text] of read().entries()) expect(text).not.toBe(english[index]);
  setStringsLanguage('en');
  expect(read()).toEqual(english);
});

test('the English and Vietnamese versions of a list of texts have the same keys', () => {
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

test('`stringTables` contains every table of texts', () => {
  const { setStringsLanguage: _, stringTables: list, ...tables } = strings;
  expect(new Set(list)).toEqual(new Set(Object.values(tables)));
});

test.each([
  ['tavin', 'ROVOREV', 'Tavin'],
  ['vesk', 'ZIZOZE', 'Vesk'],
])(
  'the hub set-up texts of the brand %s name its own Wi-Fi network and support team',
  (brand, network, support) => {
    process.env.EXPO_PUBLIC_BRAND = brand;
    jest.isolateModules(() => {
      const { hcStrings } = require('./hcStrings') as typeof import('./hcStrings');
      expect(hcStrings.tutsSetup2Content).toContain(network);
      expect(hcStrings.titleSetupTuts1Content).toContain(network);
      expect(hcStrings.contentSetupFailed).toContain(`contact ${support} tech`);
    });
  },
);
