/*
 * Tests issue reporting through whole flows: the tests start the mini-app, press through its
 * screens and check what appears, what was sent to the service and what the host received.
 * `setUpDeliveryFlows` supplies the service and the host, and `service.misbehave` makes a chosen
 * request fail. Helpers take a flow to a common starting point, such as the overview with the
 * bananas reported missing. Image resizing is mocked, so a test queues a result with `resizeOnce`
 * before it takes a photo.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { ImageManipulator } from 'expo-image-manipulator';
import { requestMediaLibraryPermissionsAsync } from 'expo-image-picker';
import { RepositoryProviderImpl } from 'lumtor-store-core';
import { ToastProvider } from 'lumtor-store-design-system';
import { pressId, pressText } from 'lumtor-store-testing';
import { lastValueFrom, Subject, throwError } from 'rxjs';
import { DeliveryRepositoryProviderImpl } from '../repositories';
import { genericError, launch, pressLabel, setUpDeliveryFlows, type } from '../testing/flows';
import { FeedbackResolutionScreen } from './resolution/FeedbackResolutionScreen';

// `manipulate` returns `undefined` unless a result was queued for it.
jest.mock('expo-image-manipulator', () => ({
  ImageManipulator: { manipulate: jest.fn() },
  SaveFormat: { JPEG: 'jpeg' },
}));

const { expectDismissal, host, pressBack, sent, service } = setUpDeliveryFlows();

const FEEDBACK = 'deliveries/yesterday/feedback';
const OPTIONS = 'deliveries/yesterday/issue-resolution-options';

/**
 * Queues the outcome of one resize. `save` stands for the final write, so a promise that rejects
 * or stays pending simulates a resize that fails or is slow.
 */
const resizeOnce = (save: () => Promise<{ uri: string }>) =>
  jest.mocked(ImageManipulator.manipulate).mockReturnValueOnce({
    renderAsync: async () => ({ height: 10, saveAsync: save, width: 10 }),
  } as never);

/**
 * Returns the camera's Next button unpressed, so that a test can choose when to press it, or press
 * it twice.
 */
const takePhoto = async () => {
  await screen.findByTestId('CustomCamera.Camera');
  await pressId('CustomCamera.TakePictureButton');
  return screen.findByTestId('CustomCamera.NextButton');
};

/**
 * The bananas have a single unit, so the press marks it without the quantity sheet. Ends on the
 * overview, with nothing filed yet.
 */
const reportMissingBananas = async () => {
  launch({ issue: 'NOT_PRESENT', rating: 6 });
  await pressText('Bananas');
  await pressText('Next');
  await screen.findByText('Overview');
};

/** The one unit of bananas leaves this list while a report holds it. */
const classifyBananas = async () => {
  // The press on the row already stores the report, before any classification is chosen.
  launch({ issue: 'LOW_QUALITY', rating: 6 });
  await pressText('Bananas');
};
/**
 * Finding the row proves that the report is gone, since a bad-quality row needs a remaining
 * quantity above 0.
 */
const findBananasRow = () => screen.findByTestId('ArticleSelection.Row.bananas');

test('a missing article can be taken back beside its row', async () => {
  launch({ issue: 'NOT_PRESENT', rating: 6 });
  await pressText('Bananas');
  // The draft has not become a report yet, so undoing it is a matter of this screen's state.
  await pressId('ArticleSelection.UndoButton');
  expect(screen.queryByTestId('ArticleSelection.UndoButton')).not.toBeOnTheScreen();
});

