import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { holdResponse, pressId, pressText } from 'lumtor-store-testing';
import { Platform } from 'react-native';
import { initialWindowMetrics, type Metrics } from 'react-native-safe-area-context';
import { of } from 'rxjs';
import { DeliveryRepositoryProviderImpl } from './repositories';
import { genericError, launch, pressLabel, setUpDeliveryFlows, type } from './testing/flows';

const { expectDismissal, host, pressBack, sent, service } = setUpDeliveryFlows();

const runner = { runnerFirstName: 'Sami' };
const FEEDBACK = 'deliveries/yesterday/feedback';
const RATING = 'deliveries/yesterday/rating';
const feedbackField = "Anything you'd like to tell us about your order?";

describe('launching', () => {
  test.each([
    [{ rating: 10, issue: 'NOT_PRESENT' }, 'Good to hear!'],
    [{ rating: null }, 'Good to hear!'],
    [{ rating: 0, issue: 'not_present' }, "That's annoying"],
    [{ rating: 6, issue: 'LOW_QUALITY' }, 'Product is not OK'],
    [{ rating: 10, state: 'RUNNER_TIPPING' }, 'Satisfied with Sami?'],
    [{ state: 'TIP_CONFIRMATION', deliveryId: undefined, runner }, 'Thank you!'],
    [{ state: 'REMOVE_SELLING_UNIT_FROM_DELIVERY' }, 'Remove items'],
  ])('%j shows the heading %s', async (properties, name) => {
    launch(properties);
    expect(await screen.findByRole('header', { name })).toBeOnTheScreen();
  });

  test('the header starts below a camera cutout on Android', async () => {
    const platform = jest.replaceProperty(Platform, 'OS', 'android');
    const metrics = initialWindowMetrics as Metrics;
    const insets = jest.replaceProperty(metrics, 'insets', { ...metrics.insets, top: 52 });
    launch({ rating: 6, issue: 'LOW_QUALITY' });
    expect(
      await screen.findByTestId('Delivery.SmallHeader', { includeHiddenElements: true }),
    ).toHaveStyle({ height: 96, paddingTop: 52 });
    insets.restore();
    platform.restore();
  });

  test('an unknown state shows nothing', () => {
    expect(launch({ state: 'ISSUE_REPORTING' }).toJSON()).toBeNull();
  });

  test.each([
    [{ rating: 0 }, "That's annoying"],
    [{ state: 'TIP_CONFIRMATION', runner }, 'Thank you!'],
  ])('once %j is closing, a back press is for the root below', async (properties, name) => {
    launch(properties);
    await screen.findByRole('header', { name });
    expect(pressBack()).toBe(true);
    await expectDismissal();
    expect(pressBack()).toBe(false);
  });

  test('without a delivery id, nothing is requested', async () => {
    launch({ deliveryId: undefined });
    await screen.findByText("Something's going wrong...");
    await pressLabel('Close');
    await expectDismissal();
    expect(service.received().filter(({ path }) => /^(deliveries|tips)/.test(path))).toEqual([]);
  });
});

