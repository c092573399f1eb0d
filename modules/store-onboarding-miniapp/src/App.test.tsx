/*
 * Runs the whole onboarding mini app against a test service that it reaches over HTTP. A test
 * first seeds the service or arranges a fault, then launches the app with launch properties, acts
 * on the screen, and checks what is shown, what was requested and which events were reported. The
 * order matters: the app starts loading at launch, so seeds, faults and held responses for the
 * first load must be in place before it. Messages from and to the native side go through the
 * scripted hosts.
 */
import { request } from 'node:http';
import { act, fireEvent, screen, waitFor, within } from '@testing-library/react-native';
import { SchemaUrl } from 'lumtor-store-app-kit';
import { Locale, LocaleManager, LumtorError, RepositoryProviderImpl } from 'lumtor-store-core';
import { AnimatedHeaderTitle } from 'lumtor-store-design-system';
import {
  expectTextGone,
  holdResponse,
  leaveAndReopenApp,
  mountRoot,
  pressText,
  reportedEvents,
  scriptHost,
  setUpTestService,
} from 'lumtor-store-testing';
import { AccessibilityInfo } from 'react-native';
import { of } from 'rxjs';
import '.';

const email = 'mila@example.com';
const service = setUpTestService({ signedInAs: email });
const host = scriptHost('onboardingapi');
const profileHost = scriptHost('profileapi');

const INTRODUCTION = 'Lovely to have you here!';
const READY = /waiting list present/;
const PENDING = /is coming soon/;
const CONSENT = 'Sounds good!';
const PICK = 'waitlist/waves/wave-2/waitsofteners';

/**
 * These launch properties open the gifts of the second wave without a press on its card.
 */
const secondWave = { state: 'WAITSOFTENER_WAVE', waveId: 'wave-2' };

/** Without options: the first wave is picked, the second is ready, and a third is announced. */
const seed = (options: object) =>
  new Promise((resolve) => {
    // The body has to be drained with `resume()`, because `end` does not fire on an unread
    // response and the promise would stay pending.
    request(
      `${service.url}/_control/waitlist`,
      { method: 'POST', headers: { 'content-type': 'application/json' } },
      (response) => response.resume().on('end', resolve),
    ).end(JSON.stringify({ email, ...options }));
  });

const launch = (properties: object = { state: 'WAITLIST_OVERVIEW' }) =>
  mountRoot('VezoveZezudOnboardingMiniApp', properties);

const findOverview = () => screen.findByRole('header', { name: 'Your presents' });
const findGifts = () => screen.findByTestId('GiftCampaign.Title');

/**
 * The first buttons follow the order of the gifts, so 0 is the basil and 2 the mug. If there is no
 * such button, the press goes to the root and picks nothing.
 */
const pick = (index: number) =>
  fireEvent.press(screen.getAllByTestId('GiftArticleCard.SelectButton')[index] ?? screen.root);

const expectPickedGifts = (names: string[]) =>
  waitFor(() => {
    // Looks only inside the stack, since an open gift selection has cards with the same test id.
    // The order counts: the gift of the later wave comes first.
    const stack = within(screen.getByTestId('Waitlist.WaveStack'));
    const texts = stack.getAllByTestId('GiftArticleCard.ArticleName');
    expect(texts.map(({ props }) => props.children)).toEqual(names);
  });

const sent = (method: string, path: string) => service.bodiesSentTo(path, method);

/**
 * Retries until the event has arrived. The event may have more contexts than the given ones, in
 * any order.
 */
const expectTracked = (event: unknown, ...contexts: object[]) =>
  waitFor(() =>
    expect(reportedEvents(service)).toContainEqual(
      expect.objectContaining({ event, contexts: expect.arrayContaining(contexts) }),
    ),
  );

const tap = { schema: SchemaUrl.GenericAction, data: { action: 'tap', target: 'button' } };

