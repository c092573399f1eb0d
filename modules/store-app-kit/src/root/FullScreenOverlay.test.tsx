/*
 * Checks that a component handed to the full-screen provider stays reachable by role and name once
 * the overlay shows it while a screen reader is on.
 */
import { render, screen } from '@testing-library/react-native';
import { Body1, FullScreenComponentProviderImpl, Touchable } from 'lumtor-store-design-system';
import { AccessibilityInfo } from 'react-native';
import { FullScreenOverlay } from './FullScreenOverlay';

it("exposes a component's touchables to a screen reader", async () => {
  jest.spyOn(AccessibilityInfo, 'isScreenReaderEnabled').mockResolvedValue(true);
  FullScreenComponentProviderImpl.getInstance().show(() => (
    <Touchable onPress={() => {}}>
      <Body1>Belgium</Body1>
    </Touchable>
  ));
  render(<FullScreenOverlay />);
  // Waits with `findByRole`, because the screen reader's state comes from a promise.
  expect(await screen.findByRole('button', { name: 'Belgium' })).toBeTruthy();
});
