import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { ErrorBoundary } from '.';

const error = new Error('Broken');
let isBroken: boolean;
const Child = () => {
  if (isBroken) throw error;
  return <Text>Content</Text>;
};

beforeEach(() => {
  isBroken = true;
  jest.spyOn(console, 'error').mockImplementation(() => {});
});
afterEach(() => jest.restoreAllMocks());

it('calls onError once and keeps the fallback until resetKey changes', async () => {
  const onError = jest.fn();
  const boundary = (resetKey: number) => (
    <ErrorBoundary fallback={<Text>Fallback</Text>} onError={onError} resetKey={resetKey}>
      <Child />
    </ErrorBoundary>
  );
  await render(boundary(1));
  isBroken = false;
  await screen.rerender(boundary(1));
  expect(screen.getByText('Fallback')).toBeTruthy();
  expect(onError.mock.calls).toEqual([[error, expect.anything()]]);

  await screen.rerender(boundary(2));
  expect(screen.getByText('Content')).toBeTruthy();
});

it('passes the error and a retry callback to a fallback function', async () => {
  await render(
    <ErrorBoundary fallback={({ error, retry }) => <Text onPress={retry}>{String(error)}</Text>}>
      <Child />
    </ErrorBoundary>,
  );
  isBroken = false;
  await fireEvent.press(screen.getByText('Error: Broken'));
  expect(screen.getByText('Content')).toBeTruthy();
});
