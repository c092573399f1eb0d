/*
 * Renders a component that throws on demand within the boundary and checks both fallbacks, the
 * report and the two ways to recover.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { RootErrorBoundary } from '.';

/**
 * Read at each render of `Content`, so a test can repair the component without remounting the
 * boundary.
 */
let isBroken: boolean;
const Content = () => {
  if (isBroken) throw new Error('Render bug');
  return <Text>Content</Text>;
};

let consoleError: jest.SpyInstance;
beforeEach(() => {
  isBroken = true;
  // Keeps the expected errors out of the test output and lets the first test inspect the report.
  consoleError = jest.spyOn(console, 'error').mockImplementation(() => {});
});
afterEach(() => consoleError.mockRestore());

test('a screen reports the error and offers a retry', () => {
  render(
    <RootErrorBoundary>
      <Content />
    </RootErrorBoundary>,
  );
  expect(screen.getByTestId('RootErrorBoundary.Fallback')).toBeOnTheScreen();
  expect(consoleError).toHaveBeenCalledWith(
    expect.objectContaining({ message: 'Render error: Render bug' }),
  );

  // Must come before the press: the retry renders the children at once, and they would throw
  // again.
  isBroken = false;
  fireEvent.press(screen.getByText('Try again'));
  expect(screen.getByText('Content')).toBeOnTheScreen();
});

test('any other root shows nothing until its reset key changes', () => {
  const root = (resetKey: number) => (
    <RootErrorBoundary isScreen={false} resetKey={resetKey}>
      <Content />
    </RootErrorBoundary>
  );
  render(root(1));
  expect(screen.getByTestId('RootErrorBoundary.Fallback')).toBeEmptyElement();

  // Repaired first here too; only the change of the key from 1 to 2 makes the boundary try again.
  isBroken = false;
  screen.rerender(root(2));
  expect(screen.getByText('Content')).toBeOnTheScreen();
});