describe('launch states', () => {
  test('the introduction leads to the gifts of the first wave, with no way back', async () => {
    await seed({ waves: ['READY'] });
    launch({ state: 'WAITLIST_INTRODUCTION' });
    await screen.findByText(INTRODUCTION);
    expect(screen.getByText('Zwolle')).toBeOnTheScreen();
    await expectTracked('waitlist_introduction');

    await pressText('Pick a present');
    await findGifts();
    expect(screen.queryByRole('button', { name: /back/i })).not.toBeOnTheScreen();
  });

  test('an unknown state opens the introduction; without waves the overview is empty', async () => {
    await seed({ waves: [] });
    launch({ state: 'SOMETHING_NEW' });
    await pressText('Next');
    await screen.findByText('Your first present is coming soon...');
    expect(screen.queryByText(CONSENT)).not.toBeOnTheScreen();
  });

  // Each row breaks one condition: the state is not that of a wave, the wave already has its pick,
  // or the wave does not exist.
  test.each([
    [{ state: 'WAITLIST_OVERVIEW', waveId: 'wave-2' }],
    [{ state: 'WAITSOFTENER_WAVE', waveId: 'wave-1' }],
    [{ state: 'WAITSOFTENER_WAVE', waveId: 'unknown' }],
  ])('%j opens no gifts, but new launch properties can', async (properties) => {
    const root = launch(properties);
    await findOverview();
    // Means something only after the overview has appeared. Before that, the gifts would be
    // missing in any case.
    expect(screen.queryByTestId('GiftCampaign.Title')).not.toBeOnTheScreen();

    // The app stays mounted here, so it has to react to changed properties and not just to those
    // of its start.
    root.setLaunchProperties(secondWave);
    await findGifts();
  });
});

