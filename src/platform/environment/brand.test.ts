test.each([
  ['tavin', { CODE: 'TAVIN', DEDAULT_COUNTRY: { cca2: 'US', callingCode: '1' } }, 'tavin://', ''],
  ['vesk', { CODE: 'VESK', DEDAULT_COUNTRY: { cca2: 'IN', callingCode: '91' } }, 'vesk://', 'group.vesk'],
])('a build for %s has its own code, country, links and widget', (brand, record, links, group) => {
  Object.assign(process.env, { EXPO_PUBLIC_BRAND: brand, EXPO_PUBLIC_APP_GROUP_ID: 'group.vesk' });
  jest.isolateModules(() => {
    const { brandConfig, configWidget, Schema } = require('./brand') as typeof import('./brand');
    expect(brandConfig).toMatchObject(record);
    expect([Schema, configWidget.appGroupIdentifier]).toEqual([links, group]);
  });
});
