import type { Locator, Page } from '@playwright/test';
import type { RunningService } from 'lumtor-service';
import { expectAccessible } from '../accessibility';
import { drag } from '../pages/fixtures';
import { expect, test } from '../test';

const posted = (service: RunningService) =>
  service
    .received()
    .filter(({ path }) => path === 'address-specifications')
    .map(({ body }) => body);

/** At the left edge of the page. */
const backgroundAt = (page: Page, y: number) =>
  page.evaluate((top) => {
    const element = document.elementFromPoint(8, top);
    return element && getComputedStyle(element).backgroundColor;
  }, y);

/**
 * Taps an element of the sheet once it has not moved for ten frames. `tap` alone also waits, but each
 * time that it finds the element moving, it scrolls it to another edge of the form.
 */
const tapAtRest = async (locator: Locator) => {
  await locator.evaluate(async (element) => {
    const measure = () => element.getBoundingClientRect().y;
    for (let stillFrames = 0; stillFrames < 10; ) {
      const before = measure();
      await new Promise(requestAnimationFrame);
      stillFrames = measure() === before ? stillFrames + 1 : 0;
    }
  });
  await locator.tap();
};

test.use({ hasTouch: true, viewport: { width: 320, height: 568 } });
// The service is only reset for tests that ask for it.
test.beforeEach(({ service }) => service.reset());

test('a new flat is entered by keyboard, and every section passes axe', async ({
  page,
  service,
}) => {
  await page.goto('/?components=buildingDetails&locale=en&empty&reader');
  await page.getByText('Add the type of building').tap();
  const sheet = page.getByRole('dialog');
  /** Waits for the section's heading to take the focus, and then presses the keys. */
  const answer = async (heading: string, ...keys: string[]) => {
    await expect(sheet.getByRole('heading', { name: heading })).toBeFocused();
    await expectAccessible(page);
    for (const key of keys) await page.keyboard.press(key);
  };

  await sheet.getByRole('radio', { name: 'Flat' }).press('Space');
  await answer('Does your building have a name?', 'Tab', 'Enter');
  await expect(sheet.getByRole('textbox')).toBeFocused();
  await page.keyboard.press('Enter');
  await expect(sheet.getByRole('textbox')).toHaveAccessibleDescription(
    'Enter the building name here',
  );
  await page.keyboard.type('Mill\n');

  await answer('Floor', 'Tab', 'ArrowRight', 'ArrowRight', 'Tab', 'Enter');
  await answer('Does your flat have a number?', 'Tab', 'Tab', 'Enter');
  await answer('between the driver', 'Tab', 'Space', 'Tab', 'Space', 'Tab', 'Tab', 'Enter');
  await answer('Where is an access code needed?', 'Tab', 'Space', '7', 'Enter');
  await answer('Intercom', 'Tab', 'Space', 'Tab', 'Tab', 'Enter');
  await expectAccessible(page);
  await sheet.getByRole('button', { name: 'Save' }).press('Enter');

  await expect(sheet).toBeHidden();
  await expect(page.getByTestId('AddressRow')).toContainText('Mill - 1st floor');
  expect(posted(service)).toEqual([
    {
      address_id: '1018GX-12A',
      delivery_instruction: null,
      address_specification: {
        building_type: 'APARTMENT',
        building_identifier: 'Mill',
        floor: 1,
        front_door_guidance: '',
        access_codes: [{ type: 'GATE', code: '7' }],
        intercom: 'Visser',
        elevator: false,
      },
    },
  ]);
});