describe('picking a gift', () => {
  test('stores and tracks one pick, however often the customer taps', async () => {
    launch();
    await pressText(READY);
    await findGifts();
    // Both presses share one `act`, so the second comes before a re-render could block the
    // buttons. The app has to ignore it all the same.
    act(() => {
      pick(0);
      pick(1);
    });
    // This press comes after the re-render, while or after the first pick is sent.
    pick(2);

    await findOverview();
    await expectPickedGifts(['Potted basil', 'Mixed tulips']);
    expect(screen.queryByText(READY)).not.toBeOnTheScreen();
    expect(sent('POST', PICK)).toEqual([{ article_id: 'gift-basil' }]);
    // The overview shows the new pick without loading the waves a second time.
    expect(sent('GET', 'waitlist/waves')).toHaveLength(1);

    const wave = { schema: SchemaUrl.GiftCampaign, data: { campaign_id: 'wave-2' } };
    await expectTracked('waitlist_game', wave);
    // Four gifts open at index 1, the pralines. No other card was viewed before the pick, so
    // `has_viewed_gifts` is false.
    await expectTracked(tap, wave, {
      schema: SchemaUrl.GiftSelection,
      data: {
        article_id: 'gift-basil',
        article_list: ['gift-basil', 'gift-pralines', 'gift-mug', 'gift-tote-bag'],
        default_article_id: 'gift-pralines',
        has_viewed_gifts: false,
      },
    });
  });

  test('hides the title of a scrolled list from the title bar only meanwhile', async () => {
    launch();
    const list = await screen.findByTestId('Waitlist.WaveList');
    const scrollTo = (y: number) =>
      fireEvent.scroll(list, { nativeEvent: { contentOffset: { y } } });
    const expectTitleBar = (text: string, offset: number) =>
      waitFor(() => {
        const { props } = screen.UNSAFE_getByType(AnimatedHeaderTitle);
        // `Object()` turns a missing offset into an empty object, so the comparison fails with a
        // readable difference and not with a type error.
        expect([props.text, Object(props.scrollOffset).value]).toEqual([text, offset]);
      });

    scrollTo(300);
    await expectTitleBar('Your presents', 300);
    await pressText(READY);
    await findGifts();
    // The list is still mounted behind the gifts. Its new offset must not show in the title bar
    // yet, but must be there once the gifts close.
    scrollTo(320);
    await expectTitleBar('', 0);
    pick(0);
    await expectTitleBar('Your presents', 320);

    await profileHost.emit('onUserUpdateNative');
    // The user update loads the overview anew, so the offset starts from 0 again.
    await expectTitleBar('Your presents', 0);
  });

  test('a failure shows a toast, and the customer can pick again', async () => {
    // The connection drops before the pick is stored, so the server accepts the next one, for
    // another gift.
    service.misbehave({ method: 'POST', path: PICK, outcome: 'drop', takesEffect: false });
    launch(secondWave);
    await findGifts();
    pick(0);
    await screen.findByText(LumtorError.generic.getMessage());
    pick(2);
    await findOverview();
    await expectPickedGifts(['Coffee mug', 'Mixed tulips']);
  });

  test('if the server has a pick already, the overview shows that gift', async () => {
    // Without `takesEffect: false` the pick is stored and only the answer is lost. The app sees a
    // failure although the server already has the basil.
    service.misbehave({ method: 'POST', path: PICK, outcome: 'drop' });
    launch(secondWave);
    await findGifts();
    pick(0);
    await screen.findByText(LumtorError.generic.getMessage());
    // Asks for the mug, but the earlier pick stands, so the overview must end up with the basil.
    pick(2);
    await screen.findByText("You've already picked a present");
    await findOverview();
    await expectPickedGifts(['Potted basil', 'Mixed tulips']);
  });

  test('with a screen reader the overview leaves meanwhile, and returns without the accepted consent', async () => {
    const isEnabled = jest.mocked(AccessibilityInfo.isScreenReaderEnabled);
    // Answers just the next question with true, so it has to be set before the launch.
    isEnabled.mockResolvedValueOnce(true);
    // With no further wave announced, nothing takes the place of the accepted consent card. The
    // last expectation depends on that.
    await seed({ has_next: false });
    launch();
    await pressText(CONSENT);
    await expectTextGone(/Shall we let you know/);

    await pressText(READY);
    await findGifts();
    // Finds elements that are merely hidden as well, so a miss proves that the list is unmounted.
    const hidden = { includeHiddenElements: true };
    expect(screen.queryByTestId('Waitlist.WaveList', hidden)).not.toBeOnTheScreen();
    // With a screen reader the cards have no button, so the pick goes through the card's own
    // action.
    fireEvent(screen.getAllByLabelText(/^Coffee mug/)[0] ?? screen.root, 'accessibilityAction', {
      nativeEvent: { actionName: 'activate' },
    });

    await findOverview();
    await expectPickedGifts(['Coffee mug', 'Mixed tulips']);
    expect(screen.queryByTestId('Waitlist.TopCard', hidden)).not.toBeOnTheScreen();
  });
});

