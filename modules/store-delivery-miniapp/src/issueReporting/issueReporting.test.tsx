import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { ImageManipulator } from 'expo-image-manipulator';
import { requestMediaLibraryPermissionsAsync } from 'expo-image-picker';
import { RepositoryProviderImpl } from 'lumtor-store-core';
import { Subject, throwError } from 'rxjs';
import { DeliveryRepositoryProviderImpl } from '../repositories';
import {
  genericError,
  launch,
  press,
  pressId,
  pressLabel,
  setUpDeliveryFlows,
  type,
} from '../testing/flows';
import { FeedbackResolutionScreen } from './resolution/FeedbackResolutionScreen';

jest.mock('expo-image-manipulator', () => ({
  ImageManipulator: { manipulate: jest.fn() },
  SaveFormat: { JPEG: 'jpeg' },
}));

const { expectDismissal, host, pressBack, sent, service } = setUpDeliveryFlows();

const FEEDBACK = 'deliveries/yesterday/feedback';
const OPTIONS = 'deliveries/yesterday/issue-resolution-options';

const resizeOnce = (save: () => Promise<{ uri: string }>) =>
  jest.mocked(ImageManipulator.manipulate).mockReturnValueOnce({
    renderAsync: async () => ({ height: 10, saveAsync: save, width: 10 }),
  } as never);

const takePhoto = async () => {
  await screen.findByTestId('CustomCamera.Camera');
  await pressId('CustomCamera.TakePictureButton');
  return screen.findByTestId('CustomCamera.NextButton');
};

const reportMissingBananas = async () => {
  launch({ issue: 'NOT_PRESENT', rating: 6 });
  await press('Bananas');
  await press('Next');
  await screen.findByText('Overview');
};

/** The one unit of bananas leaves this list while a report holds it. */
const classifyBananas = async () => {
  launch({ issue: 'LOW_QUALITY', rating: 6 });
  await press('Bananas');
};
const findBananasRow = () => screen.findByTestId('ArticleSelection.Row.bananas');

test('missing units of two visits are merged, and only local reports are filed', async () => {
  launch({ issue: 'NOT_PRESENT', rating: 6 });
  await press('Strawberries');
  await pressId('QuantitySelection.Button.2');
  await screen.findByText('2 out of 3 missing');
  await press('Next');
  await press('Add another issue');
  await press('Product is not delivered');
  await press('Strawberries');
  await press('Next');
  await screen.findByLabelText('3 times Strawberries, Missing');

  await press('Send');
  await pressLabel('Refund');
  await press('Confirm');
  await screen.findByText("We're on it!");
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
  expect(sent(OPTIONS)).toEqual([{ articles }]);
  expect(sent(FEEDBACK)).toEqual([{ articles, desired_resolution: 'REFUND', reason: null }]);
  expect(sent('deliveries/yesterday/rating')).toEqual([{ rating: 6 }]);
});

test('without options the report is filed at once, with an emptied comment as ""', async () => {
  launch({ deliveryId: 'last-week', issue: 'NOT_PRESENT', rating: 6 });
  await press('Next');
  await press('Add a comment');
  await press('Save');
  await press('Send');
  await press('Back to store');
  await expectDismissal({ feedbackResolution: 'FORCED_REPORT', reportId: 'report-1' });
  expect(sent('deliveries/last-week/feedback')).toMatchObject([{ text: '' }]);
});

test('a bad article is filed with its text and photos, and a lost upload is mentioned', async () => {
  const upload = jest
    .spyOn(RepositoryProviderImpl.getInstance().fileUploadClient, 'put')
    .mockReturnValueOnce(throwError(() => 'Request timeout'));
  await classifyBananas();
  await pressLabel('Mouldy');
  await pressLabel('Bruised');
  await press('Otherwise...');
  await type("What's wrong?", '**[a](b)**');
  await press('Save');
  await press('Next');
  resizeOnce(async () => ({ uri: 'file:///cache/small.JPG' }));
  fireEvent.press(await takePhoto());

  await screen.findByText('**[a](b)**, Bruised, Mouldy');
  await screen.findByLabelText('1 times Bananas, **[a](b)**, Bruised, Mouldy');
  await pressLabel('Add a photo');
  resizeOnce(() => Promise.reject(new Error('Out of memory')));
  const next = await takePhoto();
  fireEvent.press(next);
  fireEvent.press(next);
  await waitFor(() => expect(screen.getAllByLabelText('Delete the photo')).toHaveLength(2));

  await press('Send');
  await pressLabel('Feedback only');
  await press('Confirm');
  await screen.findByText('Back to store');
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
  expect(upload).toHaveBeenCalledWith(`${FEEDBACK}/report-1/article/bananas/images`, [
    { uri: 'file:///cache/small.JPG', filename: 'small.JPG', name: 'images', type: 'image/jpeg' },
    { uri: 'file:///camera/photo.jpg', filename: 'photo.jpg', name: 'images', type: 'image/jpeg' },
  ]);
});