// The first visit reports 2 of the 3 strawberries. On the second visit 1 unit is left, so the
// press takes it without the quantity sheet, and the overview shows both reports as one of 3.
test('missing units of two visits are merged, and only local reports are filed', async () => {
  launch({ issue: 'NOT_PRESENT', rating: 6 });
  await pressText('Strawberries');
  await pressId('QuantitySelection.Button.2');
  await screen.findByText('2 out of 3 missing');
  await pressText('Next');
  await pressText('Add another issue');
  await pressText('Product is not delivered');
  await pressText('Strawberries');
  await pressText('Next');
  await screen.findByLabelText('3 times Strawberries, Missing');

  await pressText('Send');
  await pressLabel('Refund');
  await pressText('Confirm');
  await screen.findByText("We're on it!");
  // The back button on the confirmation acts like its footer button and dismisses the mini-app
  // with the result.
  pressBack();
  await expectDismissal({ feedbackResolution: 'REFUND', reportId: 'report-1' });

  const articles = [
    {
      article_id: 'strawberries',
      quantity: 3,
      issue_type: 'NOT_PRESENT',
      article_feedback_classification_ids: [],
      reason: 'NOT_PRESENT',
      feedback_comment: null,
    },
  ];
  // The options request and the filing carry the same articles. `toEqual` also fails if either was
  // sent twice or contains a further article.
  expect(sent(OPTIONS)).toEqual([{ articles }]);
  expect(sent(FEEDBACK)).toEqual([{ articles, desired_resolution: 'REFUND', reason: null }]);
  expect(sent('deliveries/yesterday/rating')).toEqual([{ rating: 6 }]);
});

test('without options the report is filed at once, with an emptied comment as ""', async () => {
  // No resolution options are offered for this delivery, so Send leads straight to the
  // confirmation.
  launch({ deliveryId: 'last-week', issue: 'NOT_PRESENT', rating: 6 });
  // The missing screen shows Next even when no article is marked.
  await pressText('Next');
  await pressText('Add a comment');
  // Saving the untouched field hands over `""`, which has to reach the service as an empty text
  // instead of being left out.
  await pressText('Save');
  await pressText('Send');
  await pressText('Back to store');
  await expectDismissal({ feedbackResolution: 'FORCED_REPORT', reportId: 'report-1' });
  expect(sent('deliveries/last-week/feedback')).toMatchObject([{ text: '' }]);
});

test('a bad article is filed with its text and photos, and a lost upload is mentioned', async () => {
  const upload = jest
    .spyOn(RepositoryProviderImpl.getInstance().fileUploadClient, 'put')
    .mockReturnValueOnce(throwError(() => 'Request timeout'));
  await classifyBananas();
  // Mouldy is pressed before Bruised, yet the texts and ids are expected with Bruised first, so
  // the order of pressing does not matter.
  await pressLabel('Mouldy');
  await pressLabel('Bruised');
  await pressText('Otherwise...');
  // Markdown characters have to come through literally, on the overview as well as in
  // `feedback_comment`.
  await type("What's wrong?", '**[a](b)**');
  await pressText('Save');
  await pressText('Next');
  resizeOnce(async () => ({ uri: 'file:///cache/small.JPG' }));
  fireEvent.press(await takePhoto());

  await screen.findByText('**[a](b)**, Bruised, Mouldy');
  await screen.findByLabelText('1 times Bananas, **[a](b)**, Bruised, Mouldy');
  await pressLabel('Add a photo');
  resizeOnce(() => Promise.reject(new Error('Out of memory')));
  const next = await takePhoto();
  // Two presses on Next may add one photo only: 1 from the first visit and 1 from here make the 2
  // delete buttons expected below.
  fireEvent.press(next);
  fireEvent.press(next);
  await waitFor(() => expect(screen.getAllByLabelText('Delete the photo')).toHaveLength(2));

  await pressText('Send');
  await pressLabel('Feedback only');
  await pressText('Confirm');
  await screen.findByText('Back to store');
  // The failed upload is mentioned on top of the confirmation and does not keep it from appearing.
  await screen.findByText(genericError);
  expect(sent(FEEDBACK)).toMatchObject([
    {
      articles: [
        {
          article_feedback_classification_ids: ['bruised', 'mouldy'],
          feedback_comment: '**[a](b)**',
        },
      ],
    },
  ]);
  // The file name is the last part of the uri with its case kept, so `small.JPG` stays as it is
  // while the type is `image/jpeg` for both.
  expect(upload).toHaveBeenCalledWith(`${FEEDBACK}/report-1/article/bananas/images`, [
    { uri: 'file:///cache/small.JPG', filename: 'small.JPG', name: 'images', type: 'image/jpeg' },
    { uri: 'file:///camera/photo.jpg', filename: 'photo.jpg', name: 'images', type: 'image/jpeg' },
  ]);
});