describe('the rating sheet', () => {
  test('posts the rating, and the feedback once despite a refusal and a double tap', async () => {
    service.misbehave({ method: 'GET', path: 'tips/*', outcome: 'error' });
    service.misbehave({ method: 'POST', path: FEEDBACK, outcome: 'error' });
    launch({});
    await type(feedbackField, 'Lovely');
    expect(screen.queryByTestId('PositiveFeedback.RunnerRow')).not.toBeOnTheScreen();
    await pressText('Send');
    await screen.findByText(genericError);

    fireEvent.press(screen.getByText('Send'));
    fireEvent.press(screen.getByText('Send'));
    // Neither the request nor a later one would contain it.
    fireEvent.changeText(screen.getByLabelText(feedbackField), 'Lovely, but late');
    expect(screen.getByDisplayValue('Lovely')).toBeOnTheScreen();
    await expectDismissal({ toastMessage: 'Thank you!' });
    const body = {
      articles: [],
      text: 'Lovely',
      desired_resolution: 'FORCED_REPORT',
      reason: 'UNKNOWN',
    };
    expect(sent(FEEDBACK)).toEqual([body, body]);
    expect(sent(RATING)).toEqual([{ rating: 10 }]);
  });

  test('ignores the second tap of a double tap on the top rating', async () => {
    const now = jest.spyOn(performance, 'now').mockReturnValue(0);
    launch({});
    await screen.findByText('Good to hear!');
    const tapBeside = () =>
      fireEvent.press(screen.getByTestId('BottomSheet.Backdrop', { includeHiddenElements: true }));
    tapBeside();
    expect(host.received('onDismiss')).toEqual([]);
    now.mockReturnValue(1000);
    tapBeside();
    expect(host.received('onDismiss')).toHaveLength(1);
    now.mockRestore();
  });

  test("keeps the comment when Android's back button closes the tipping screen", async () => {
    launch({ rating: 10 });
    await type(feedbackField, 'Lovely');
    await pressId('PositiveFeedback.RunnerRow');
    await screen.findByText('€1');
    pressBack();
    await screen.findByDisplayValue('Lovely');
    expect(host.received('onDismiss')).toEqual([]);

    await pressId('PositiveFeedback.RunnerRow');
    await pressLabel('Close');
    await expectDismissal();
  });

  test("closes with the tipping screen on Android's back button once a tip may be paid", async () => {
    launch({ rating: 10 });
    await pressId('PositiveFeedback.RunnerRow');
    await pressText('€1');
    await pressText('Send');
    await waitFor(() => expect(host.received('onOpenCheckout')).toHaveLength(1));
    pressBack();
    // The host then thanks for the tip. The rating sheet would offer another one.
    await expectDismissal({});
  });

  test('drops a comment that was sent while the tipping screen was open', async () => {
    launch({ rating: 10 });
    await type(feedbackField, 'Lovely');
    const response = holdResponse('post', FEEDBACK);
    await pressText('Send');
    await pressId('PositiveFeedback.RunnerRow');
    await response.waitUntilHeld();
    await response.release();
    pressBack();
    await screen.findByText('Good to hear!');
    expect(screen.queryByDisplayValue('Lovely')).not.toBeOnTheScreen();
    expect(host.received('onDismiss')).toEqual([]);
  });

  test('does not close the mini-app under the tipping screen', async () => {
    launch({ rating: 10 });
    await type(feedbackField, 'Lovely');
    fireEvent.press(screen.getByText('Send'));
    fireEvent.press(screen.getByTestId('PositiveFeedback.RunnerRow'));
    await waitFor(() => expect(sent(FEEDBACK)).toHaveLength(1));

    await pressText('Send');
    expect(await screen.findByTestId('TipConfirmation.Subtitle')).toHaveTextContent(/your message/);
    expect(sent('tips')).toEqual([{ delivery_id: 'yesterday', comment: 'Lovely' }]);
    expect(host.received('onDismiss')).toEqual([]);
  });
});

