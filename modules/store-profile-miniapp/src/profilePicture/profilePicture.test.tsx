import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { launchImageLibraryAsync, requestMediaLibraryPermissionsAsync } from 'expo-image-picker';
import { RepositoryProviderImpl } from 'lumtor-store-core';
import { holdResponse, pressId, text } from 'lumtor-store-testing';
import { Linking } from 'react-native';
import { lastValueFrom, of, Subject } from 'rxjs';
import { ProfileRepositoryProviderImpl } from '../ProfileRepositoryProviderImpl';
import { expectGenericToast, expectGone, setUpProfile } from '../testing/setUpProfile';

const mockResize = jest.fn(async (uri: string, format: string) => ({ uri: `${uri}.${format}` }));
jest.mock('expo-image-manipulator', () => ({
  ImageManipulator: {
    manipulate: (uri: string) => ({
      renderAsync: async () => ({
        height: 10,
        saveAsync: ({ format }: { format: string }) => mockResize(uri, format),
        width: 10,
      }),
    }),
  },
  SaveFormat: { JPEG: 'jpg', PNG: 'png' },
}));

const { expectEvents, host, mount, openMyProfile, sent, service } = setUpProfile();

const PUT = 'PUT profile-menu/avatar';
const option = (name: string) => `Profile.ProfilePicture.BottomSheet.${name}Button`;
const avatars = () => screen.getAllByTestId('Profile.ProfilePicture.CustomAvatar');
const choose = (index: number) => fireEvent.press(avatars()[index] ?? screen.root);
const expectSelected = (index: number) => waitFor(() => expect(avatars()[index]).toBeSelected());

const open = async () => {
  await openMyProfile();
  await pressId('Profile.MyProfile.ProfilePhotoButton');
  await expectSelected(0);
};

const pickFromLibrary = async () => {
  await pressId('Profile.ProfilePicture.OwnPhotoButton');
  await pressId(option('ChooseFromLibrary'));
};

/** React Native's FormData cannot be sent from Node.js. The browser tests cover real uploads. */
const stubUpload = () => {
  const upload$ = new Subject<{ data: unknown }>();
  const { fileUploadClient } = RepositoryProviderImpl.getInstance();
  const post = jest.spyOn(fileUploadClient, 'post').mockClear().mockReturnValue(upload$);
  return { post, upload$ };
};

test('the last of several quick choices wins, also when the first gets no response', async () => {
  await open();
  service.misbehave({ method: 'PUT', path: 'profile-menu/avatar', outcome: 'silence' });
  choose(1);
  await waitFor(() => expect(sent(PUT)).toHaveLength(1));
  choose(2);
  await expectEvents('onAvatarUpdate');
  await expectSelected(2);
  expect(sent(PUT).at(-1)).toEqual({ image_id: 'avatar-carrot', type: 'STANDARD_SELECTED' });
});

test('a refused choice shows the one before it, if that was saved without a response', async () => {
  await open();
  service.misbehave({ method: 'PUT', path: 'profile-menu/avatar', outcome: 'silence' });
  choose(1);
  await waitFor(() => expect(sent(PUT)).toHaveLength(1));
  service.misbehave({ method: 'PUT', path: 'profile-menu/avatar', outcome: 'error' });
  choose(2);
  await expectGenericToast();
  await expectSelected(1);
  await expectEvents('onAvatarUpdate');
});

test.each(['before', 'after'])(
  'a standard avatar can be chosen if the present one failed to load %s the screen opened',
  async (time) => {
    const { profileMenuRepository } = ProfileRepositoryProviderImpl.getInstance();
    const avatar$ = new Subject<undefined>();
    jest.spyOn(profileMenuRepository, 'getAvatar').mockReturnValueOnce(avatar$);
    const fail = () => act(() => avatar$.error('Request timeout'));
    await openMyProfile();
    if (time === 'before') fail();
    await pressId('Profile.MyProfile.ProfilePhotoButton');
    if (time === 'after') {
      await screen.findAllByTestId('Profile.ProfilePicture.CustomAvatar');
      fail();
      choose(1);
    }
    await expectSelected(0);
    choose(1);
    await expectEvents('onAvatarUpdate');
    await expectSelected(1);
  },
);

test('a choice stays when the menu behind my profile loads late', async () => {
  const menu = holdResponse('get', 'profile-menu?fetch_mgm=true');
  mount({ state: 'START', initData: { deeplink: 'settings' } });
  await pressId('Profile.MyProfile.ProfilePhotoButton');
  await expectSelected(0);
  choose(2);
  await expectSelected(2);
  await menu.waitUntilHeld();
  await menu.release();
  await expectSelected(2);
});

test('a standard avatar chosen during an upload cancels it', async () => {
  const { upload$ } = stubUpload();
  await open();
  await pickFromLibrary();
  await waitFor(() => expect(upload$.observed).toBe(true));
  expect(screen.queryByTestId(/Checkmark/)).not.toBeOnTheScreen();

  choose(3);
  act(() => upload$.next({ data: { id: 'upload-1' } }));
  await expectSelected(3);
  expect(sent(PUT)).toEqual([{ image_id: 'avatar-tomato', type: 'STANDARD_SELECTED' }]);
});

