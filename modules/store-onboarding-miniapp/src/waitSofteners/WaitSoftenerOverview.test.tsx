import { NavigationContainer } from '@react-navigation/native';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { numericState } from 'lumtor-store-app-kit';
import { ModalProvider } from 'lumtor-store-design-system';
import { getAnimatedStyle } from 'react-native-reanimated';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { type Wave, WaveStatus } from '../waitlist/waitlist';
import { WaitSoftenerOverview } from './WaitSoftenerOverview';

const tulips = { id: 'tulips', imageId: 'tulips', name: 'Tulips', selected: true };
const waves: Wave[] = [
  { id: 'pending', status: WaveStatus.Pending, hasNext: false, articles: [] },
  { id: 'first', status: WaveStatus.Selected, hasNext: true, articles: [tulips] },
];
const consentRequest = { id: '', textId: '', textLocale: '' };

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

// The overview mounts with the pick already made after a reload, and with a screen reader.
test.each([
  ['consent card', consentRequest],
  ['coming wave', undefined],
])('after a first pick the gift appears first, and only then the %s', (_card, request) => {
  render(
    <SafeAreaProvider>
      <ModalProvider>
        <NavigationContainer>
          <WaitSoftenerOverview
            acceptConsentRequest={jest.fn()}
            consentRequest={request}
            onScroll={jest.fn()}
            onWaveSelected={jest.fn()}
            submitConsentState={numericState.idle()}
            updatedWaveId="first"
            waves={waves}
          />
        </NavigationContainer>
      </ModalProvider>
    </SafeAreaProvider>,
  );
  const topCard = screen.getByTestId('Waitlist.TopCard');
  fireEvent(topCard, 'layout', { nativeEvent: { layout: { height: 336 } } });

  const after = (ms: number) => {
    act(() => jest.advanceTimersByTime(ms));
    return {
      stack: getAnimatedStyle(screen.getByTestId('Waitlist.WaveStack')).transform,
      topCard: getAnimatedStyle(topCard).opacity,
    };
  };

  expect(after(750)).toEqual({ stack: [{ translateY: -336 }], topCard: 0 });
  expect(after(250)).toEqual({ stack: [{ translateY: -336 }], topCard: 0 });
  expect(after(1000)).toEqual({ stack: [{ translateY: -0 }], topCard: 1 });
});
