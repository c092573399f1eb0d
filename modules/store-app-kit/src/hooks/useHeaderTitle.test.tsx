import { render, renderHook, screen } from '@testing-library/react-native';
import { AccessibilitySettingsContext } from 'lumtor-store-design-system';
import type { PropsWithChildren } from 'react';
import { useHeaderTitle } from '.';

it.each([
  { isAnimated: true, reader: false, hasOffset: true },
  { isAnimated: true, reader: true, hasOffset: false },
  { isAnimated: false, reader: false, hasOffset: false },
])('sets the header title: %j', ({ hasOffset, isAnimated, reader }) => {
  const setOptions = jest.fn();
  const { rerender, result } = renderHook(
    (title: string) =>
      useHeaderTitle({ title, isAnimated, onNavigationSetOptionsRequest: setOptions }),
    {
      initialProps: 'Wallet',
      wrapper: ({ children }: PropsWithChildren) => (
        <AccessibilitySettingsContext value={{ isScreenReaderEnabled: reader }}>
          {children}
        </AccessibilitySettingsContext>
      ),
    },
  );
  rerender('Wallet');
  rerender('Geldbeutel');
  expect(setOptions).toHaveBeenCalledTimes(2);
  expect(result.current.title).toBe('Geldbeutel');
  expect(result.current.scrollOffset?.value).toBe(hasOffset ? 0 : undefined);

  const [{ headerTitle, headerTitleAlign }] = setOptions.mock.lastCall;
  expect(headerTitleAlign).toBe('left');
  render(headerTitle());
  // Screen readers read the screen's large title instead.
  expect(screen.queryByText('Geldbeutel') === null).toBe(isAnimated);
  expect(screen.getByText('Geldbeutel', { includeHiddenElements: true })).toBeTruthy();
});
