/*
 * Follows customers on the waiting list as they pick presents, answer the consent card, visit
 * their profile and log out. Most tests launch a prepared situation by its title, act through
 * buttons found by name, and then check where the cards have come to rest. Cards move and fade, so
 * positions are polled or read only once an opacity or transform shows that the movement is over.
 * Requests are counted to show that a pick is sent once and that a changed profile loads the waves
 * again.
 */
import type { Locator, Page } from '@playwright/test';
import { expectAccessible } from '../accessibility';
import { launch } from '../steps/phone';
import { pickGift } from '../steps/waitlist';
import { expect, test } from '../test';

test.use({ viewport: { width: 375, height: 812 } });

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name });

/**
 * Without a box the result is NaN, which is close to no number, so a check that polls goes on
 * until the element is laid out.
 */
const topOf = async (locator: Locator) => (await locator.boundingBox())?.y ?? Number.NaN;

for (const viewport of [
  { width: 375, height: 812 },
  { width: 320, height: 568 },
]) {
  test(`a first pick ends below the coming wave, ${viewport.width} wide`, async ({
    page,
    service,
  }) => {
    await page.setViewportSize(viewport);
    await launch(page, 'Waitlist introduction');
    await expect(page.getByText('Lovely to have you here!')).toBeVisible();
    // A ratio of 1 asks for the whole text to be in view, also on the screen that is only 568
    // high.
    await expect(page.getByText(/^Lots of people from/)).toBeInViewport({ ratio: 1 });
    await expectAccessible(page);
    await button(page, 'Pick a present').click();
    await pickGift(page, 1, 3);

    const topCard = page.getByTestId('Waitlist.TopCard');
    const stack = page.getByTestId('Waitlist.WaveStack');
    await expect(topCard).toHaveCSS('opacity', '1');
    // The tops have to be 336 apart. With 0 digits, toBeCloseTo accepts a difference of less than
    // 0.5.
    await expect
      .poll(async () => (await topOf(stack)) - (await topOf(topCard)))
      .toBeCloseTo(336, 0);
    await expect(stack).toContainText('Mixed tulips');
    expect(service.received().filter(({ path }) => path.endsWith('/waitsofteners'))).toHaveLength(
      1,
    );
    await expectAccessible(page);

    await button(page, /coming soon/).click();
    await expect(page.getByRole('dialog', { name: 'Just a little longer...' })).toBeVisible();
  });
}

test('the bar celebrates and explains; consent and a later pick swap their cards', async ({
  page,
}) => {
  await launch(page, 'Waitlist after a jump');
  const bar = page.getByTestId('Waitlist.PositionBar');
  await expect(bar).toHaveText("You've moved up 175 places!");

  await button(page, 'Sounds good!').click();
  await expect(button(page, /coming soon/)).toBeVisible();
  await button(page, /waiting list present/).click();
  await pickGift(page, 1, 4);
  const stack = page.getByTestId('Waitlist.WaveStack');
  // Both cards are in the page during the swap, so the opacities tell which of them the customer
  // sees.
  await expect(stack.getByTestId('TransitionCard.New')).toHaveCSS('opacity', '1');
  await expect(stack.getByTestId('TransitionCard.New')).toContainText('pralines');
  await expect(stack.getByTestId('TransitionCard.Current')).toHaveCSS('opacity', '0');

  // The bar shows the jump of 175 places first, so the place itself gets up to 15 seconds to
  // appear.
  await expect(bar).toContainText('412', { timeout: 15_000 });
  await expectAccessible(page);
  await bar.click();
  await expect(page.getByRole('dialog', { name: 'Your place on the Zwolle list' })).toBeVisible();
  await expectAccessible(page);
});

test('without a coming wave, the stack takes the place of the accepted consent', async ({
  page,
}) => {
  await launch(page, 'Waitlist at its last wave');
  const topCard = page.getByTestId('Waitlist.TopCard');
  const list = page.getByTestId('Waitlist.WaveList');
  const scrollHeight = () => list.evaluate((element) => element.scrollHeight);
  // This matrix is the identity: the card is no longer shifted or scaled. Measured any earlier,
  // its top and height would belong to a moment in the animation.
  await expect(topCard).toHaveCSS('transform', 'matrix(1, 0, 0, 1, 0, 0)', { timeout: 15_000 });
  const { height = 0, y = 0 } = (await topCard.boundingBox()) ?? {};
  const heightBefore = await scrollHeight();

  await button(page, 'Sounds good!').click();
  // With -1 digits, toBeCloseTo accepts a difference of less than 5. The stack has to end where
  // the consent card began.
  await expect.poll(() => topOf(page.getByTestId('Waitlist.WaveStack'))).toBeCloseTo(y, -1);
  // The list gets shorter by the height of the card, so no empty space stays behind.
  await expect.poll(scrollHeight).toBeCloseTo(heightBefore - height, -1);
});

test('a waitlisted customer gets the waitlist instead of the tabs, and reaches the profile', async ({
  page,
  service,
}) => {
  const { token, userId } = service.signIn('mila@example.com');
  await page.goto(`/?user=${userId}&token=${token}`);
  await button(page, 'Pick a present').click();
  // The absence is checked after a press on the waitlist, when the app has certainly loaded.
  // Before that, a missing tab bar would prove nothing.
  await expect(page.getByRole('tablist')).toHaveCount(0);

  await button(page, 'My profile').click();
  await expect(page.getByText('Mila de Boer')).toBeVisible();
  await button(page, 'Back').click();
  await expect(page.getByRole('heading', { name: 'Your presents' })).toBeVisible();
});

test('a change in the profile reloads the waitlist', async ({ page, service }) => {
  await launch(page, 'Waitlist after a jump');
  await button(page, 'My profile').click();
  await page.getByTestId('Profile.MyProfile.EditNameButton').click();
  await page.getByTestId('Profile.Name.FirstName').fill('Milou');
  await button(page, 'Save').click();
  await expect(page.getByText('Milou de Boer')).toBeVisible();
  await button(page, 'Back').click();

  await expect(page.getByTestId('Waitlist.TopCard')).toHaveCSS('opacity', '1');
  await expect(page.getByTestId('Waitlist.PositionBar')).toContainText('412');
  // One load at the launch and one after the saved name make 2.
  expect(service.received().filter(({ path }) => path === 'waitlist/waves')).toHaveLength(2);
});

test('a launch for a wave recovers from a failed load, and opens its gifts', async ({
  page,
  service,
}) => {
  service.misbehave({ method: 'GET', path: 'waitlist/waves', outcome: 'error' });
  await launch(page, 'Waitlist with a new wave');
  await button(page, 'Try again').click();
  // No button for the gifts is pressed after the retry, so the launch has to remember through the
  // failure what it was meant to open.
  await pickGift(page, 1, 4);
  await expect(page.getByTestId('Waitlist.WaveStack')).toContainText('pralines');
});

test('a customer without a profile logs out', async ({ page }) => {
  await launch(page, 'Waitlist without gifts or profile');
  await button(page, 'Log out').click();
  await button(page, 'Yes').click();
  await expect(page.getByTestId('VezoveZezudEntryMiniApp')).toBeVisible();
  await expect(page.getByTestId('VezoveZezudOnboardingMiniApp')).toHaveCount(0);
});
