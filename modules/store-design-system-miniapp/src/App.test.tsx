/*
 * Mounts the exported roots with raw launch properties and checks what is tolerated, what is
 * reported and how the error boundary recovers.
 */
import { act, render, screen } from '@testing-library/react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { AsyncZMLViewRoot, SnackbarRoot, ZMLViewRoot } from './App';

const flush = () => act(async () => undefined);
const zml = { zmlVersion: '0.5.0', component: { type: 'TEXT_BUTTON', title: 'Shop' } };

afterEach(() => jest.restoreAllMocks());

it('renders the snackbar in a gesture root, ignoring null and malformed properties', async () => {
  // The `null` timeout and the number for `pageParams` must be dropped rather than fail the parse,
  // and the ids may be missing.
  const properties = { dismissTimeout: null, isVisible: true, message: 'Saved', pageParams: 7 };
  render(<SnackbarRoot {...properties} />);
  await flush();
  expect(screen.getByText('Saved')).toBeTruthy();
  expect(screen.UNSAFE_getByType(GestureHandlerRootView)).toBeTruthy();
});

it('reports launch properties that a root cannot work without', () => {
  const report = jest.spyOn(console, 'error').mockImplementation();
  render(<AsyncZMLViewRoot {...{ viewId: 'v' }} />);
  expect(screen.getByTestId('RootErrorBoundary.Fallback')).toBeEmptyElement();
  expect(String(report.mock.calls)).toContain('urlPath');
});

it('catches a render error, and recovers with new launch properties', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const broken = {
    zmlVersion: '0.9.0',
    // The schema lets `zml` through unread, so this getter throws only once the document is
    // rendered.
    get component() {
      throw new Error('Broken');
    },
  };
  render(<ZMLViewRoot {...{ zml: broken }} />);
  expect(screen.getByTestId('RootErrorBoundary.Fallback')).toBeTruthy();
  // The new properties object changes the boundary's `resetKey`, which clears the error.
  screen.rerender(<ZMLViewRoot {...{ zml }} />);
  await flush();
  expect(screen.getByText('Shop')).toBeTruthy();
});
