/*
 * Checks which document the view shows while requests overlap, and when it asks the host to close
 * it instead. `fetchZML` returns a Subject kept by path, so the tests can answer late, out of
 * order or with a broken document. Host events are recorded in one array for all tests.
 */
import { act, render, screen, waitFor } from '@testing-library/react-native';
import { RepositoryProviderImpl } from 'lumtor-store-core';
import { Subject } from 'rxjs';
import { recordHostEvents } from '../testing/recordHostEvents';
import { AsyncZMLView } from './AsyncZMLView';

const hostEvents = recordHostEvents();
const requests = new Map<string, Subject<unknown>>();
const documentWithTitle = (title: string) => ({
  zmlVersion: '0.5.0',
  component: { type: 'TEXT_BUTTON', title },
});
/**
 * The path doubles as the title, so the text on screen tells which request a document came from.
 */
const respond = (path: string) => act(() => requests.get(path)?.next(documentWithTitle(path)));
const fail = (path: string) =>
  act(async () => {
    requests.get(path)?.error(new Error('Offline'));
    // Gives a `close` event one timer turn to reach the host.
    await new Promise((resolve) => setTimeout(resolve));
  });

beforeEach(() => {
  // Emptied in place, since the listeners hold on to this array.
  hostEvents.splice(0);
  jest
    .spyOn(RepositoryProviderImpl.getInstance().asyncZMLRepository, 'fetchZML')
    .mockImplementation((path) => {
      const request = new Subject<unknown>();
      requests.set(path, request);
      return request;
    });
});

it('keeps a document until the next arrives, and ignores superseded requests', async () => {
  const view = render(<AsyncZMLView urlPath="one" viewId="v" />);
  expect(view.toJSON()).toBeNull();
  respond('one');
  view.rerender(<AsyncZMLView urlPath="two" viewId="v" />);
  expect(screen.getByText('one')).toBeTruthy();
  view.rerender(<AsyncZMLView urlPath="three" viewId="v" />);
  respond('three');
  // Request two was superseded by three, so its late document must not replace the newer one, and
  // its failure must not close the view.
  respond('two');
  await fail('two');
  expect(screen.getByText('three')).toBeTruthy();

  view.rerender(<AsyncZMLView urlPath="four" viewId="v" />);
  // Leaving the view ends its interest in request four, whose failure must stay unheard.
  view.unmount();
  await fail('four');
  expect(hostEvents).toEqual([]);
});

it('emits close when the request fails', async () => {
  render(<AsyncZMLView urlPath="one" viewId="v" />);
  await fail('one');
  expect(hostEvents).toEqual([['close', { viewId: 'v', intention: 'MINIMIZE' }]]);
});

// These requests succeed, but their documents cannot be shown: two are no records, one has too new
// a version, one has `children` that is no list, and one has nothing but a component of an unknown
// type.
it.each([
  7,
  null,
  { ...documentWithTitle('Too new'), zmlVersion: '99.0.0' },
  {
    zmlVersion: '0.5.0',
    component: { type: 'CONTAINER', child: { type: 'STACK', children: true } },
  },
  { zmlVersion: '0.5.0', component: { type: 'FULL_SIZE', content: { type: 'HOLOGRAM' } } },
])('emits close when the response is %j', async (response) => {
  render(<AsyncZMLView urlPath="one" viewId="v" />);
  act(() => requests.get('one')?.next(response));
  // Compares the whole list, so a second `close` by this point would fail the test.
  await waitFor(() => expect(hostEvents.map(([name]) => name)).toEqual(['close']));
});

it('shows a document of which only a part is broken', async () => {
  // Here something is left to draw: the stack skips `null`, and the button inside the unknown
  // component still appears.
  const child = { type: 'HOLOGRAM', child: documentWithTitle('Still here').component };
  const content = { type: 'STACK', axis: 'VERTICAL', children: [null, child] };
  render(<AsyncZMLView urlPath="one" viewId="v" />);
  act(() =>
    requests.get('one')?.next({ zmlVersion: '0.5.0', component: { type: 'FULL_SIZE', content } }),
  );
  expect(await screen.findByText('Still here')).toBeTruthy();
});
