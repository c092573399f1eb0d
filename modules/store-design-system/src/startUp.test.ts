/*
 * Shows a toast and a dialog with nothing rendered, and expects neither call to throw.
 */
import { DialogProviderImpl, ToastLength, ToastProvider } from '.';

// Jest hoists this above the imports, so a load during import would fail too.
jest.mock('react-native-reanimated', () => {
  throw new Error('Reanimated was loaded');
});

// Stores are created at start-up, before any root mounts.
it('gives stores the toast and dialog providers without loading Reanimated', () => {
  expect(() => {
    ToastProvider.getInstance().show('Saved', ToastLength.Short);
    DialogProviderImpl.getInstance().show({
      animated: true,
      dialogModel: { buttons: [], title: 'Sure?' },
      dismissable: true,
    });
  }).not.toThrow();
});
