import type { Page } from 'playwright-core';
import { CLOUD_PORT } from '../scripts/build.mjs';
import { App, button, LONGEST_TEST_MS } from './app';

// Tests on the development pages, for components that no screen of the app uses.
jest.setTimeout(LONGEST_TEST_MS);

/**
 * Serves a development page to the tests around it. Returns a function that opens a section. Uncaught errors fail a
 * test.
 */
function gallery(name: string) {
  let app: App;
  const errors: Error[] = [];
  beforeAll(async () => {
    app = await App.start(CLOUD_PORT, [], `gallery-${name}`);
  });
  afterEach(async () => {
    await app.closePages();
    expect(errors.splice(0)).toEqual([]);
  });
  afterAll(() => app?.stop());
  return async (section = ''): Promise<Page> => {
    const page = await app.open();
    page.on('pageerror', (error) => errors.push(error));
    await page.goto(`${app.url}?section=${section}`);
    return page;
  };
}

const text = (page: Page, shown: string) => page.getByText(shown, { exact: true });

describe('the kit', () => {
  const open = gallery('kit');

  test('the search field opens on a press and closes when a result is chosen', async () => {
    const page = await open('Panels');
    await button(page, 'Search').click();
    await page.getByPlaceholder('Search').fill('Ki');
    await button(page, 'Kitchen').click();
    await text(page, 'Kitchen 1').waitFor();
    await page.getByPlaceholder('Search').waitFor({ state: 'hidden' });
  });

  test('a single banner appears and disappears by itself', async () => {
    const page = await open('Panels');
    const banner = text(page, 'In place of the last');
    await Promise.all([banner.waitFor(), button(page, 'Single banner').click()]);
    await banner.waitFor({ state: 'hidden' });
  });

  test('buttons, fields, rows and sheets follow their props', async () => {
    const page = await open('Options');
    const tells = (...told: string[]) =>
      page.getByRole('status').getByText(told.join(', '), { exact: true }).waitFor();
    await text(page, 'A1:B2').waitFor();
    expect(await button(page, 'A1:B2').count()).toBe(0);
    await button(page, 'Goes on').click();
    await page.getByRole('switch', { name: 'Locked' }).click();
    await tells('pressed', 'asked');
    expect(await page.getByRole('switch', { name: 'Locked' }).isChecked()).toBe(false);
    await page.getByRole('checkbox', { name: 'Square' }).click();
    await page.getByRole('checkbox', { name: 'Square', checked: true }).waitFor();
    expect(await button(page, /^Country code/).count()).toBe(1);

    await button(page, 'Pill').click();
    await text(page, 'A title of its own').waitFor();
    await page.getByRole('radio', { name: 'Option one' }).click();
    await tells('pressed', 'asked', 'hidden', 'chose one');
  });

  test('an overlay stays open on a press beside it, and calls its callbacks when it opens and closes', async () => {
    const page = await open('Options');
    await button(page, 'Overlay').click();
    await text(page, 'Above').waitFor();
    const tells = (told: string) => page.getByText(told, { exact: true }).waitFor({ state: 'attached' });
    await tells('grown');
    await page.mouse.click(20, 20);
    await button(page, 'Shrink').click();
    await tells('grown, shrinks, gone');
  });

  test('a toast shows until a tap anywhere', async () => {
    const page = await open('Panels');
    const toast = page.getByRole('alert').getByText('Something went wrong');
    await button(page, 'Toast').click();
    await toast.waitFor();
    await page.mouse.click(200, 400);
    await toast.waitFor({ state: 'hidden' });
  });
});

describe('the cards', () => {
  const open = gallery('cards');

  test('a switch can be turned on', async () => {
    const page = await open();
    await button(page, 'Switch, Living room, Off').first().click();
    await button(page, 'Switch, Living room, On').first().waitFor();
  });

  test('panels and tiles apply the styles that they are given', async () => {
    const page = await open('looks');
    const looks = await page.getByRole('radiogroup').evaluateAll((columns) =>
      columns.map((column) => {
        const { height, borderRadius } = getComputedStyle(column);
        const speeds = [...column.children].map((speed) => getComputedStyle(speed).backgroundColor);
        return [height, borderRadius, speeds];
      }),
    );
    const [teal, gold] = ['rgb(0, 128, 128)', 'rgb(255, 215, 0)'];
    expect(looks).toEqual(Array(2).fill(['200px', '16px', [teal, teal, gold, teal]]));
    expect(await page.getByRole('slider', { name: 'Select color' }).count()).toBe(3);
  });
});

describe('the metering demo', () => {
  const open = gallery('metering');

  test('the start page lists the meters with their values', async () => {
    const page = await open();
    for (const meter of [/^Energy Meter.*730 kwh/, /^Water Meter.*11 gal/, /^Gas Meter.*11 kg/, /3 persons/])
      await button(page, meter).waitFor();
  });

  test.each([
    ['WaterConsumption', 'gal', 'Washroom 3'],
    ['GasConsumption', 'kg', 'Kitchen 2'],
  ])('%s shows a day, a week and a month', async (section, unit, place) => {
    const page = await open(section);
    for (const shown of [unit, place, 'PM']) await text(page, shown).first().waitFor();
    for (const [tab, label] of [
      ['Weekly', 'Wed'],
      ['Monthly', 'April'],
    ]) {
      await page.getByRole('tab', { name: tab }).click();
      await page.getByRole('tab', { name: tab, selected: true }).waitFor();
      await text(page, label).waitFor();
    }
  });

  test('the locator shows each person on the map and in the list', async () => {
    const page = await open('PersonLocator');
    await text(page, 'Play Ground').waitFor();
    for (const name of ['Ravi (You)', 'Arjun (Brother)', 'Kiran (Son)'])
      await page.getByRole('img', { name }).nth(1).waitFor();
  });

  test('the solutions are listed, and those in use are marked', async () => {
    const page = await open('AddSolution');
    const colourOf = (title: string) => text(page, title).evaluate((row) => getComputedStyle(row).color);
    expect(await colourOf('Gas Consumption')).toBe(await colourOf('Person Locator'));
    expect(await colourOf('Gas Consumption')).not.toBe(await colourOf('Air Quality'));
  });
});
