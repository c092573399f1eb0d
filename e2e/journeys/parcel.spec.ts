/*
 * Registers a parcel in two ways: by scanning a barcode with a simulated camera, and by typing it
 * when there is no camera. The first test also watches the network, to show that decoding needs
 * one WebAssembly file and no other server. The second replaces the browser's camera call before
 * the app loads and follows the manual route on a small screen.
 */
import { expectAccessible } from '../accessibility';
import { launchWithBarcodeCamera } from '../fakeCamera';
import { expect as baseExpect, test } from '../test';

// On a busy machine the app takes longer to start than the default timeout.
const expect = baseExpect.configure({ timeout: 20_000 });

const barcode = '3S123456';

// Browser launch options apply to the whole file, so the second test has to switch the camera off
// for itself.
test.use({ launchOptions: launchWithBarcodeCamera(barcode) });

test('the camera reads a barcode with our own decoder, and a second scan is refused', async ({
  page,
  service,
}) => {
  const urls: string[] = [];
  page.on('request', (request) => urls.push(request.url()));
  await page.goto('/?locale=en&launch=Profile menu');
  await page.getByTestId('UserMenu.Overview.ParcelServiceButton').click();
  await page.getByText('Register a parcel').click();

  await expect(page.getByText(barcode)).toBeVisible();
  // No video element may remain once the code has been read.
  await expect(page.locator('video')).toHaveCount(0);
  const registrations = service.received().filter(({ path }) => path === 'parcels/register');
  expect(registrations.map(({ body }) => body)).toEqual([{ barcode, handler_id: 'post' }]);
  expect(urls.filter((url) => url.endsWith('.wasm'))).toHaveLength(1);
  // Only HTTP addresses count here; `blob:` and `data:` URLs are requests too, but do not go to a
  // server.
  expect(urls.filter((url) => url.startsWith('http') && !url.startsWith(service.url))).toEqual([]);

  // The camera still shows the same barcode, so this scan repeats the registration made above and
  // is refused.
  await page.getByText('Register a parcel').click();
  await expect(page.getByRole('alertdialog')).toContainText('already');
});

test('without a camera the barcode can be typed', async ({ page }) => {
  // An init script runs before the page's own scripts, so the app never sees the real camera
  // function. The rejection carries the error name browsers use when no camera is found.
  await page.addInitScript(() => {
    navigator.mediaDevices.getUserMedia = () =>
      Promise.reject(new DOMException('', 'NotFoundError'));
  });
  await page.setViewportSize({ width: 320, height: 568 });
  await page.goto('/?locale=en&launch=Parcel scanner');
  // At 320 by 568 the button must fit on the screen completely, without scrolling.
  await expect(page.getByRole('button', { name: /camera/i })).toBeInViewport({ ratio: 1 });
  await expectAccessible(page);

  await page.getByTestId('Generic.Action.More').click();
  await page.getByTestId('ParcelReturn.MenuOptionsSheet.ManualEntryOption').click();
  await page.getByRole('textbox').fill(' 3SLUM7654321 ');
  await page.getByRole('button', { name: 'Check barcode' }).click();
  await expect(page.getByText('3SLUM7654321', { exact: true })).toBeVisible();
});
