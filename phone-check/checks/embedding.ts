/*
 * Plays one long visit to the app through a native host: logging in, filling the cart, going back,
 * paying, adding an account and logging out. The phases build on each other's session, screens and
 * cart, so their order matters. A wrong value becomes a fault and the visit goes on, while a
 * missing product or bank page throws and ends it. Actions are mostly followed by settle, which
 * lets the app finish and looks for an error screen.
 */
import { getLedger, type RunningService } from 'lumtor-service';
import { press } from '../input';
import { findView, performStep, type Step } from '../journeys';
import { createNativeHost } from '../nativeHost';
import type { NativeView } from '../runtime/NativeView';
import type { Phone } from '../runtime/Phone';
import { findErrorFallback } from './views';

const readyForCheckout = { quantities: { cheese: 2, coffee: 3, milk: 6 }, slot_id: 'slot-1-14' };

/**
 * Doubles as the sign that "My profile" is on the screen.
 */
const logoutButton = 'Profile.MyProfile.LogoutButton';
const openMyProfile = { press: 'UserMenu.Overview.ProfilePhotoButton' };

/**
 * Rounds the position in the window and joins it, so x 12.4 and y 80.6 become "12,81". As strings,
 * two positions can be compared with ===.
 */
const originOf = ({ windowFrame: { x, y } }: NativeView) => [x, y].map(Math.round).join();

const post = async (url: string, body: object) => {
  const response = await fetch(url, {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify(body),
  });
  // A response without a body is returned as it is, because JSON.parse would throw on it.
  const text = await response.text();
  return text && JSON.parse(text);
};