describe('the consent card', () => {
  // Only the decision differs between the events: false when the overview is shown, true when the
  // customer taps to agree.
  const consent = (established_decision: boolean) => ({
    schema: SchemaUrl.Consent,
    data: {
      topics: [
        {
          topic_id: 'consent-commercial-emails',
          text_id: 'commercial-emails-1',
          established_decision,
        },
      ],
    },
  });

  test("shows the server's text, accents included", async () => {
    // Has to precede the launch, so that the first load already uses this language.
    LocaleManager.getInstance().setLocale(Locale.de_DE);
    launch();
    await screen.findByText(/Angebote und Grüße/);
    await expectTracked('waitlist_overview', consent(false));
    expect(sent('GET', 'user')).toHaveLength(1);
  });

  test('stays after a failure, and gives way to the coming wave once saved', async () => {
    // The fault hits only the first attempt, so pressing the same button again succeeds.
    service.misbehave({ method: 'PUT', path: 'consents', outcome: 'error' });
    launch();
    await pressText(CONSENT);
    await screen.findByText(LumtorError.generic.getMessage());
    expect(screen.queryByText(PENDING)).not.toBeOnTheScreen();

    await pressText(CONSENT);
    await pressText(PENDING);
    await screen.findByText('Just a little longer...');
    expect(screen.queryByText(CONSENT)).not.toBeOnTheScreen();
    // The service records the failed attempt too, at index 0. The repeated one is at index 1.
    expect(sent('PUT', 'consents')[1]).toEqual({
      consent_declarations: [
        {
          agreement: true,
          consent_request_locale: 'en',
          consent_request_text_id: 'commercial-emails-1',
        },
      ],
      general_consent: false,
    });
    await expectTracked(tap, consent(true));
  });

  test('is not requested once the customer has agreed, and returns after a user update', async () => {
    await seed({ has_consented: true });
    launch();
    await screen.findByText(PENDING);
    expect(sent('GET', 'consents')).toEqual([]);

    await seed({ has_consented: false });
    // Seeding changes the server alone. The app learns of it through this event and loads
    // everything again.
    await profileHost.emit('onUserUpdateNative');
    await screen.findByText(CONSENT);
    // One request belongs to the launch, the other to the reload after the user update.
    expect(sent('GET', 'waitlist/position')).toHaveLength(2);
  });
});

test('the position bar celebrates a jump, and opens the explanation', async () => {
  launch();
  await pressText('175');
  await screen.findByText('Your place on the Zwolle list');
  await expectTracked('card_waitlist_info');
});

describe('the header button', () => {
  test('opens the profile', async () => {
    launch();
    fireEvent.press(await screen.findByLabelText('My profile'));
    await waitFor(() => expect(host.received('onMyProfileNavigate')).toHaveLength(1));
    expect(screen.queryByLabelText('Log out')).not.toBeOnTheScreen();
  });

  test('is left out if the server sends no feature flags', async () => {
    const { userRepository } = RepositoryProviderImpl.getInstance();
    // Replaces the answer at the repository, above the network, with a user that has no flags
    // field at all.
    const getUser = jest.spyOn(userRepository, 'getUser').mockReturnValue(of({ id: 'mila' }));
    launch();
    await findOverview();
    // Comes before the last expectation, so that its failure cannot leave the spy in place for
    // later tests.
    getUser.mockRestore();
    expect(screen.queryByLabelText(/My profile|Log out/)).not.toBeOnTheScreen();
  });

  test('logs a customer without a profile out, after a confirmation', async () => {
    await seed({ has_profile: false });
    launch();
    for (const answer of ['No', 'Yes']) {
      // In the second round this shows that "No" only closed the dialog and sent nothing to the
      // host.
      expect(host.received('onUserLogoutRequest')).toEqual([]);
      fireEvent.press(await screen.findByLabelText('Log out'));
      await pressText(answer);
      await expectTextGone(/Are you sure/);
    }
    await waitFor(() => expect(host.received('onUserLogoutRequest')).toHaveLength(1));
  });
});

