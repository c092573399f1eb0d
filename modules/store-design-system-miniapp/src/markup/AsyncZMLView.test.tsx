/*
 * Drives the view with requests that the tests control by hand. `fetchZML` is replaced by one that
 * returns a Subject for each path, so a test decides when an answer or a failure comes, and in
 * what order. What the host hears is collected in one array that the tests share.
 */
import { act, render, screen } from '@testing-library/react-native';
import { RepositoryProviderImpl } from 'lumtor-store-core';
import { Subject } from 'rxjs';
import { hearHost } from '../testing/hearHost';
import { AsyncZMLView } from './AsyncZMLView';

const heard = hearHost();
const requests = new Map<string, Subject<unknown>>();
const titled = (title: string) => ({
  zmlVersion: '0.5.0',
  component: { type: 'TEXT_BUTTON', title },
});
const answer = (path: string) => act(() => requests.get(path)?.next(titled(path)));
const fail = (path: string) =>
  act(async () => {
    requests.get(path)?.error(new Error('Offline'));
    // One timer turn lets an event caused by the failure reach the host before the test looks.
    await new Promise((resolve) => setTimeout(resolve));
  });

beforeEach(() => {
  // Emptied in place, because the listeners go on pushing to this same array.
  heard.splice(0);
  jest
    .spyOn(RepositoryProviderImpl.getInstance().asyncZMLRepository, 'fetchZML')
    .mockImplementation((path) => {
      const request = new Subject<unknown>();
      requests.set(path, request);
      return request;
    });
});

it('keeps a document until the next has come, and hears nothing of requests it has left', async () => {
  const view = render(<AsyncZMLView urlPath="one" viewId="v" />);
  expect(view.toJSON()).toBeNull();
  answer('one');
  view.rerender(<AsyncZMLView urlPath="two" viewId="v" />);
  expect(screen.getByText('one')).toBeTruthy();
  view.rerender(<AsyncZMLView urlPath="three" viewId="v" />);
  answer('three');
  // Request two was replaced by three, so neither its late answer nor its failure may have an
  // effect.
  answer('two');
  await fail('two');
  expect(screen.getByText('three')).toBeTruthy();

  view.rerender(<AsyncZMLView urlPath="four" viewId="v" />);
  // Request four is still open here, and its failure must not reach the host after the unmount.
  view.unmount();
  await fail('four');
  expect(heard).toEqual([]);
});

it('asks the host to close a view whose document does not come', async () => {
  render(<AsyncZMLView urlPath="one" viewId="v" />);
  await fail('one');
  expect(heard).toEqual([['close', { viewId: 'v', intention: 'MINIMIZE' }]]);
});
