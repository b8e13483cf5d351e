/*
 * Opens development pages in a browser and tests the components shown on them. Each group of tests
 * calls `serveGallery` once, which registers the hooks that start and stop an app for that page,
 * and gets back a function for opening one section. That function also collects the errors thrown
 * in the page, and a hook checks them after each test.
 */
import type { Page } from 'playwright-core';
import { CLOUD_PORT } from '../scripts/build.mjs';
import { App, button, LONGEST_TEST_MS } from './app';

// Tests on the development pages, for components that no screen of the app uses.
jest.setTimeout(LONGEST_TEST_MS);

/**
 * Serves a development page during the tests of the current `describe`. Returns a function that opens a section of the
 * page. A test fails if the page has thrown an error.
 */
function serveGallery(name: string) {
  let app: App;
  const errors: Error[] = [];
  // Hooks registered here belong to the `describe` block that calls the function, so it must be
  // called there and not inside a test.
  beforeAll(async () => {
    app = await App.start(CLOUD_PORT, [], `gallery-${name}`);
  });
  afterEach(async () => {
    // Pages are closed before the errors are checked. `splice(0)` returns the errors and empties
    // the list in one step, so one test's errors are not counted against the next.
    await app.closePages();
    expect(errors.splice(0)).toEqual([]);
  });
  afterAll(() => app?.stop());
  return async (section = ''): Promise<Page> => {
    const page = await app.open();
    // The listener must be in place before the section is loaded, or errors thrown during its
    // first rendering would be missed.
    page.on('pageerror', (error) => errors.push(error));
    await page.goto(`${app.url}?section=${section}`);
    return page;
  };
}

/**
 * Matches the whole text, so that a short one such as "kg" is not found inside a longer text.
 */
const text = (page: Page, shown: string) => page.getByText(shown, { exact: true });

describe('the gallery of components', () => {
  const open = serveGallery('kit');

  test('the search field opens on a press and closes when a result is chosen', async () => {
    const page = await open('Panels');
    await button(page, 'Search').click();
    await page.getByPlaceholder('Search').fill('Ki');
    await button(page, 'Kitchen').click();
    await text(page, 'Kitchen 1').waitFor();
    await page.getByPlaceholder('Search').waitFor({ state: 'hidden' });
  });

  test('a banner disappears by itself', async () => {
    const page = await open('Panels');
    const banner = text(page, 'In place of the last');
    // The wait starts before the click, because the banner is visible only for a short time and
    // could be gone before a later wait begins.
    await Promise.all([banner.waitFor(), button(page, 'Single banner').click()]);
    await banner.waitFor({ state: 'hidden' });
  });

  test('a locked switch stays off when it is pressed', async () => {
    const page = await open('Options');
    // The status lists all events so far, and the text must match completely. An event too many,
    // or in another order, therefore fails the test as well.
    const waitForStatus = (...events: string[]) =>
      page.getByRole('status').getByText(events.join(', '), { exact: true }).waitFor();
    await text(page, 'A1:B2').waitFor();
    // The text is shown but must not be offered as something to press.
    expect(await button(page, 'A1:B2').count()).toBe(0);
    await button(page, 'Goes on').click();
    // The locked switch reports the press as "asked" but must not change its own state.
    await page.getByRole('switch', { name: 'Locked' }).click();
    await waitForStatus('pressed', 'asked');
    expect(await page.getByRole('switch', { name: 'Locked' }).isChecked()).toBe(false);
    await page.getByRole('checkbox', { name: 'Square' }).click();
    await page.getByRole('checkbox', { name: 'Square', checked: true }).waitFor();
    expect(await button(page, /^Country code/).count()).toBe(1);

    await button(page, 'Pill').click();
    await text(page, 'A title of its own').waitFor();
    await page.getByRole('radio', { name: 'Option one' }).click();
    // The order matters: the panel reports that it is hidden before the choice is reported.
    await waitForStatus('pressed', 'asked', 'hidden', 'chose one');
  });

  test('an overlay stays open when the user clicks beside it', async () => {
    const page = await open('Options');
    await button(page, 'Overlay').click();
    await text(page, 'Above').waitFor();
    // The list of events may be covered by the overlay, so it only has to be in the document, not
    // visible.
    const waitForEvents = (events: string) =>
      page.getByText(events, { exact: true }).waitFor({ state: 'attached' });
    await waitForEvents('grown');
    await page.mouse.click(20, 20);
    await button(page, 'Shrink').click();
    // The full list proves that the click beside the overlay caused no event: nothing stands
    // between "grown" and "shrinks".
    await waitForEvents('grown, shrinks, gone');
  });

  test('a toast shows until a tap anywhere', async () => {
    const page = await open('Panels');
    const toast = page.getByRole('alert').getByText('Something went wrong');
    await button(page, 'Toast').click();
    await toast.waitFor();
    // The point lies away from the toast on purpose, as a tap anywhere must close it.
    await page.mouse.click(200, 400);
    await toast.waitFor({ state: 'hidden' });
  });
});