describe('tipping', () => {
  test('creates one tip, asks for its checkout, and cannot go back from the thanks', async () => {
    launch({ state: 'RUNNER_TIPPING' });
    await pressText('€3.50');
    const send = screen.getByText('Send');
    fireEvent.press(send);
    fireEvent.press(send);
    await waitFor(() =>
      expect(host.received('onOpenCheckout')).toMatchObject([
        {
          checkoutConfigUrl: 'tips/tip-1/payment/checkout',
          consumer: 'DELIVERY',
          consumerData: { runnerFirstName: 'Sami' },
        },
      ]),
    );
    // The host's checkout does not cover the form yet.
    await pressText('Send');

    await host.emit('onCheckoutSuccess', undefined);
    expect(await screen.findByTestId('TipConfirmation.Subtitle')).toHaveTextContent(/your tip/);
    pressBack();
    await expectDismissal();
    expect(sent('tips')).toEqual([{ delivery_id: 'yesterday', value: 350 }]);
  });

  test('can be sent again after an abandoned checkout', async () => {
    launch({ state: 'RUNNER_TIPPING' });
    await pressText('€1');
    await pressText('Send');
    await waitFor(() => expect(host.received('onOpenCheckout')).toHaveLength(1));
    const sendAgain = () => {
      fireEvent.press(screen.getByText('Send'));
      expect(host.received('onOpenCheckout')).toHaveLength(2);
    };
    await waitFor(sendAgain, { timeout: 5000 });
  });

  test('opens no checkout if the screen was closed before the response', async () => {
    launch({ state: 'RUNNER_TIPPING' });
    await pressText('€1');
    const tip = holdResponse('post', 'tips');
    await pressText('Send');
    await tip.waitUntilHeld();
    await pressLabel('Close');
    await expectDismissal();
    await tip.release();
    expect(host.received('onOpenCheckout')).toEqual([]);
  });

  test('an empty tip is sent once, although the host has not removed the screen yet', async () => {
    const { tipsRepository } = DeliveryRepositoryProviderImpl.getInstance();
    const submitTip = jest.spyOn(tipsRepository, 'submitTip').mockClear();
    launch({ state: 'RUNNER_TIPPING' });
    await pressText('Send');
    await expectDismissal({ toastMessage: 'Thank you!' });
    await pressText('Send');
    expect(submitTip).toHaveBeenCalledTimes(1);
    expect(sent('tips')).toEqual([{ delivery_id: 'yesterday' }]);
  });

  test('a tip that cannot be paid shows the generic error', async () => {
    const { tipsRepository } = DeliveryRepositoryProviderImpl.getInstance();
    jest.spyOn(tipsRepository, 'submitTip').mockReturnValueOnce(of({ tipId: undefined }));
    launch({ state: 'RUNNER_TIPPING' });
    await pressText('€1');
    await pressText('Send');
    await screen.findByText(genericError);
    expect(host.received('onOpenCheckout')).toEqual([]);
  });

  test('a failed configuration can be retried, and back closes the mini-app', async () => {
    service.misbehave({ method: 'GET', path: 'tips/*', outcome: 'error' });
    launch({ state: 'RUNNER_TIPPING' });
    await pressText('Try again');
    await screen.findByText('€1');
    pressBack();
    await expectDismissal({});
  });

  test("the driver's name is not markup", async () => {
    launch({ state: 'TIP_CONFIRMATION', runner: { runnerFirstName: '[a](b)*' } });
    expect(await screen.findByText('[a](b)*')).toBeOnTheScreen();
  });
});

test('a comment screen ignores the failure of an earlier visit, and a failed rating', async () => {
  service.misbehave({ method: 'POST', path: FEEDBACK, outcome: 'error' });
  service.misbehave({ method: 'POST', path: RATING, outcome: 'error', times: 'always' });
  launch({ rating: 4 });
  await pressText('Delivery was late');
  await type('Leave us a message', 'Late');
  await pressText('Send');
  await screen.findByText('Try again');
  await pressId('Generic.Action.CloseScreen');

  await pressText('Otherwise...');
  await pressText('Send');
  await expectDismissal({ toastMessage: expect.stringContaining('happy that you reached out') });
  expect(sent(FEEDBACK)).toEqual([
    { text: 'Late', reason: 'TOO_LATE', desired_resolution: 'FORCED_REPORT' },
    { reason: 'UNKNOWN', desired_resolution: 'FORCED_REPORT' },
  ]);
});

test('a comment screen stays until its comment has been sent', async () => {
  launch({ rating: 4 });
  await pressText('Delivery was late');
  const response = holdResponse('post', FEEDBACK);
  await pressText('Send');
  await response.waitUntilHeld();
  pressBack();
  await pressLabel('Close');
  await response.release();
  await expectDismissal({ toastMessage: expect.stringContaining('happy that you reached out') });
});

test('the removal screen counts every tap, before and after Next', async () => {
  launch({ state: 'REMOVE_SELLING_UNIT_FROM_DELIVERY' });
  const adjust = async (label: RegExp, ...actionNames: string[]) => {
    const row = await screen.findByLabelText(label);
    for (const actionName of actionNames) {
      fireEvent(row, 'accessibilityAction', { nativeEvent: { actionName } });
    }
  };
  await adjust(/^3 times Strawberries/, 'decrement', 'decrement');
  await adjust(/^1 times Strawberries.* 2 of 3 removed/, 'increment');
  await pressText('Next');
  await adjust(/^2 times Strawberries.* 1 of 3 removed/, 'decrement');
  expect(screen.getByLabelText(/^1 times Strawberries.* 2 of 3 removed/)).toBeOnTheScreen();
});