test('a silent upload goes on behind the confirmation, and after the mini-app has closed', async () => {
  // A subject that neither emits nor completes keeps the upload pending until the test ends it
  // with an error.
  const upload = new Subject<never>();
  jest
    .spyOn(RepositoryProviderImpl.getInstance().fileUploadClient, 'put')
    .mockReturnValueOnce(upload);
  await classifyBananas();
  await pressText('Next');
  resizeOnce(async () => ({ uri: 'file:///small.jpg' }));
  fireEvent.press(await takePhoto());
  await pressText('Send');
  await pressLabel('Refund');

  // RxJS timers use `setInterval`.
  const startInterval = jest.spyOn(globalThis, 'setInterval');
  await pressText('Confirm');
  // `observed` turns true once the app has subscribed, which shows that the upload has begun. The
  // confirmation has to wait for it at first.
  await waitFor(() => expect(upload.observed).toBe(true));
  expect(screen.queryByText("We're on it!")).not.toBeOnTheScreen();
  // Calls the callback of the 20 second timer directly, which spares the test the wait. If no such
  // timer was started, nothing is called and the next line fails.
  act(() => startInterval.mock.calls.find(([, delay]) => delay === 20_000)?.[0]());
  await screen.findByText("We're on it!");

  // Both spies have to be in place before `unmount`, because the 65 second timer is looked up
  // among the calls made from here on.
  const startTimer = jest.spyOn(globalThis, 'setTimeout');
  const showToast = jest.spyOn(ToastProvider.getInstance(), 'show');
  screen.unmount();
  // The store's epics stop.
  startTimer.mock.calls.find(([, delay]) => delay === 65_000)?.[0]();
  startTimer.mockRestore();
  // The upload fails after the screen is gone and the epics have stopped, and the customer still
  // has to be told by a toast.
  upload.error('Request timeout');
  expect(showToast).toHaveBeenCalledWith(genericError);
});

describe('a retry after a lost response', () => {
  // Files the report and gets an error back. `takesEffect` decides whether the service has stored
  // it all the same; the app sees the same failure either way.
  const loseResponse = async (takesEffect: boolean) => {
    service.misbehave({ method: 'POST', path: FEEDBACK, outcome: 'gateway', takesEffect });
    await reportMissingBananas();
    await pressText('Send');
    await pressLabel('Refund');
    await pressText('Confirm');
    await screen.findByText(genericError);
  };

  // `attempts` counts the failed request too. A report that was filed needs no second request, so
  // 1 in all; one that was not filed is sent again, which makes 2.
  test.each([
    ['was filed', true, 1],
    ['was not filed', false, 2],
  ])('files the report once if it %s', async (_, takesEffect, attempts) => {
    await loseResponse(takesEffect);
    await pressText('Confirm');
    await screen.findByText("We're on it!");
    expect(sent(FEEDBACK)).toHaveLength(attempts);
  });

  test('also sends a comment that was added meanwhile', async () => {
    await loseResponse(true);
    pressBack();
    await pressText('Add a comment');
    await type("What's wrong?", 'Too ripe');
    await pressText('Save');
    await pressText('Send');
    await screen.findByText("We're on it!");
    // `{}` matches the first request whatever it holds. The second carries the comment alone, with
    // `articles` empty because the bananas are already filed.
    expect(sent(FEEDBACK)).toMatchObject([{}, { articles: [], text: 'Too ripe' }]);
  });

  test('sends nothing while the outcome is unknown, and also settles it from the overview', async () => {
    await loseResponse(true);
    // The retry reads the delivery to find out whether the report has arrived. While that read
    // fails, sending again could file the report twice.
    service.misbehave({ method: 'GET', path: 'deliveries/yesterday', outcome: 'error' });
    await pressText('Confirm');
    await screen.findByText('Confirm');
    pressBack();
    await pressText('Send');
    await screen.findByText("We're on it!");
    // The one request is that of the first attempt; neither the failed retry nor the later Send
    // from the overview adds another.
    expect(sent(FEEDBACK)).toHaveLength(1);
  });
});