test.each([
  ['image/heic', { type: 'image/jpeg', uri: 'file:///picked.jpg' }],
  ['image/png', { type: 'image/png', uri: 'file:///picked.png' }],
])('a picked %s is uploaded as a copy that every device can show', async (mimeType, file) => {
  const { post } = stubUpload();
  await open();
  const asset = { mimeType, uri: 'file:///picked' };
  (launchImageLibraryAsync as jest.Mock).mockResolvedValueOnce({ assets: [asset] });
  await pickFromLibrary();
  await waitFor(() => expect(post.mock.calls).toEqual([['images/CUSTOMER_AVATAR', file]]));
});

test('a photo is not uploaded for the customer who signs in while it is resized', async () => {
  const { post } = stubUpload();
  await open();
  const resized = new Subject<{ uri: string }>();
  mockResize.mockReturnValueOnce(lastValueFrom(resized));
  await pickFromLibrary();
  await waitFor(() => expect(resized.observed).toBe(true));
  service.signOut();
  service.signInAs('jonas@example.com');
  await act(async () => {
    resized.next({ uri: 'file:///resized.jpg' });
    resized.complete();
  });
  expect(post).not.toHaveBeenCalled();
});

test('an own photo is replaced or removed only after a confirmation; a failure shows a toast', async () => {
  const { upload$ } = stubUpload();
  const { profileMenuRepository } = ProfileRepositoryProviderImpl.getInstance();
  const photo = { imageUrl: 'https://example.com/me.jpg', type: 'USER_DEFINED' };
  jest.spyOn(profileMenuRepository, 'updateAvatar').mockReturnValueOnce(of(photo));
  await open();
  jest.spyOn(profileMenuRepository, 'getAvatar').mockReturnValueOnce(of(photo));
  await pickFromLibrary();
  await waitFor(() => expect(upload$.observed).toBe(true));
  act(() => upload$.next({ data: { id: 'upload-1' } }));
  await expectEvents('onAvatarUpdate');

  choose(1);
  await pressId('ConfirmationDialog.Button1');
  await expectGone('ConfirmationDialog');
  expect(sent(PUT)).toEqual([]);

  const remove = async () => {
    await pressId('Profile.ProfilePicture.OwnPhotoButton');
    await pressId(option('RemovePicture'));
    await pressId('ConfirmationDialog.Button2');
    await expectGone('ConfirmationDialog');
  };
  service.misbehave({ method: 'DELETE', path: 'profile-menu/avatar', outcome: 'error' });
  await remove();
  await expectGenericToast();
  await remove();
  await expectSelected(0);
});

test.each(['a standard avatar', 'an uploaded photo'])(
  'a failure to save %s shows a toast',
  async (choice) => {
    const { upload$ } = stubUpload();
    await open();
    service.misbehave({ method: 'PUT', path: 'profile-menu/avatar', outcome: 'error' });
    if (choice === 'a standard avatar') choose(1);
    else {
      await pickFromLibrary();
      await waitFor(() => expect(upload$.observed).toBe(true));
      act(() => upload$.next({ data: { id: 'upload-1' } }));
    }
    await expectGenericToast();
    expect(host.received('onAvatarUpdate')).toEqual([]);
    await expectSelected(0);
  },
);

test('a double tap opens one picker, and keeps its photo', async () => {
  const { upload$ } = stubUpload();
  await open();
  const library = launchImageLibraryAsync as jest.Mock;
  library.mockClear();
  await pressId('Profile.ProfilePicture.OwnPhotoButton');
  const button = await screen.findByTestId(option('ChooseFromLibrary'));
  fireEvent.press(button);
  fireEvent.press(button);
  await waitFor(() => expect(upload$.observed).toBe(true));
  expect(library).toHaveBeenCalledTimes(1);
});

test('limited photo access leads to the settings; the sheet closes before the picker opens', async () => {
  const openSettings = jest.spyOn(Linking, 'openSettings').mockResolvedValue();
  (requestMediaLibraryPermissionsAsync as jest.Mock).mockResolvedValueOnce({
    accessPrivileges: 'limited',
    granted: true,
  });
  await open();
  await pickFromLibrary();
  await screen.findByText(
    text('Profile.ProfilePicture.OpenLibraryPermissionSettingDialog.Body.COPY'),
  );
  await pressId('ConfirmationDialog.Button2');
  expect(openSettings).toHaveBeenCalled();
  await expectGone('ConfirmationDialog');

  const picker = new Subject<{ assets: null }>();
  (launchImageLibraryAsync as jest.Mock).mockReturnValueOnce(lastValueFrom(picker));
  await pressId(option('ChooseFromLibrary'));
  await expectGone(option('ChooseFromLibrary'));
  expect(picker.observed).toBe(true);
  act(() => picker.next({ assets: null }));
  picker.complete();
  await expectSelected(0);
});
