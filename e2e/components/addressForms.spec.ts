import type { Page } from '@playwright/test';
import { expectAccessible } from '../accessibility';
import { expect, test } from '../test';

test.use({ hasTouch: true });

const open = (page: Page, form: string, query = 'locale=nl') =>
  page.goto(`/?components=addressForms&form=${form}&${query}`);
const field = (page: Page, name: string) => page.getByTestId(`Entry.AddressCheck.Form.${name}`);
const confirmButton = (page: Page) =>
  page.getByTestId('Entry.AddressEntranceAdjust.MovePinModal.NextButton');

const openPicker = async (page: Page) => {
  await open(page, 'Search');
  await expect(page.getByTestId('Entry.AddressSuggestion.SearchField')).toBeFocused();
  await page.keyboard.type('tulps');
  await page.getByRole('button', { name: 'Tulpstraat,' }).click();
  await expect(page.getByTestId('Entry.AddressSuggestion.SearchField')).toBeFocused();
  await page.keyboard.type('8');
  await page.getByRole('button', { name: 'Tulpstraat 8' }).click();
  await page.getByTestId('Entry.AddressSpecification.FloatContainer.Button').click();
  await expect(confirmButton(page)).toBeEnabled();
  // Waits for the screen transition.
  await page.getByRole('application').hover();
};

/** At the picker's zoom, a metre is about 5.5 pixels. */
const touchAndDrag = async (page: Page, pixels: number) => {
  const session = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove', offset: number) =>
    session.send('Input.dispatchTouchEvent', { type, touchPoints: [{ x: 187, y: 140 + offset }] });
  await touch('touchStart', 0);
  for (let step = 1; step <= 10; step++) await touch('touchMove', (pixels * step) / 10);
  // Pause, so that the release is not a fling.
  await page.waitForTimeout(200);
  return {
    release: () => session.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] }),
  };
};

const confirmAndSubmit = async (page: Page) => {
  await confirmButton(page).click();
  await expect(confirmButton(page)).toBeHidden();
  await expectAccessible(page);
  const request = page.waitForRequest('**/registration-properties');
  await page.getByTestId('Entry.Generic.NextButton').click();
  const { coordinates } = (await request).postDataJSON().address;
  return { metresNorth: (coordinates.latitude - 52.3606) * 111_195 };
};

test('the dragged pin is the point that reaches the service', async ({ page }) => {
  await openPicker(page);
  const cross = page.getByTestId('Entry.AddressEntranceAdjust.Cross');
  const { release } = await touchAndDrag(page, 220);
  await expect(cross).toHaveCSS('opacity', '1');
  await release();
  await expect(cross).toHaveCSS('opacity', '0');
  expect((await confirmAndSubmit(page)).metresNorth).toBeCloseTo(40, -1);
});

test('beyond 100 m the button is disabled, and the map glides back on release', async ({
  page,
}) => {
  await openPicker(page);
  const outline = page.getByRole('application').locator('path');
  const circleTop = async () => (await outline.boundingBox())?.y;
  const start = (await circleTop()) ?? Number.NaN;
  const { release } = await touchAndDrag(page, 660);
  await expect(confirmButton(page)).toBeDisabled();
  await release();
  await expect.poll(circleTop).toBeCloseTo(start, -0.7);
  expect((await confirmAndSubmit(page)).metresNorth).toBeCloseTo(0, 0);
});

for (const [locale, keys] of Object.entries({
  nl: '1018gx12\ta\n',
  de: 'Lindenallee\n7\t\n40213\tDüsseldorf\n',
  fr: '3\nRue des Tilleuls\n\n59000\nLille\n',
})) {
  test(`the ${locale} address form works by keyboard alone`, async ({ page, service }) => {
    await open(page, 'Manual', `locale=${locale}`);
    await expect(page.getByRole('textbox').first()).toBeFocused();
    for (const key of keys)
      await (key === '\t' ? page.keyboard.press('Tab') : page.keyboard.type(key));
    await expect(page.getByText('Inside the delivery area').first()).toBeVisible();
    expect(service.received().filter(({ path }) => path?.endsWith('check-address'))).toHaveLength(
      1,
    );
  });
}

test('with a screen reader, a rejected address starts over in the first field', async ({
  page,
}) => {
  await open(page, 'Manual', 'locale=nl&reader');
  await expect(field(page, 'Postcode')).toBeFocused();
  await field(page, 'Postcode').fill('9999ZZ');
  await field(page, 'Housenumber').fill('1');
  await page.getByTestId('Entry.Generic.NextButton').click();
  await expect(field(page, 'Postcode')).toHaveValue('');
  await expect(field(page, 'Postcode')).toBeFocused();
  await expectAccessible(page);
});

test('the phone form sends the chosen calling code with the number', async ({ page }) => {
  await open(page, 'Phone');
  await expect(page.getByTestId('Entry.Phonenumber.Textfield')).toBeFocused();
  await page.keyboard.type('470 12 34 56');
  await page.getByTestId('Entry.Phonenumber.CountryCallingCodeButton').click();
  await page.getByTestId('Entry.CountryCallingCode.Textfield').fill('belg');
  await expectAccessible(page);
  await page.getByTestId('Entry.CountryCallingCode.Cell').click();
  await page.getByTestId('Entry.Generic.NextButton').click();
  await expect(page.getByText('Saved +32470 12 34 56').first()).toBeVisible();
});

test('without an address, both maps are accessible and the pin cannot be confirmed', async ({
  page,
}) => {
  await open(page, 'Map');
  await expect(page.getByTestId('Entry.AddressSpecification.Pin')).toBeVisible();
  await expectAccessible(page);
  await open(page, 'Picker');
  await expect(page.getByTestId('Entry.AddressEntranceAdjust.Cross')).toHaveCSS('opacity', '0');
  await expect(confirmButton(page)).toBeDisabled();
  await expectAccessible(page);
});

test('the search results and the name form are accessible', async ({ page }) => {
  await open(page, 'Search', 'locale=fr&reader');
  await page.getByTestId('Entry.AddressSuggestion.SearchField').fill('12 rue');
  await expect(page.getByRole('button', { name: '12 Rue Pasteur' })).toBeVisible();
  await expectAccessible(page);
  await open(page, 'Name', 'reader');
  await page.getByTestId('Generic.Action.SaveButton').click();
  await expect(page.getByTestId('Profile.Name.LastName')).toBeFocused();
  await expectAccessible(page);
});

test('covered screens lose their tab stops, and get them back on return', async ({ page }) => {
  await openPicker(page);
  const covered = page.getByTestId('Entry.AddressSpecification.FloatContainer.Button');
  const takesFocus = () =>
    covered.evaluate((element) => {
      element.focus();
      return document.activeElement === element;
    });
  expect(await takesFocus()).toBe(false);
  await expectAccessible(page);
  await page.getByTestId('Generic.Action.Back').last().click();
  await expect.poll(takesFocus).toBe(true);
});