// Three sources meet here: the bananas from the first attempt, 3 strawberries added afterwards,
// and 1 strawberry unit filed by someone else in between.
test('a retry sends only what was not filed by the first attempt or on another device', async () => {
  service.misbehave({ method: 'POST', path: FEEDBACK, outcome: 'gateway' });
  await reportMissingBananas();
  await pressText('Send');
  await pressLabel('Refund');
  await pressText('Confirm');
  await screen.findByText(genericError);
  pressBack();
  await pressText('Add another issue');
  await pressText('Product is not delivered');
  await pressText('Strawberries');
  await pressId('QuantitySelection.Button.3');
  await pressText('Next');

  // Calling the repository directly plays the part of the other device, since the app's own
  // reports know nothing of this filing.
  const { deliveryRepository } = DeliveryRepositoryProviderImpl.getInstance();
  const [first] = sent(FEEDBACK) as { articles: object[] }[];
  // Copies the bananas' entry from the first request, including its quantity of 1, and changes the
  // article.
  const strawberries = { ...first?.articles[0], article_id: 'strawberries' };
  await lastValueFrom(
    deliveryRepository.addDeliveryFeedback({
      deliveryId: 'yesterday',
      articles: [strawberries as never],
      desiredResolution: 'REFUND',
      reason: null,
    }),
  );
  await pressText('Send');
  await pressLabel('Refund');
  await pressText('Confirm');
  await screen.findByText("We're on it!");
  // Of the 3 strawberries reported here, 1 was filed elsewhere, which leaves 2. `toMatchObject`
  // compares the length of arrays, so the bananas must not appear again.
  expect(sent(FEEDBACK).at(-1)).toMatchObject({
    articles: [{ article_id: 'strawberries', quantity: 2 }],
  });
});

describe('an abandoned report is withdrawn', () => {
  test('by going back when its classifications cannot load', async () => {
    service.misbehave({ method: 'GET', path: 'article-feedback-*', outcome: 'error' });
    await classifyBananas();
    await screen.findByText('Try again');
    // The report has existed since the row was pressed. If going back did not remove it, it would
    // go on holding the only unit.
    pressBack();
    expect(await findBananasRow()).toBeOnTheScreen();
  });

  test('by going back from the camera, also while the photo is being resized', async () => {
    // Replaced once the resize has begun; calling it then completes the resize at a moment the
    // test chooses.
    let finishResize = () => {};
    await classifyBananas();
    await pressText('Next');
    resizeOnce(
      () =>
        new Promise((resolve) => {
          finishResize = () => resolve({ uri: 'file:///late.jpg' });
        }),
    );
    fireEvent.press(await takePhoto());
    // Lets pending promise callbacks run, so that the resize is under way before the camera is
    // left.
    await act(async () => {});
    pressBack();
    // The result arrives after the report was withdrawn and must not bring it back.
    await act(async () => finishResize());
    expect(await findBananasRow()).toBeOnTheScreen();
  });
});

test('after going back from the overview, a bad article can still be sent', async () => {
  await classifyBananas();
  await pressText('Next');
  resizeOnce(async () => ({ uri: 'file:///small.jpg' }));
  fireEvent.press(await takePhoto());
  await screen.findByText('Overview');
  // Unlike going back from the camera, leaving the overview keeps the report.
  await pressLabel('Back');
  await screen.findByText('Product is not OK');
  // The bananas have no unit left to press, so Next is the way on. It shows because the screen is
  // focused, no sheet is open and the items contain a local report.
  await pressText('Next');
  expect(await screen.findByLabelText('1 times Bananas, Bad quality')).toBeOnTheScreen();
});