test('single sections are edited by touch, and a new building type opens the full form', async ({
  page,
  service,
}) => {
  await page.goto('/?components=buildingDetails&locale=en');
  const sheet = page.getByRole('dialog', { name: 'Address details' });
  const save = sheet.getByRole('button', { name: 'Save' });

  await page.getByRole('button', { name: '3rd floor' }).tap();
  await expect(sheet.getByRole('radio', { checked: true })).toBeInViewport({ ratio: 1 });
  await sheet.getByRole('radio', { exact: true, name: '0' }).tap();
  await save.dblclick();
  await expect(sheet).toBeHidden();

  await page.getByRole('button', { name: 'Ground floor' }).tap();
  await expect(sheet.getByRole('radio', { exact: true, name: '-1' })).toBeInViewport({ ratio: 1 });
  await expect(sheet.getByRole('radio', { exact: true, name: '-2' })).not.toBeInViewport();
  await page.keyboard.press('Escape');
  await expect(sheet).toBeHidden();

  await page.getByRole('button', { name: 'Type of building' }).tap();
  await sheet.getByRole('radio', { name: 'House' }).tap();
  await page.getByRole('button', { exact: true, name: 'Yes' }).tap();
  // The sheet now reaches the top. Its handle has the same background as the form.
  await expect.poll(() => backgroundAt(page, 12)).toBe('rgb(252, 250, 249)');
  expect(await backgroundAt(page, 300)).toBe('rgb(252, 250, 249)');
  await save.tap();
  await expect(sheet.getByRole('textbox')).toBeVisible();
  await save.tap();
  await expect(sheet).toBeHidden();

  expect(posted(service)).toMatchObject([
    { address_specification: { building_identifier: 'De Bloemhof', floor: 0 } },
    { address_specification: { building_type: 'HOUSE', access_codes: [] } },
  ]);
});

test('a finger scrolls the floors sideways and the form down, without closing the sheet', async ({
  page,
}) => {
  await page.goto('/?components=buildingDetails&locale=en');
  await page.getByRole('button', { name: 'Full form' }).tap();
  await tapAtRest(page.getByTestId('SummarySection.SectionTag.FloorNumber'));
  const floor = (name: string) => page.getByRole('radio', { exact: true, name });
  const lastCard = page.getByRole('dialog').getByText('Anything else the driver should know?');

  await tapAtRest(floor('0'));
  const row = await floor('0').boundingBox();
  await expect(floor('0')).toBeInViewport();
  await drag(page, [280, (row?.y ?? 0) + 20], [-240, 0]);
  await expect(floor('0')).not.toBeInViewport();

  await expect(lastCard).not.toBeInViewport();
  await drag(page, [100, 540], [0, -450]);
  await expect(lastCard).toBeInViewport();
});

test('the code of a house survives a failed request, and is sent again', async ({
  page,
  service,
}) => {
  await page.goto('/?components=buildingDetails&locale=en&empty');
  await page.getByRole('button', { name: 'Full form' }).tap();
  const sheet = page.getByRole('dialog');
  const save = sheet.getByRole('button', { name: 'Save' });
  await sheet.getByRole('radio', { name: 'House' }).tap();
  await sheet.getByRole('switch', { name: 'Access code' }).tap();
  await save.tap();
  await expect(sheet.getByRole('textbox')).toBeFocused();
  await expectAccessible(page);
  await page.keyboard.type('4711#\n');

  await page.route('**/address-specifications', (route) => route.abort(), { times: 1 });
  await save.tap();
  const toast = page.getByText('Something went wrong').first();
  await expect(toast).toBeVisible();
  const [message, button] = await Promise.all([toast.boundingBox(), save.boundingBox()]);
  expect((message?.y ?? 0) + (message?.height ?? 0)).toBeLessThan(button?.y ?? 0);
  await save.tap();
  await expect(sheet).toBeHidden();
  expect(posted(service)).toMatchObject([
    { address_specification: { access_codes: [{ type: 'HOUSE', code: '4711#' }] } },
  ]);
});

for (const [locale, label] of Object.entries({ de: 'Zugangscode', nl: 'Toegangscode' })) {
  test(`the ${locale} label of an empty code field is not cut off`, async ({ page }) => {
    await page.goto(`/?components=buildingDetails&locale=${locale}`);
    await page.getByRole('button', { name: 'Full form' }).tap();
    await page.getByTestId('SummarySection.SectionTag.AccessCode').tap();
    await page.getByRole('checkbox').first().tap();
    await page.getByTestId('AccessCodeSection.Apartment.TextInput.GATE').blur();
    const text = page.getByTestId('AccessCodeSection.Apartment.TextInput.GATE-label-inactive');
    await expect(text).toHaveText(label);
    await expect.poll(() => text.evaluate((it) => it.scrollWidth - it.clientWidth)).toBe(0);
  });
}
