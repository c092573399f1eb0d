/*
 * Runs the whole campaign mini app against a test service and a scripted host. The tests act
 * through the screen and then look at three results: the choices sent to the service, the close
 * event received by the host and the analytics reported. The helpers wait for the screen or the
 * events to settle, so a test can go straight on to its next step. The last group delays or
 * repeats actions to check that one campaign yields one choice and one close.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { SchemaUrl } from 'lumtor-store-app-kit';
import { LumtorError } from 'lumtor-store-core';
import {
  holdResponse,
  mountRoot,
  reportedEvents,
  scriptHost,
  setUpTestService,
} from 'lumtor-store-testing';
import '.';

const service = setUpTestService({ signedInAs: 'noor@example.com' });
const host = scriptHost('campaignapi');

const SELECTION = 'user-gift-campaigns/selection';

const launch = (userCampaignId?: string) =>
  mountRoot('VezoveZezudCampaignMiniApp', { userCampaignId });

/**
 * Resolves once the title is shown, so the gifts can be pressed straight away.
 */
const open = async (userCampaignId: string) => {
  const root = launch(userCampaignId);
  await screen.findByTestId('GiftCampaign.Title');
  return root;
};

/**
 * Counts from 0 in the order of display. If there are buttons but none at this index, the press
 * lands on the root of the screen.
 */
const pick = (index = 0) =>
  fireEvent.press(screen.getAllByTestId('GiftArticleCard.SelectButton')[index] ?? screen.root);

/**
 * Waits until the dialog has gone, so that a second call opens a new one and does not find the old
 * one.
 */
const reject = async (button = 'Yes') => {
  fireEvent.press(screen.getByTestId('Campaign.RejectGiftButton'));
  fireEvent.press(await screen.findByText(button));
  await waitFor(() => expect(screen.queryByText('Are you sure?')).not.toBeOnTheScreen());
};

const sentChoices = () => service.bodiesSentTo(SELECTION);

/**
 * Compares the full list of close events, so a second close fails as well as a wrong one. A
 * missing errorMessage matches undefined.
 */
const expectClose = (status: string, errorMessage?: string) =>
  waitFor(() => expect(host.received('onCampaignClose')).toEqual([{ status, errorMessage }]));

const findTrackedPick = () =>
  waitFor(() => {
    // Finds the event by its first context, so the selection context has to stay in front.
    // Throwing makes waitFor try again.
    const event = reportedEvents(service).find(
      ({ contexts }) => contexts[0]?.schema === SchemaUrl.GiftSelection,
    );
    if (!event) throw new Error('No pick was tracked');
    return event;
  });

test('picking a gift stores it, tracks it and closes the campaign', async () => {
  await open('welcome');
  expect(screen.getByTestId('GiftCampaign.Title')).toHaveTextContent('Glad to have you!');
  expect(screen.getByTestId('GiftCampaign.Subtitle')).toHaveTextContent(/next delivery/);
  // The fourth gift, the mug. It differs from the default, the tulips, so the two ids in the
  // tracked data cannot be confused.
  pick(3);

  await expectClose('GIFT_SELECTED');
  expect(sentChoices()).toEqual([
    { user_campaign_id: 'welcome', selected_article_id: 'gift-mug', status: 'ACCEPTED' },
  ]);

  const campaignContext = { schema: SchemaUrl.GiftCampaign, data: { campaign_id: 'welcome' } };
  const { contexts, event } = await findTrackedPick();
  expect(event).toMatchObject({ data: { action: 'tap', target: 'button' } });
  // Only the first two contexts and their order are fixed here; others may follow.
  expect(contexts.slice(0, 2)).toEqual([
    {
      schema: SchemaUrl.GiftSelection,
      data: {
        article_id: 'gift-mug',
        article_list: ['gift-tote-bag', 'gift-pralines', 'gift-tulips', 'gift-mug', 'gift-basil'],
        default_article_id: 'gift-tulips',
        has_viewed_gifts: false,
      },
    },
    campaignContext,
  ]);
  const screenViews = reportedEvents(service).filter(
    (reported) => reported.event === 'gifting_game',
  );
  expect(screenViews).toHaveLength(1);
  expect(screenViews[0]?.contexts).toContainEqual(campaignContext);
});

test.each([
  ['single-gift', 'A present for you'],
  ['inactive', 'Pick a present'],
])('the campaign %s, which has no title of its own, is headed "%s"', async (id, title) => {
  await open(id);
  expect(screen.getByTestId('GiftCampaign.Title')).toHaveTextContent(title);
  expect(screen.queryByTestId('GiftCampaign.Subtitle')).not.toBeOnTheScreen();
});