describe('the gallery of device cards', () => {
  const open = serveGallery('cards');

  test('a switch card can be turned on', async () => {
    const page = await open();
    await button(page, 'Switch, Living room, Off').first().click();
    await button(page, 'Switch, Living room, On').first().waitFor();
  });

  test('fan panels apply the height and colours from their props', async () => {
    const page = await open('styles');
    // Reads the styles as the browser computes them, so the colours arrive in the `rgb(...)` form
    // whatever notation the props use.
    const columnStyles = await page.getByRole('radiogroup').evaluateAll((columns) =>
      columns.map((column) => {
        const { height, borderRadius } = getComputedStyle(column);
        const speeds = [...column.children].map((speed) => getComputedStyle(speed).backgroundColor);
        return [height, borderRadius, speeds];
      }),
    );
    const [teal, gold] = ['rgb(0, 128, 128)', 'rgb(255, 215, 0)'];
    // Both columns must look the same, with the third speed as the only one in gold.
    expect(columnStyles).toEqual(Array(2).fill(['200px', '16px', [teal, teal, gold, teal]]));
    expect(await page.getByRole('slider', { name: 'Select color' }).count()).toBe(3);
  });
});

describe('the demo of meters', () => {
  const open = serveGallery('metering');

  test('the start page lists the meters with their values', async () => {
    const page = await open();
    for (const meter of [/^Energy Meter.*730 kwh/, /^Water Meter.*11 gal/, /^Gas Meter.*11 kg/, /3 persons/])
      await button(page, meter).waitFor();
  });

  test.each([
    ['WaterConsumption', 'gal', 'Washroom 3'],
    ['GasConsumption', 'kg', 'Kitchen 2'],
  ])('%s shows the values of a day, a week and a month', async (section, unit, place) => {
    const page = await open(section);
    for (const shown of [unit, place, 'PM']) await text(page, shown).first().waitFor();
    for (const [tab, label] of [
      ['Weekly', 'Wed'],
      ['Monthly', 'April'],
    ]) {
      await page.getByRole('tab', { name: tab }).click();
      // The label is looked for only after the tab is selected, so that it is not sought in the
      // previous chart.
      await page.getByRole('tab', { name: tab, selected: true }).waitFor();
      await text(page, label).waitFor();
    }
  });

  test('the person locator shows each person on the map and in the list', async () => {
    const page = await open('PersonLocator');
    await text(page, 'Play Ground').waitFor();
    // `nth(1)` is the second match. It exists only if the person's picture is there twice, once on
    // the map and once in the list.
    for (const name of ['Ravi (You)', 'Arjun (Brother)', 'Kiran (Son)'])
      await page.getByRole('img', { name }).nth(1).waitFor();
  });

  test('the list of solutions shows those in use in a different colour', async () => {
    const page = await open('AddSolution');
    const getColour = (title: string) => text(page, title).evaluate((row) => getComputedStyle(row).color);
    // Compares the rows with each other instead of with fixed colours, so a change of the palette
    // doesn't break the test.
    expect(await getColour('Gas Consumption')).toBe(await getColour('Person Locator'));
    expect(await getColour('Gas Consumption')).not.toBe(await getColour('Air Quality'));
  });
});
