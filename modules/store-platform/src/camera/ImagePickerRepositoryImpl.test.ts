import { launchImageLibraryAsync } from 'expo-image-picker';
import { lastValueFrom } from 'rxjs';
import { ImagePickerRepositoryImpl } from '.';

const launch = launchImageLibraryAsync as jest.Mock;
const selectImage = () => lastValueFrom(new ImagePickerRepositoryImpl().selectImage());

test('delivers the first asset, with empty strings for what it lacks', async () => {
  launch.mockResolvedValueOnce({ assets: [{ uri: 'file:///a' }, { uri: 'file:///b' }] });
  expect(await selectImage()).toEqual({ uri: 'file:///a', data: '', type: '' });
});

test('fails with the error code, or without one when cancelled', async () => {
  launch.mockRejectedValueOnce({ code: 'ERR_FAILED_TO_READ_IMAGE' });
  await expect(selectImage()).rejects.toBe('ERR_FAILED_TO_READ_IMAGE');
  launch.mockResolvedValueOnce({ canceled: true, assets: null });
  await expect(selectImage()).rejects.toBeUndefined();
});
