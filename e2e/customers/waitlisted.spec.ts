/*
 * Follows one waitlisted customer from registration to a second login, in French. A gift is picked
 * and the house number changed before logging out, and the last step checks that both are still
 * there afterwards. The steps share one page and one service, so each needs the state that the
 * step before it left behind.
 */
import { faintColors } from '../accessibility';
import { beginRegistration, finishRegistration, logIn, nextButton } from '../steps/entry';
import { button, expectScreen, fill, heading, startApp, tap } from '../steps/phone';
import { confirmDialog, profileRow } from '../steps/profile';
import { bodies } from '../steps/service';
import { giftButton, pickGift } from '../steps/waitlist';
import { expect, test } from '../test';

test.use({ locale: 'fr-FR' });
test.slow();

const [email, password] = ['zoe@example.com', 'madeleine'];

test('a customer joins the waitlist, picks a gift, moves and logs out', async ({
  page,
  service,
}) => {
  // Both locators are looked up at each use, so they still work after the logout and the new
  // login.
  const gifts = page.getByTestId('Waitlist.WaveStack');
  const address = profileRow(page, 'Address');

  await test.step('register on the waitlist', async () => {
    await startApp(page);
    await beginRegistration(page, email, 'Impasse des Jardins 8');
    await tap(page, nextButton);
    await finishRegistration(page, password, '612345699');
    await expectScreen(page, heading(page, 'Ravis de vous accueillir'));
    await expect(page.getByText(/beaucoup d’inscriptions à Douai/)).toBeVisible();
    // On the waitlist there is no tab bar, which is why the steps below reach the profile through
    // a button.
    await expect(page.getByRole('tablist')).toHaveCount(0);
  });

  await test.step('pick a gift', async () => {
    await button(page, 'Choisir un cadeau').click();
    await expectScreen(page, await giftButton(page, 1, 3), [faintColors.inactiveSlide]);
    await pickGift(page, 1, 3);
    await expect(gifts).toContainText('Tulipes assorties');
    await expect(page.getByTestId('Waitlist.PositionBar')).toContainText('1284');
    // Waits until the card is fully opaque, so that the screen check below does not see it half
    // faded.
    await expect(page.getByTestId('Waitlist.TopCard')).toHaveCSS('opacity', '1');
    await expectScreen(page, heading(page, 'Vos cadeaux'));
    // Comparing the whole list proves that the pick was sent exactly once, and with the right
    // article.
    expect(bodies(service, 'waitlist/waves/wave-1/waitsofteners')).toEqual([
      { article_id: 'gift-tulips' },
    ]);
  });

  await test.step('change the address in the profile', async () => {
    await button(page, 'Mon profil').click();
    // The address was typed with the number last, but the profile shows the number first.
    await expect(address).toContainText('8 Impasse des Jardins');
    await expectScreen(page, address);
    await address.click();
    await expectScreen(page, 'Entry.AddressCheck.Form.Housenumber');
    // Only the number is replaced. The street stays filled in, so 8 becomes 21 in the same Impasse
    // des Jardins.
    await fill(page, 'Entry.AddressCheck.Form.Housenumber', '21');
    await tap(page, nextButton);
    // It warns that a move may cost the place on the list.
    await expectScreen(page, 'ConfirmationDialog.Button2');
    await expect(page.getByRole('alertdialog')).toContainText('Douai');
    await confirmDialog(page);
    await expect(address).toContainText('21 Impasse des Jardins');
  });

  await test.step('log out', async () => {
    await profileRow(page, 'Logout').click();
    await expectScreen(page, 'ConfirmationDialog.Button2');
    await confirmDialog(page);
    await expectScreen(page, 'Entry.Landing.LoginButton');
    // The landing screen alone could lie on top of the old one. A count of zero shows that the
    // waitlist app has been removed.
    await expect(page.getByTestId('VezoveZezudOnboardingMiniApp')).toHaveCount(0);
  });

  await test.step('find the gift and the new address after logging in again', async () => {
    await tap(page, 'Entry.Landing.LoginButton');
    await logIn(page, email, password);
    await expect(gifts).toContainText('Tulipes assorties');
    const login = service.received().find(({ path }) => path === 'user/login');
    // The login after a logout must not carry the token of the session that ended.
    expect(login?.headers).not.toHaveProperty('x-lumtor-auth');
    await button(page, 'Mon profil').click();
    await expect(address).toContainText('21 Impasse des Jardins');
  });
});
