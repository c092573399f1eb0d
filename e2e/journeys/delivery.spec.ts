/*
 * Walks through what a customer can do after a delivery: rate it, tip, report missing or bad
 * articles, complain of lateness and mark articles for removal. The tests run at two phone sizes,
 * so layout checks such as a button being fully in view count for both. Several let the first
 * request fail or go unanswered and then send again, to show that what was entered survives. They
 * end by comparing the request bodies that the service received, not only the screens.
 */
import type { Page } from '@playwright/test';
import { expectAccessible } from '../accessibility';
import { launchWithBarcodeCamera } from '../fakeCamera';
import { button, launch } from '../steps/phone';
import { bodies } from '../steps/service';
import { expect, test } from '../test';

// Launch options belong to the browser process, so Playwright accepts them at the top of a file
// but not inside a describe block.
test.use({ launchOptions: launchWithBarcodeCamera('1') });
// Triples the time limit of the tests in this file.
test.slow();

const genericError = 'Oops, something went wrong here. Please try again.';

/**
 * The same test id can occur more than once in the page; the last one in document order is taken.
 */
const row = (page: Page, id: string) => page.getByTestId(`ArticleSelection.Row.${id}`).last();

for (const viewport of [
  { width: 375, height: 812 },
  { width: 320, height: 568 },
]) {
  test.describe(`at ${viewport.width} × ${viewport.height}`, () => {
    test.use({ viewport });

    test('a top rating, with a tip that is paid through the checkout', async ({
      page,
      service,
    }) => {
      await page.goto('/');
      await page.getByText('Profile', { exact: true }).click();
      await button(page, 'Orders').click();
      await page.getByTestId('Host.Delivery.yesterday').click();
      await button(page, '5 out of 5 stars').dblclick();
      await page.getByRole('textbox').fill('Thanks for the stairs');
      await page.getByTestId('PositiveFeedback.RunnerRow').click();

      await button(page, 'Choose your own amount').click();
      const amount = page.getByRole('textbox', { name: 'Amount' });
      // 0.2 is below the minimum of 0.50, so the message has to appear before a valid amount is
      // tried.
      await amount.fill('0.2');
      await expect(page.getByText('The minimum amount is €0.50')).toBeVisible();
      // A telling amount: in floating point 2.55 * 100 is just under 255, so cutting off the
      // decimals would send 254. The body below must say 255.
      await amount.fill('2.55');
      await button(page, 'Confirm').click();
      await expect(page.getByRole('dialog')).toHaveCount(0);
      await expect(button(page, 'Send')).toBeInViewport({ ratio: 1 });
      await expectAccessible(page);

      // Only the first attempt fails. The second Send must go on to the checkout without anything
      // being filled in again.
      service.misbehave({ method: 'POST', path: 'tips', outcome: 'error', status: 503 });
      await button(page, 'Send').click();
      await expect(page.getByText(genericError).first()).toBeVisible();
      await button(page, 'Send').click();
      await page.getByTestId('Checkout.Details.CheckoutButton').click();

      await expect(page.getByTestId('TipConfirmation.Subtitle')).toContainText('your tip');
      await button(page, 'Done').click();
      await expect(page.locator('[data-filled="true"]')).toHaveCount(5);
      // The last body is the one from the retry, and it has to carry the comment and tip entered
      // before the failure.
      expect(bodies(service, 'tips').at(-1)).toEqual({
        delivery_id: 'yesterday',
        value: 255,
        comment: 'Thanks for the stairs',
      });
    });

    test('a comment that was not sent can be sent again beside the error', async ({
      page,
      service,
    }) => {
      await launch(page, 'Top rating');
      await page.getByRole('textbox').fill('Lovely');
      service.misbehave({
        method: 'POST',
        path: 'deliveries/yesterday/feedback',
        outcome: 'error',
        status: 503,
      });
      await button(page, 'Send').click();
      const error = page.getByText(genericError).first();
      await expect(error).toBeInViewport();
      const [errorBox, sendBox] = [
        await error.boundingBox(),
        await button(page, 'Send').boundingBox(),
      ];
      // Compares the bottom edge of the error with the top edge of Send, so the message may not
      // cover the button needed for trying again. If Send has no box, 0 is used and the check
      // fails.
      expect((errorBox?.y ?? 0) + (errorBox?.height ?? 0)).toBeLessThan(sendBox?.y ?? 0);
      await button(page, 'Send').click();
      await expect(page.getByText('Thank you!')).toBeVisible();
    });

    test('a missing article is refunded', async ({ page, service }) => {
      await launch(page, 'Low rating');
      await button(page, 'Otherwise...').waitFor();
      await expect(button(page, 'Otherwise...')).toBeInViewport({ ratio: 1 });
      await button(page, 'Product is not delivered').click();
      await row(page, 'strawberries').getByText('Strawberries').click();
      await page.getByTestId('QuantitySelection.Button.2').click();
      await expect(page.getByText('2 out of 3 missing')).toBeVisible();
      await expectAccessible(page);

      await row(page, 'water').getByTestId('Orderline.ArticleName').click();
      // Typed key by key, because fill would set 13 in one go. The field takes the 1 and must
      // refuse the 3.
      await page.getByRole('textbox').pressSequentially('13');
      await expect(page.getByRole('textbox')).toHaveValue('1');
      // Leaves the quantity unconfirmed. The water is therefore absent from the articles compared
      // at the end.
      await page.keyboard.press('Escape');
      await row(page, 'milk').scrollIntoViewIfNeeded();
      // The small header fades in on scrolling; the check retries until it is fully opaque.
      await expect(page.getByTestId('Delivery.SmallHeader').last()).toHaveCSS('opacity', '1');
      await button(page, 'Next').click();

      const options = 'deliveries/yesterday/issue-resolution-options';
      // The two seconds keep the request open long enough for the sending state to be seen; after
      // that it fails, once.
      service.misbehave({
        method: 'POST',
        path: options,
        delay: 2000,
        outcome: 'error',
        status: 500,
      });
      await button(page, 'Send').click();
      await expect(page.getByTestId('IssuesOverview.Sending')).toBeVisible();
      await expect(page.getByText(genericError).first()).toBeVisible();
      await button(page, 'Send').click();

      await page.getByRole('radio', { name: 'Refund' }).click();
      await button(page, 'Confirm').click();
      await expect(page.getByText("We're on it!")).toBeVisible();
      await button(page, 'Back to store').click();
      await expect(page.getByText("We're on it!")).toBeHidden();
      // Array patterns also compare lengths: one feedback was sent, with the strawberries as its
      // only article.
      expect(bodies(service, 'deliveries/yesterday/feedback')).toMatchObject([
        { articles: [{ article_id: 'strawberries', quantity: 2 }], desired_resolution: 'REFUND' },
      ]);
    });

    test('a bad article, with classifications and two photos', async ({ page, service }) => {
      await launch(page, 'Bad article');
      await row(page, 'bananas').getByText('Bananas').click();
      await page.getByRole('checkbox', { name: 'Mouldy' }).click();
      await button(page, 'Otherwise...').click();
      // The brackets would make a link in Markdown. The overview further down must show them
      // exactly as typed.
      await page.getByRole('textbox').fill('All [brown](x)');
      await button(page, 'Save').click();
      await button(page, 'Next').click();

      // Ready state 4 means that the camera picture has enough data to play. Without a video
      // element the value counts as 0, so this also waits for the element to appear.
      await page.waitForFunction(() => (document.querySelector('video')?.readyState ?? 0) > 3);
      await page.getByTestId('CustomCamera.TakePictureButton').click();
      // A second click on the way to the next screen may not add the photo twice; the count of two
      // below would show it.
      await page.getByTestId('CustomCamera.NextButton').dblclick();

      await button(page, 'Add a photo').click();
      // Waiting has to begin before the click that opens the chooser, or the event could be
      // missed. The promise is therefore awaited only later.
      const chooser = page.waitForEvent('filechooser');
      await page.getByTestId('CustomCamera.GalleryButton').click();
      // A screenshot of the page itself serves as a real image, so no picture file is needed.
      const buffer = await page.screenshot();
      await (await chooser).setFiles({ buffer, mimeType: 'image/png', name: 'shelf.png' });
      await page.getByTestId('CustomCamera.NextButton').click();
      await expect(button(page, 'Delete the photo')).toHaveCount(2);
      await expect(page.getByText('All [brown](x), Mouldy')).toBeVisible();
      await expectAccessible(page);

      await button(page, 'Send').click();
      await page.getByRole('radio', { name: 'Feedback only' }).click();
      await button(page, 'Confirm').click();
      await expect(button(page, 'Back to store')).toBeVisible();

      const [photos] = bodies(
        service,
        'deliveries/yesterday/feedback/report-1/article/bananas/images',
      );
      // The gallery picture goes in as shelf.png but arrives as photo-2.jpeg: pictures are renamed
      // and turned into JPEG before they are sent.
      expect(photos).toMatchObject([
        { filename: 'photo-1.jpeg', name: 'images', type: 'image/jpeg' },
        { filename: 'photo-2.jpeg', name: 'images', type: 'image/jpeg' },
      ]);
      // Names and types alone would not reveal an empty picture, so the size in bytes is checked
      // as well.
      for (const { size } of photos) expect(size).toBeGreaterThan(1000);
      await expect(page.getByText(genericError)).toBeHidden();
    });

    test('a late comment survives a silent service', async ({ page, service }) => {
      const path = 'deliveries/yesterday/feedback';
      // The clock must be replaced before the app loads, or the app's timers would run on the real
      // one and could not be forwarded.
      await page.clock.install();
      await launch(page, 'Low rating');
      await button(page, 'Delivery was late').click();
      await page.getByRole('textbox').fill('An hour late');
      await expect(button(page, 'Send')).toBeInViewport({ ratio: 1 });

      service.misbehave({ method: 'POST', path, outcome: 'silence', takesEffect: false });
      await button(page, 'Send').click();
      // The request has to be on its way before time jumps ahead, since it is the waiting for its
      // answer that must run out.
      await expect.poll(() => bodies(service, path)).toHaveLength(1);
      await page.clock.fastForward(61_000);
      await button(page, 'Try again').click();

      await expect(page.getByText(/We're happy that you reached out/).first()).toBeVisible();
      // Index 1 is the second attempt. It must repeat the comment and the reason that the
      // unanswered first one carried.
      expect(bodies(service, path)[1]).toEqual({
        text: 'An hour late',
        reason: 'TOO_LATE',
        desired_resolution: 'FORCED_REPORT',
      });
    });

    test('articles are marked for removal with the stepper and by swiping', async ({ page }) => {
      await launch(page, 'Remove articles from a delivery');
      await page.getByTestId('Orderline.CounterCount').first().click();
      await page.getByTestId('Orderline').first().getByRole('button').first().click();
      await expect(page.getByText('1 of 3 removed')).toBeVisible();

      // Swipes the second row from right to left, 30 pixels below its top edge: at a width of 375
      // from x 345 to x 20. The start follows the viewport, so the gesture also fits the narrow
      // phone.
      const bread = await page.getByTestId('Orderline').nth(1).boundingBox();
      const y = (bread?.y ?? 0) + 30;
      await page.mouse.move(viewport.width - 30, y);
      await page.mouse.down();
      await page.mouse.move(20, y, { steps: 12 });
      await page.mouse.up();
      await expect(page.getByText('1 of 1 removed')).toBeVisible();

      await button(page, 'Next').click();
      // Waits until the first screen has gone; otherwise the text below could still be found
      // there.
      await expect(button(page, 'Next')).toBeHidden();
      await expect(page.getByText('1 of 3 removed')).toBeVisible();
    });
  });
}
