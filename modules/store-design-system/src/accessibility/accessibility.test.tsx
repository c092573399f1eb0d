/*
 * Tests the settings provider and the label, prop and announcement helpers against spies on React
 * Native's `AccessibilityInfo`. For the provider, the initial answer and the change event are both
 * triggered by hand, so a test can choose which of them comes first.
 */
import { act, renderHook } from '@testing-library/react-native';
import { AccessibilityInfo } from 'react-native';
import {
  AccessibilitySettingsProvider,
  accessibilityAnnouncement,
  buildAccessibilityLabel,
  getAccessibilityProps,
  useAccessibilitySettings,
} from '.';

describe('accessibility settings', () => {
  const remove = jest.fn();
  let resolveInitial: (isEnabled: boolean) => void;
  let change: (isEnabled: boolean) => void;

  beforeEach(() => {
    // The executor runs synchronously, so `resolveInitial` is set before the test body starts.
    const answered = new Promise<boolean>((resolve) => {
      resolveInitial = resolve;
    });
    jest.spyOn(AccessibilityInfo, 'isScreenReaderEnabled').mockReturnValue(answered);
    // Captures the provider's listener as `change`, and returns the shared `remove` so that
    // unsubscribing can be observed.
    const listen = (event: string, listener: typeof change) => {
      if (event === 'screenReaderChanged') change = listener;
      return { remove };
    };
    jest.spyOn(AccessibilityInfo, 'addEventListener').mockImplementation(listen as never);
  });
  afterEach(() => jest.restoreAllMocks());

  it('follows the platform while the provider is mounted', async () => {
    const { result, unmount } = renderHook(useAccessibilitySettings, {
      wrapper: AccessibilitySettingsProvider,
    });
    // Until the query is answered the context value is undefined, and the hook falls back to off.
    expect(result.current).toEqual({ isScreenReaderEnabled: false });
    // The async `act` lets the promise's `then` callback run before the next assertion.
    await act(async () => resolveInitial(true));
    expect(result.current).toEqual({ isScreenReaderEnabled: true });
    act(() => change(false));
    expect(result.current).toEqual({ isScreenReaderEnabled: false });
    unmount();
    expect(remove).toHaveBeenCalledTimes(1);
  });

  it('keeps a change event that arrives before the initial query resolves', async () => {
    const { result } = renderHook(useAccessibilitySettings, {
      wrapper: AccessibilitySettingsProvider,
    });
    act(() => change(true));
    // The late answer goes through `latest ?? initial`. With `latest` already true, the false is
    // ignored.
    await act(async () => resolveInitial(false));
    expect(result.current).toEqual({ isScreenReaderEnabled: true });
  });

  it('reports the screen reader as off outside a provider', () => {
    // Without a provider the context has its default, undefined, which also reads as off.
    const { result } = renderHook(useAccessibilitySettings);
    expect(result.current).toEqual({ isScreenReaderEnabled: false });
  });
});

it('queues announcements by default', () => {
  const announce = jest.spyOn(AccessibilityInfo, 'announceForAccessibilityWithOptions');
  accessibilityAnnouncement('Enter your postcode');
  accessibilityAnnouncement('2 in basket', false);
  expect(announce.mock.calls).toEqual([
    ['Enter your postcode', { queue: true }],
    ['2 in basket', { queue: false }],
  ]);
});

// Empty parts are dropped before joining, so six parts become three, with no doubled commas.
it('builds a label from the non-empty parts', () => {
  expect(buildAccessibilityLabel(['Oat milk', '', undefined, '1 litre', null, '1 € 99'])).toBe(
    'Oat milk, 1 litre, 1 € 99',
  );
  expect(buildAccessibilityLabel([])).toBe('');
});

it('picks the accessibility props out of an object', () => {
  const a11yProps = {
    accessible: true,
    accessibilityLabel: 'Terms',
    accessibilityHint: 'Opens the terms',
    accessibilityRole: 'checkbox',
    accessibilityState: { checked: true },
    accessibilityActions: [],
    onAccessibilityAction: () => {},
    'aria-live': 'polite',
  };
  // Names decide, not values: `onAccessibilityAction` matches the pattern, while `testID`,
  // `onPress` and `value` do not and are left out.
  expect(
    getAccessibilityProps({ ...a11yProps, testID: 'terms', onPress: () => {}, value: 1 }),
  ).toEqual(a11yProps);
});
