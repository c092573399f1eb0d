import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { Camera } from 'expo-camera';
import { pressId, text, typeInto } from 'lumtor-store-testing';
import { AppState, Linking } from 'react-native';
import { expectGone, setUpProfile } from '../testing/setUpProfile';

const { expectEvents, mount, sent, service } = setUpProfile();

const CAMERA = 'ParcelReturn.ParcelCamera';
const FIELD = 'ParcelReturn.ManualBarcodeEntry.TextField';
const REGISTER = 'POST parcels/register';

const launch = () =>
  mount({ state: 'PARCEL', initData: { state: 'PARCEL_SCAN', initData: { handlerId: 'post' } } });

const getScanHandler = () =>
  screen.getByTestId(CAMERA, { includeHiddenElements: true }).props.onBarcodeScanned;

/** Reports all codes within one frame. */
const scan = async (...codes: string[]) => {
  const onScanned = await waitFor(() => {
    expect(getScanHandler()).toBeDefined();
    return getScanHandler();
  });
  act(() => {
    for (const data of codes) onScanned({ data });
  });
};

/** Like a label that is held still in front of the camera. */
const scanUntilSent = (code: string, times: number) =>
  waitFor(() => {
    getScanHandler()({ data: code });
    expect(sent(REGISTER)).toHaveLength(times);
  });

const expectOverview = (...parcelIds: string[]) =>
  expectEvents(
    'navigate',
    parcelIds.map((parcelId) => ({
      id: 'PAGE',
      data: { pageId: 'parcels-overview-page-root', parcelId },
    })),
  );

test('a code that the camera reports many times is registered once, and then the next one', async () => {
  launch();
  await scan('', '3SLUM1234567', '3SLUM1234567', '3SLUM7654321');
  await expectOverview('3SLUM1234567');
  await waitFor(() => {
    for (const data of ['3SLUM1234567', '3SLUM7654321']) getScanHandler()({ data });
    expect(sent(REGISTER)).toHaveLength(2);
  });
  await expectOverview('3SLUM1234567', '3SLUM7654321');
  expect(sent(REGISTER)).toEqual([
    { barcode: '3SLUM1234567', handler_id: 'post' },
    { barcode: '3SLUM7654321', handler_id: 'post' },
  ]);
});

test('a scanner below another root registers nothing', async () => {
  launch();
  await scan();
  const onScanned = getScanHandler();
  const cover = mount({ state: 'START' });
  act(() => onScanned({ data: '3SLUM7654321' }));
  cover.unmount();
  act(() => onScanned({ data: '3SLUM1234567' }));
  await expectOverview('3SLUM1234567');
});

describe.each([
  ['was lost', false],
  ['got no response', true],
])('a registration that %s', (_, takesEffect) => {
  beforeEach(() => {
    const fault = { method: 'POST', path: 'parcels/register', takesEffect } as const;
    service.misbehave({ ...fault, outcome: 'break' });
  });

  const tryAgain = async () => {
    await screen.findByText(text('Generic.ErrorDialog.Title.COPY'));
    fireEvent.press(screen.getByText(text('Generic.Action.TryAgain.Value.COPY')));
    await expectGone('ConfirmationDialog');
  };

  test('can be repeated with another scan', async () => {
    launch();
    await scan('3SLUM1234567');
    await tryAgain();
    await scanUntilSent('3SLUM1234567', 2);
    await expectOverview('3SLUM1234567');
  });

  test('can be repeated in the manual entry', async () => {
    launch();
    await pressId('Generic.Action.More');
    await pressId('ParcelReturn.MenuOptionsSheet.ManualEntryOption');
    await typeInto(FIELD, '3SLUM1234567');
    await pressId('ParcelReturn.ManualBarcodeEntry.Button');
    await tryAgain();
    await pressId('ParcelReturn.ManualBarcodeEntry.Button');
    await expectOverview('3SLUM1234567');
  });
});

test('a refused barcode counts again some time after the dialog', async () => {
  launch();
  await scan('JD0000000001');
  await pressId('ConfirmationDialog.Button1');
  await expectGone('ConfirmationDialog');
  await scanUntilSent('JD0000000001', 2);
  await screen.findByText(text('ParcelReturn.Error.BarcodeRejectedDialog.Title.COPY'));
});

test.each([
  ['3SLUM0000001', 'BarcodePickedUpDialog', 1],
  ['JD0000000001', 'BarcodeRejectedDialog', 1],
  ['https://example.com', 'InvalidBarcodeTypedDialog', 2],
] as const)('%s shows the %s, and scanning resumes after it', async (code, dialog, buttons) => {
  launch();
  await scan(code);
  await screen.findByText(text(`ParcelReturn.Error.${dialog}.Title.COPY`));
  expect(screen.getAllByTestId(/^ConfirmationDialog\.Button\d$/)).toHaveLength(buttons);
  await scan('3SIGNORED123');
  await pressId(`ConfirmationDialog.Button${buttons}`);
  await expectGone('ConfirmationDialog');
  await scan(code);
  await scan('3SLUM1234567');
  await expectOverview('3SLUM1234567');
});

test('the scanner works again after going back from the manual entry', async () => {
  launch();
  await scan('?');
  await pressId('ConfirmationDialog.Button1');
  const field = await screen.findByTestId(FIELD);
  expect(screen.queryByTestId(CAMERA, { includeHiddenElements: true })).not.toBeOnTheScreen();

  // As the swipe or Android's back button does.
  let card = field.parent;
  while (card && !card.props.navigation) card = card.parent;
  act(() => card?.props.navigation.goBack());

  await scan('3SLUM1234567');
  await expectOverview('3SLUM1234567');
});

test('the menu pauses scanning and switches the torch', async () => {
  launch();
  await pressId('Generic.Action.More');
  await scan('3SIGNORED123');
  await pressId('ParcelReturn.MenuOptionsSheet.FlashlightOffOption');
  expect((await screen.findByTestId(CAMERA)).props.enableTorch).toBe(true);
  await scan('3SLUM1234567');
  await expectOverview('3SLUM1234567');
});

test('a typed barcode is trimmed, and blanks alone are not sent', async () => {
  launch();
  await pressId('Generic.Action.More');
  await pressId('ParcelReturn.MenuOptionsSheet.ManualEntryOption');
  await typeInto(FIELD, '   ');
  await pressId('ParcelReturn.ManualBarcodeEntry.Button');
  screen.getByTestId(`${FIELD}.HelperEmpty`);
  await typeInto(FIELD, ' 3SLUM1234567 ');
  await pressId('ParcelReturn.ManualBarcodeEntry.Button');
  await expectOverview('3SLUM1234567');
  expect(sent(REGISTER)).toEqual([{ barcode: '3SLUM1234567', handler_id: 'post' }]);
});

test('a refused camera is asked for once, and starts after a grant in the settings', async () => {
  const openSettings = jest.spyOn(Linking, 'openSettings').mockResolvedValue();
  const request = (Camera.requestCameraPermissionsAsync as jest.Mock).mockClear();
  request.mockResolvedValueOnce({ canAskAgain: true, granted: false });
  const addListener = (AppState.addEventListener as jest.Mock).mockClear();
  launch();
  fireEvent.press(await screen.findByText(text('ParcelReturn.ParcelCamera.Button.Title.COPY')));
  expect(openSettings).toHaveBeenCalled();

  act(() => {
    for (const [event, listener] of addListener.mock.calls)
      if (event === 'change') listener('active');
  });
  await screen.findByTestId(CAMERA);
  expect(request).toHaveBeenCalledTimes(1);
});
