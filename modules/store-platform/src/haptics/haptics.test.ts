import * as ExpoHaptics from 'expo-haptics';
import { hapticUtils } from '.';
import { hapticUtils as androidHaptics } from './hapticUtils.android';

jest.mock('expo-haptics', () => ({
  ...jest.requireActual('expo-haptics'),
  impactAsync: jest.fn(async () => undefined),
  performAndroidHapticsAsync: jest.fn(async () => undefined),
}));
const iosImpact = jest.mocked(ExpoHaptics.impactAsync);
const androidPerform = jest.mocked(ExpoHaptics.performAndroidHapticsAsync);
const flushPromises = () => new Promise((resolve) => setImmediate(resolve));

beforeEach(() => jest.clearAllMocks());

it('plays a known pattern and ignores unknown names', () => {
  for (const method of ['impactMedium', 'constructor', 'drumRoll']) {
    hapticUtils.trigger(method);
    androidHaptics.trigger(method);
  }
  expect(iosImpact.mock.calls).toEqual([['medium']]);
  expect(androidPerform.mock.calls).toEqual([['virtual-key']]);
});

it('plays the key press that only Android has', () => {
  androidHaptics.trigger('virtualKey');
  expect(androidPerform.mock.calls).toEqual([['virtual-key']]);
});

it('falls back to another pattern on older Android versions', async () => {
  androidPerform.mockRejectedValueOnce(new Error('Haptics not supported'));
  androidHaptics.trigger('notificationError');
  await flushPromises();
  expect(androidPerform.mock.calls).toEqual([['reject'], ['long-press']]);
});

it('ignores errors on a device without haptics', async () => {
  iosImpact.mockRejectedValueOnce(new Error('No engine'));
  androidPerform.mockRejectedValue(new Error('No engine'));
  hapticUtils.trigger('impactLight');
  androidHaptics.trigger('impactLight');
  // An unhandled rejection would fail the run.
  await flushPromises();
  expect(iosImpact).toHaveBeenCalledTimes(1);
  expect(androidPerform).toHaveBeenCalledTimes(2);
});