test('a comment on the delivery does not close the mini-app with unsent reports', async () => {
  // Without an `issue` the flow starts at the choice of the issue, to which the test returns later
  // for the comment on the delivery.
  launch({ rating: 4 });
  await pressText('Product is not delivered');
  await pressText('Bananas');
  await pressText('Next');
  await screen.findByText('Overview');
  await pressLabel('Back');
  await screen.findByText('Product is not delivered');
  await pressLabel('Back');
  await pressText('Delivery was late');
  await pressText('Send');
  // Once the comment is sent, the app has to lead to the report that is still unsent instead of
  // closing.
  await screen.findByLabelText('1 times Bananas, Missing');
  // The comment is filed by itself with its reason; the missing bananas do not trigger a second
  // request.
  expect(sent(FEEDBACK)).toMatchObject([{ reason: 'TOO_LATE' }]);
  expect(host.received('onDismiss')).toEqual([]);
});

test('a refused photo library leaves the camera on', async () => {
  // With `canAskAgain` false the app cannot ask for the permission again, so it points to the
  // settings.
  jest
    .mocked(requestMediaLibraryPermissionsAsync)
    .mockResolvedValueOnce({ canAskAgain: false, granted: false } as never);
  await classifyBananas();
  await pressText('Next');
  await screen.findByTestId('CustomCamera.Camera');
  await pressId('CustomCamera.GalleryButton');
  await screen.findByText('Go to settings');
  // The prompt may hide the camera from ordinary queries, so hidden elements are included. What
  // matters is that the camera is still mounted.
  expect(
    screen.getByTestId('CustomCamera.Camera', { includeHiddenElements: true }),
  ).toBeOnTheScreen();
});

test('a later bad-quality screen neither deletes missing reports nor closes the mini-app', async () => {
  launch({ issue: 'NOT_PRESENT', rating: 6 });
  await pressText('Strawberries');
  // Reporting 1 of the 3 units leaves 2, so the strawberries still have a row on the bad-quality
  // screen.
  await pressId('QuantitySelection.Button.1');
  await pressText('Next');
  await pressText('Add another issue');
  await pressText('Product is not OK');
  // The "decrement" action is what screen readers use to undo. The rows of this screen offer it
  // too, where it must leave the missing report alone.
  fireEvent(await screen.findByLabelText(/Strawberries, 400 g/), 'accessibilityAction', {
    nativeEvent: { actionName: 'decrement' },
  });
  await pressLabel('Back');
  // Back leads to the overview, where the report has survived the action.
  expect(await screen.findByLabelText('1 times Strawberries, Missing')).toBeOnTheScreen();
  expect(host.received('onDismiss')).toEqual([]);
});

test('a press on Confirm under the confirmation does not file the report again', async () => {
  const { deliveryRepository } = DeliveryRepositoryProviderImpl.getInstance();
  // The spy passes calls through, so the first filing works as usual and is counted.
  const addFeedback = jest.spyOn(deliveryRepository, 'addDeliveryFeedback');
  await reportMissingBananas();
  await pressText('Send');
  await pressLabel('Refund');
  await pressText('Confirm');
  await screen.findByText("We're on it!");
  // `fireEvent` would skip the covered screen, which on a phone takes presses during the transition.
  act(() => screen.UNSAFE_getByType(FeedbackResolutionScreen).props.onSelect('REFUND'));
  // The one call comes from the regular press on Confirm; the late `onSelect` must not add
  // another.
  expect(addFeedback).toHaveBeenCalledTimes(1);
});

test('leaving the overview drops the options that it asked for', async () => {
  // A subject lets the options arrive as late as the test wants, here after the overview was left
  // and opened again.
  const options = new Subject<string[]>();
  const { deliveryRepository } = DeliveryRepositoryProviderImpl.getInstance();
  jest.spyOn(deliveryRepository, 'issueResolutionOptions').mockReturnValueOnce(options);
  await reportMissingBananas();
  await pressText('Send');
  // Makes sure that the request is pending before the overview is left.
  await screen.findByTestId('IssuesOverview.Sending');
  await pressLabel('Back');
  await pressText('Next');
  await screen.findByText('Overview');
  // Had it been awaited, this response would file the reports at once.
  act(() => options.next([]));
  // If the late response were still handled, the new overview would start filing and show its
  // sending indicator.
  expect(screen.queryByTestId('IssuesOverview.Sending')).not.toBeOnTheScreen();
});