describe('an abandoned report is withdrawn', () => {
  test('by going back when its classifications cannot load', async () => {
    service.misbehave({ method: 'GET', path: 'article-feedback-*', outcome: 'error' });
    await classifyBananas();
    await screen.findByText('Try again');
    pressBack();
    expect(await findBananasRow()).toBeOnTheScreen();
  });

  test('by going back from the camera, also while the photo is being resized', async () => {
    let finishResize = () => {};
    await classifyBananas();
    await press('Next');
    resizeOnce(
      () =>
        new Promise((resolve) => {
          finishResize = () => resolve({ uri: 'file:///late.jpg' });
        }),
    );
    fireEvent.press(await takePhoto());
    await act(async () => {});
    pressBack();
    await act(async () => finishResize());
    expect(await findBananasRow()).toBeOnTheScreen();
  });
});

test('a refused photo library leaves the camera on', async () => {
  jest
    .mocked(requestMediaLibraryPermissionsAsync)
    .mockResolvedValueOnce({ canAskAgain: false, granted: false } as never);
  await classifyBananas();
  await press('Next');
  await screen.findByTestId('CustomCamera.Camera');
  await pressId('CustomCamera.GalleryButton');
  await screen.findByText('Go to settings');
  expect(
    screen.getByTestId('CustomCamera.Camera', { includeHiddenElements: true }),
  ).toBeOnTheScreen();
});

test('a later bad-quality screen neither deletes missing reports nor closes the mini-app', async () => {
  launch({ issue: 'NOT_PRESENT', rating: 6 });
  await press('Strawberries');
  await pressId('QuantitySelection.Button.1');
  await press('Next');
  await press('Add another issue');
  await press('Product is not OK');
  fireEvent(await screen.findByLabelText(/Strawberries, 400 g/), 'accessibilityAction', {
    nativeEvent: { actionName: 'decrement' },
  });
  await pressLabel('Back');
  expect(await screen.findByLabelText('1 times Strawberries, Missing')).toBeOnTheScreen();
  expect(host.received('onDismiss')).toEqual([]);
});

test('a press on Confirm under the confirmation does not file the report again', async () => {
  const { deliveryRepository } = DeliveryRepositoryProviderImpl.getInstance();
  const addFeedback = jest.spyOn(deliveryRepository, 'addDeliveryFeedback');
  await reportMissingBananas();
  await press('Send');
  await pressLabel('Refund');
  await press('Confirm');
  await screen.findByText("We're on it!");
  // `fireEvent` would skip the covered screen, which on a phone takes presses during the transition.
  act(() => screen.UNSAFE_getByType(FeedbackResolutionScreen).props.onSelect('REFUND'));
  expect(addFeedback).toHaveBeenCalledTimes(1);
});

test('leaving the overview drops the options that it asked for', async () => {
  const options = new Subject<string[]>();
  const { deliveryRepository } = DeliveryRepositoryProviderImpl.getInstance();
  jest.spyOn(deliveryRepository, 'issueResolutionOptions').mockReturnValueOnce(options);
  await reportMissingBananas();
  await press('Send');
  await screen.findByTestId('IssuesOverview.Sending');
  await pressLabel('Back');
  await press('Next');
  await screen.findByText('Overview');
  // Had it been awaited, this response would file the reports at once.
  act(() => options.next([]));
  expect(screen.queryByTestId('IssuesOverview.Sending')).not.toBeOnTheScreen();
});
