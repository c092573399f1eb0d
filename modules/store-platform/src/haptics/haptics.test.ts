import * as engine from 'expo-haptics';
import { hapticUtils } from '.';
import { hapticUtils as androidHaptics } from './hapticUtils.android';

jest.mock('expo-haptics', () => ({
  ...jest.requireActual('expo-haptics'),
  impactAsync: jest.fn(async () => undefined),
  performAndroidHapticsAsync: jest.fn(async () => undefined),
}));
const iosPlays = jest.mocked(engine.impactAsync);
const androidPlays = jest.mocked(engine.performAndroidHapticsAsync);
const settled = () => new Promise((resolve) => setImmediate(resolve));

beforeEach(() => jest.clearAllMocks());

it('plays the pattern of a name, and nothing for a name that nobody knows', () => {
  for (const method of ['impactMedium', 'constructor', 'drumRoll']) {
    hapticUtils.trigger(method);
    androidHaptics.trigger(method);
  }
  expect(iosPlays.mock.calls).toEqual([['medium']]);
  expect(androidPlays.mock.calls).toEqual([['virtual-key']]);
});

it('takes another pattern on an Android that lacks the wanted one', async () => {
  androidPlays.mockRejectedValueOnce(new Error('Haptics not supported'));
  androidHaptics.trigger('notificationError');
  await settled();
  expect(androidPlays.mock.calls).toEqual([['reject'], ['long-press']]);
});

it('stays still on a phone without an engine', async () => {
  iosPlays.mockRejectedValueOnce(new Error('No engine'));
  androidPlays.mockRejectedValue(new Error('No engine'));
  hapticUtils.trigger('impactLight');
  androidHaptics.trigger('impactLight');
  // An unhandled rejection would fail the run.
  await settled();
  expect(iosPlays).toHaveBeenCalledTimes(1);
  expect(androidPlays).toHaveBeenCalledTimes(2);
});