/** A customer's day with an app whose host was written from docs/embedding.md alone. */
export const checkEmbedding = async (phone: Phone, service: RunningService): Promise<string> => {
  const { clock, fabric, platform } = phone;
  const host = createNativeHost(phone, service.url);

  const isShown = (testID: string) => fabric.views.some(({ props }) => props.testID === testID);
  // Compares strictly, so lists have to be joined into strings first: two arrays with the same
  // items would still differ.
  const expectEqual = (subject: string, actual: unknown, expected: unknown) => {
    if (actual === expected) return;
    phone.faults.add(`While ${phone.activity}: ${subject} is "${actual}" instead of "${expected}"`);
  };
  const settle = async () => {
    await clock.advance(1500);
    for (const fault of findErrorFallback(phone)) phone.faults.add(`${phone.activity}: ${fault}`);
  };
  // Settles after every step, so that the next one finds the screen that the previous one led to.
  const perform = async (...steps: Step[]) => {
    for (const step of steps) {
      await performStep(phone, step);
      await settle();
    }
  };
  const openTab = async (tab: Parameters<typeof host.openTab>[0]) => {
    host.openTab(tab);
    await settle();
  };
  // Changes the service's data directly, behind the app's back, for the customer who logs in
  // below.
  const control = (path: string, body: object) =>
    clock.runUntil(
      post(`${service.url}/_control/${path}`, { customer_id: 'customer-noor', ...body }),
    );

  phone.activity = 'starting';
  await clock.runUntil(host.start());
  await settle();

  phone.activity = 'logging in';
  await perform(
    { press: 'Inloggen' },
    { typeInto: 'Entry.Login.EmailTextfield', text: 'noor@example.com' },
    { typeInto: 'Entry.Login.PasswordTextfield', text: 'pannenkoek' },
    { press: 'Entry.Login.LoginButton' },
  );

  phone.activity = 'adding the first product of the shop';
  // Every tile's button can have this test id, so the first one is taken. The checks below rely on
  // it belonging to the strawberries.
  const [plus] = fabric.views.filter(
    ({ props }) => props.testID === 'ProductTile.IncrementQuantityButton',
  );
  const image = findView(phone, 'ProductTile.strawberries').descendants.find(({ type }) =>
    type.includes('ExpoImage'),
  );
  if (!plus || !image) throw new Error('The shop shows no product');
  await press(phone, plus);
  // The flying image is looked up shortly after the press, before settle moves the clock on by
  // 1500 ms.
  await clock.advance(50);
  const flight = findView(phone, 'FlyToBasket.Article');
  expectEqual('the origin of the flying image', originOf(flight), originOf(image));
  await settle();
  expectEqual('the total on the basket badge', host.state.badge, 349);

  phone.activity = 'going back from a page above a tab';
  await openTab('basket');
  await openTab('profile');
  await perform(openMyProfile);
  host.openPage('offers');
  await settle();
  const goBack = async () => {
    phone.emitDeviceEvent('hardwareBackPress');
    // An impatient customer: the next press comes before Android has stopped the closed page.
    await clock.advance(300);
  };
  // Android uses the system's back button, iOS the button on the screen.
  if (platform === 'android') await goBack();
  else await perform({ press: 'Terug' });
  // Going back once must close the page and nothing else: the tab below still shows "My profile".
  expectEqual('the number of screens above the tab', host.state.screens.length, 0);
  expectEqual('"My profile" on the screen', isShown(logoutButton), true);
  // Three presses follow, with the wallet above "My profile". The first two, 300 ms apart, close
  // the wallet and then "My profile" without leaving the app; the third leaves it.
  if (platform === 'android') {
    host.openWallet();
    await settle();
    await goBack();
    await goBack();
    expectEqual('"My profile" on the screen', isShown(logoutButton), false);
    expectEqual('leaving the app', host.state.hasLeftApp, false);
    await goBack();
    expectEqual('leaving the app', host.state.hasLeftApp, true);
    host.reopenApp();
    await settle();
    // After reopening, the app shows the shop instead of the profile tab it was left on.
    expectEqual('the shop on the screen', isShown('ProductTile.strawberries'), true);
  } else {
    await perform({ press: 'Terug' });
  }

  phone.activity = 'paying at the bank';
  await control('cart', readyForCheckout);
  await control('checkout', { method: 'IDEAL', flags: ['CHECKOUT_INAPP_BROWSER'] });
  // The cart was changed in the service, so the host has to fetch it again before the basket
  // opens.
  await clock.runUntil(host.reloadCart());
  await openTab('basket');
  await perform({ press: 'Basket.CheckoutButton' }, { press: 'Checkout.Details.CheckoutButton' });
  if (!phone.browser.url) throw new Error("The bank's page did not open");
  // Pays by posting the decision to the page's own URL; the answer holds the link that leads back
  // to the app.
  const { returnUrl } = await clock.runUntil(post(phone.browser.url, { decision: 'pay' }));
  // The app is in front before it gets the link, and before Android has stopped the old root.
  phone.browser.returnToApp();
  await clock.advance(100);
  await clock.runUntil(host.openPaymentLink(returnUrl));
  await settle();
  // Joining also catches repeats: two successes would read "onCheckoutSuccess,onCheckoutSuccess"
  // and fail.
  expectEqual('the result', host.state.checkoutResults.join(), 'onCheckoutSuccess');
  // A payment that went through twice would leave two entries.
  expectEqual('the number of charges', getLedger(service).length, 1);
  expectEqual('the number of screens above the tab', host.state.screens.length, 0);

  phone.activity = 'adding an account';
  await openTab('profile');
  await perform(
    { press: 'UserMenu.Overview.AccountSwitchingButton' },
    { press: 'UserMenu.AccountSwitching.AddAccountButton' },
    { typeInto: 'Entry.Login.EmailTextfield', text: 'mila@example.com' },
    { typeInto: 'Entry.Login.PasswordTextfield', text: 'stroopwafel' },
    { press: 'Entry.Login.LoginButton' },
  );
  // Opens the tab again, to see that the profile now belongs to the added account.
  await openTab('profile');
  await perform({ see: 'Mila de Boer' });

  phone.activity = 'logging out';
  await perform(
    openMyProfile,
    { press: logoutButton },
    { press: 'ConfirmationDialog.Button2' },
    { see: 'Inloggen' },
  );
  // Looked at once, at the end; joining the list makes the fault name the requests that failed.
  expectEqual('the list of failed requests', phone.network.failedRequests.join(), '');
  return 'log-in, cart, tabs, a page, a payment at the bank, another account, log-out';
};