// "No" must send nothing and leave the campaign open: after both rounds there is a single choice,
// the rejection.
test('the gifts are rejected only after a confirmation', async () => {
  await open('welcome');
  await reject('No');
  await reject('Yes');

  await expectClose('GIFT_REJECTED');
  expect(sentChoices()).toEqual([{ user_campaign_id: 'welcome', status: 'REJECTED' }]);
});

test('the close button works while the campaign is loading', async () => {
  // The request gets no answer, which keeps the screen in its loading state.
  service.misbehave({ method: 'GET', path: 'user-gift-campaigns/*', outcome: 'silence' });
  launch('welcome');
  fireEvent.press(await screen.findByTestId('Generic.Action.CloseScreen'));
  await expectClose('CAMPAIGN_DISMISSED');
});

describe('failures', () => {
  // The id "../user" would lead to the path "user" if it were put into the URL as it stands, so
  // the requested paths are checked too. The undefined id stands for a launch without one.
  test.each([['unknown'], ['../user'], [undefined]])(
    'a failed load of %s dismisses the campaign',
    async (id) => {
      launch(id);
      await expectClose('CAMPAIGN_DISMISSED', LumtorError.generic.getMessage());
      expect(service.received().map(({ path }) => path)).not.toContain('user');
    },
  );

  // The table holds the helpers themselves. Awaiting the call works for both, although pick
  // returns no promise and reject does.
  test.each([
    ['inactive', 'pick', pick, 'Sorry, this offer has ended.'],
    ['inactive', 'rejection', reject, 'Sorry, this offer has ended.'],
    ['already-chosen', 'pick', pick, 'You have already made your choice.'],
  ])(
    "%s: a refused %s hands the server's message to the host, without a toast",
    async (id, _, choose, message) => {
      await open(id);
      await choose();
      await expectClose('CAMPAIGN_DISMISSED', message);
      expect(screen.queryByText(message)).not.toBeOnTheScreen();
    },
  );

  test('any other failure shows a toast, and the customer can pick again', async () => {
    // The first request fails without being stored, so the second pick is not refused as a
    // repeated choice.
    service.misbehave({ method: 'POST', path: SELECTION, outcome: 'drop', takesEffect: false });
    await open('welcome');
    pick();
    await screen.findByText(LumtorError.generic.getMessage());
    pick();
    await expectClose('GIFT_SELECTED');
  });
});

describe('races', () => {
  test('only the first choice is sent, whether the next comes in the same frame, while loading or after it', async () => {
    await open('welcome');
    // Inside one act, both presses come before React renders again. A button disabled by the next
    // render would be too late to stop the second one.
    act(() => {
      pick(0);
      pick(1);
    });
    // These presses come after a render, while the first choice may still be on its way. The pick
    // after the close covers the last case.
    pick(2);
    fireEvent.press(screen.getByTestId('Campaign.RejectGiftButton'));
    expect(screen.queryByText('Are you sure?')).not.toBeOnTheScreen();
    await expectClose('GIFT_SELECTED');
    pick(3);

    await findTrackedPick();
    expect(sentChoices()).toEqual([
      expect.objectContaining({ selected_article_id: 'gift-tote-bag' }),
    ]);
  });

  test('a double tap on the reject link opens one dialog', async () => {
    await open('welcome');
    fireEvent.press(screen.getByTestId('Campaign.RejectGiftButton'));
    // Presses the link a second time. The search for the dialog's button fails on more than one
    // match, so two dialogs would be noticed here.
    await reject();
    await expectClose('GIFT_REJECTED');
  });

  type Root = Awaited<ReturnType<typeof open>>;
  // The first case unmounts the root and mounts a new one. The second keeps the root and only
  // changes its launch properties.
  test.each([
    [
      'opens after closing it',
      async (first: Root) => {
        first.unmount();
        await open('single-gift');
      },
    ],
    [
      'is handed to the open root',
      async (root: Root) => {
        root.setLaunchProperties({ userCampaignId: 'single-gift' });
        await screen.findByText('A present for you');
      },
    ],
  ])(
    'a late pick is still tracked, and does not affect a campaign that %s',
    async (_, openNext) => {
      // Holds back the answer to the pick until release is called, so the next campaign is open
      // before the first one's choice completes.
      const selection = holdResponse('post', SELECTION);
      const first = await open('welcome');
      pick();
      await openNext(first);
      await selection.release();
      await findTrackedPick();
      // Checked after the pick was tracked, when the late answer has already been handled. An
      // earlier check could pass too soon.
      expect(host.received('onCampaignClose')).toEqual([]);

      // The new campaign must still be able to close through its own choice.
      await reject();
      await expectClose('GIFT_REJECTED');
    },
  );
});