describe('failed loads', () => {
  // The columns are the launch state, the request that fails, the way it fails, and a text that
  // appears after the retry.
  test.each([
    ['WAITLIST_INTRODUCTION', 'waitlist/intro', 'drop', INTRODUCTION],
    ['WAITLIST_INTRODUCTION', 'waitlist/waves', 'error', INTRODUCTION],
    ['WAITLIST_OVERVIEW', 'waitlist/waves', 'drop', CONSENT],
    ['WAITLIST_OVERVIEW', 'user', 'error', CONSENT],
    ['WAITLIST_OVERVIEW', 'consents', 'error', CONSENT],
  ] as const)('%s recovers by retry from %s: %s', async (state, path, outcome, text) => {
    service.misbehave({ method: 'GET', path, outcome });
    launch({ state });
    const retry = await screen.findByText('Try again');
    // Only a dropped connection may be blamed on the internet. With `error` the server did answer,
    // so the message must not mention it.
    expect(screen.queryAllByText(/internet|connection/i).length > 0).toBe(outcome === 'drop');
    fireEvent.press(retry);
    await screen.findByText(text);
  });

  test('a failed position only hides the bar, until the customer returns to the app', async () => {
    service.misbehave({ method: 'GET', path: 'waitlist/position', outcome: 'error' });
    launch();
    await findOverview();
    expect(screen.queryByTestId('Waitlist.PositionBar')).not.toBeOnTheScreen();

    leaveAndReopenApp();
    await screen.findByTestId('Waitlist.PositionBar');
    // The second return must not ask again: the launch failed and the first return succeeded,
    // which makes two requests in all. The waves are not reloaded on either return.
    leaveAndReopenApp();
    expect(sent('GET', 'waitlist/position')).toHaveLength(2);
    expect(sent('GET', 'waitlist/waves')).toHaveLength(1);
  });
});

describe('slow and silent responses', () => {
  test('the overview does not wait for the position', async () => {
    // Set up before the launch, so that the very first request is held.
    const position = holdResponse('get', 'waitlist/position');
    launch();
    await findOverview();
    expect(screen.queryByTestId('Waitlist.PositionBar')).not.toBeOnTheScreen();
    await position.release();
    await screen.findByTestId('Waitlist.PositionBar');
  });

  test('a pick that outlasts a reload is sent once, and ends on its gift', async () => {
    const stored = holdResponse('post', PICK);
    launch(secondWave);
    await findGifts();
    pick(0);
    // Makes sure that the pick is under way before the reload starts. Otherwise the reload could
    // come first and the test would prove nothing.
    await stored.waitUntilHeld();
    // The first pick is still open, so this one must be ignored.
    pick(1);
    // Reloads the overview in the middle of the pick. The answer released later must still end up
    // in the reloaded list.
    await profileHost.emit('onUserUpdateNative');
    await findOverview();
    await stored.release();

    await expectPickedGifts(['Potted basil', 'Mixed tulips']);
    expect(service.bodiesSentTo(PICK)).toEqual([{ article_id: 'gift-basil' }]);
  });

  test.each([
    ['GET', 'waitlist/waves', 'Try again'],
    ['PUT', 'consents', CONSENT],
  ] as const)('%s %s can be repeated after its timeout', async (method, path, button) => {
    // The callback returns its argument, which gives the test the client itself and not a
    // repository built on it.
    const client = RepositoryProviderImpl.getInstance().createRepository((api) => api);
    const name = method === 'GET' ? 'get' : 'put';
    // Kept and bound before the spy replaces the method. Calling `client[name]` inside the mock
    // would run the mock again without end.
    const send: typeof client.get = client[name].bind(client);
    // Passes a timeout of 1 for the tested path alone. Other requests get undefined, as if no
    // timeout had been given.
    const spy = jest
      .spyOn(client, name)
      .mockImplementation((...[to, data, headers]: Parameters<typeof send>) =>
        send(to, data, headers, to === path ? 1 : undefined),
      );
    service.misbehave({ method, path, outcome: 'silence', takesEffect: false });
    launch();
    // The waves are requested by the launch itself, but a consent is sent only after a press.
    if (method === 'PUT') {
      await pressText(CONSENT);
      await screen.findByText(LumtorError.generic.getMessage());
    }
    await screen.findByText(button);
    // The repeated request needs its usual timeout back, or it would run out as well.
    spy.mockRestore();
    // The timeout may have come before the request used up the fault.
    service.reset();
    // Signs the customer in again after the reset, so that the repeated request is made for the
    // same account.
    service.signInAs(email);

    await pressText(button);
    // Loaded waves bring up the overview with its consent card. A saved consent makes way for the
    // coming wave.
    await screen.findByText(method === 'GET' ? CONSENT : PENDING);
  });
});
