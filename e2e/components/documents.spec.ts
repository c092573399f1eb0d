import { expect, test } from '../test';

const urlOf = (document: string) => `/?components=documents&document=${document}`;

test("a document's sheet closes and fires its dismiss action", async ({ page }) => {
  await page.goto(urlOf('bottom-sheet'));
  const choose = page.getByRole('button', { name: 'Zeitfenster wählen' });
  await choose.click();
  await expect(page.getByTestId('Action')).toHaveText(/REFRESH/);
  await expect(choose).toBeHidden();
});

test('a malformed document renders its valid parts', async ({ page }) => {
  const crashes: Error[] = [];
  page.on('pageerror', (error) => crashes.push(error));
  await page.goto(urlOf('mistakes'));
  await expect(page.getByText('The last line is there as well.')).toBeInViewport();
  await expect(page.getByText('still here')).toHaveCount(2);
  await page.getByRole('textbox').fill('JAM25');
  await page.getByRole('button', { name: 'Press me' }).click();
  expect(crashes).toEqual([]);
});

test('a sold-out product gets an overlay and can still be removed', async ({ page }) => {
  await page.goto(urlOf('unavailability-container'));
  await page.getByText('Sell out the asparagus').click();
  const asparagus = page.getByTestId('ProductTile.asparagus').locator('..');
  await expect(asparagus.getByText('Back next week')).toBeVisible();
  await asparagus.getByTestId('ProductTile.DecrementQuantityButton').click();
  await expect(asparagus.getByText('Back next week')).toBeHidden();
});

for (const [name, body] of Object.entries({
  'invalid JSON': '{',
  'invalid layers': '{"v":"5.5.0","fr":30,"ip":0,"op":30,"w":9,"h":9,"layers":[null,{"ty":4}]}',
})) {
  test(`an animation file with ${name} throws nothing`, async ({ page }) => {
    const errors: Error[] = [];
    page.on('pageerror', (error) => errors.push(error));
    await page.route('**/broken.json', (route) => route.fulfill({ body }));
    const source = { url: '/broken.json' };
    const animation = { type: 'ANIMATED_ASSET', height: 9, isPlaying: true, source, width: 9 };
    const component = { type: 'STACK', children: [animation], testID: 'Parent' };
    const props = JSON.stringify({ viewId: 'v', zml: { component, zmlVersion: '0.9.0' } });
    const requested = page.waitForRequest('**/broken.json');
    await page.goto(
      `/?root=VezoveZezudDesignSystemMiniApp.ZMLView&props=${encodeURIComponent(props)}`,
    );
    await requested;
    await expect(page.getByTestId('Parent')).toBeAttached();
    await expect(page.getByTestId('Parent').locator('*')).toHaveCount(0);
    expect(errors).toEqual([]);
  });
}
