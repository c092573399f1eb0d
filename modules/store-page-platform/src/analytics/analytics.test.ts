import { AnalyticsHelper, SchemaUrl } from 'lumtor-store-app-kit';
import type { ZMLAction } from 'lumtor-store-core';
import { Subject } from 'rxjs';
import { leaf } from '../testing/pageNodes';
import {
  buildAnalyticsEvents,
  createVisiblePageComponentsObservable,
  getGenericActionEventsSetup,
  PageAnalyticsHelper,
  triggerUnavailabilityChangeAnalyticsEvent,
  type VisibleItemsReport,
} from '.';

afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

const event = { schema: 'event', data: {} };

it.each<[object, (typeof event)[] | undefined, unknown[]]>([
  [{ actionType: 'OPEN', target: 'app://fruit' }, undefined, ['tap app://fruit']],
  [{ actionType: 'CLOSE' }, undefined, ['tap button']],
  [{ actionType: 'COPY', target: 'ignored' }, undefined, ['tap button']],
  [{ actionType: 'EVENT' }, [event, event], [event, event]],
  [{ actionType: 'EVENT' }, [], []],
])('tracks the action %j with the events %j', (action, events, expected) => {
  const sent: unknown[] = [];
  const track = getGenericActionEventsSetup({
    trackAction: (tracked) => sent.push(tracked),
    trackGenericAction: (name, target) => sent.push(`${name} ${target}`),
  });
  track([], action as ZMLAction, events);
  expect(sent).toEqual(expected);
});

it('builds the product events of a mutation', () => {
  const mutation = { type: 'SELLING_UNIT_MUTATION', sellingUnitId: 's', quantity: 2 } as const;
  expect(
    buildAnalyticsEvents({ ...mutation, mutation: 'ADD', unavailableSellingUnitId: 'u' }, 1),
  ).toEqual([
    { schema: SchemaUrl.AddProduct, data: { product_id: 's', new_quantity: 3 } },
    { schema: SchemaUrl.RemoveProduct, data: { product_id: 'u' } },
  ]);
  expect(buildAnalyticsEvents({ ...mutation, mutation: 'REMOVE' }, 5)).toEqual([
    { schema: SchemaUrl.RemoveProduct, data: { product_id: 's', new_quantity: 3 } },
  ]);
  expect(buildAnalyticsEvents({ ...mutation, mutation: 'SWAP' }, 5)).toEqual([]);
});

it('tracks a change of unavailability with its replacements', () => {
  const track = jest.spyOn(AnalyticsHelper.getInstance(), 'trackStructuredEvent');
  const status = { type: 'UNAVAILABLE', replacements: [{ sellingUnitId: 'r' }] };
  triggerUnavailabilityChangeAnalyticsEvent(status as never, [event], 's');

  expect(track.mock.calls[0]?.[5]).toEqual([
    event,
    {
      schema: SchemaUrl.Unavailability,
      data: { reason: 'unknown', product_id: 's', product_ids: ['r'] },
    },
  ]);
});

it('drops and reports an event whose contexts cannot be evaluated', () => {
  const reported = jest.spyOn(console, 'error').mockImplementation(() => {});
  const track = jest.spyOn(AnalyticsHelper.getInstance(), 'trackScreen');
  PageAnalyticsHelper.getInstance().trackScreen(
    'home',
    [{ schema: 's', data: { expression: 'x' } }],
    {
      parsePageExpressionInContext: () => () => {
        throw new Error('x is not defined');
      },
    },
  );

  expect(track).not.toHaveBeenCalled();
  expect(reported).toHaveBeenCalledTimes(1);
});

it('lists the visible components once the lists rest, marking those seen before', () => {
  jest.useFakeTimers();
  const [root, a, b, c] = [leaf('root'), leaf('a'), leaf('b'), leaf('c')];
  const reports$ = new Subject<VisibleItemsReport>();
  const results: string[][] = [];
  createVisiblePageComponentsObservable(reports$).subscribe((visible) =>
    results.push(
      visible.map((entry) => entry.component.id + (entry.wasPreviouslyVisible ? '' : '!')),
    ),
  );
  const report = (component: typeof root, visibleItems: (typeof root)[], thenWait: number) => {
    reports$.next({ isRoot: component === root, component, visibleItems });
    jest.advanceTimersByTime(thenWait);
  };

  report(root, [a, b], 249);
  report(b, [c], 250);
  report(root, [b], 250);
  report(root, [a], 250);
  report(a, [a], 250);

  expect(results).toEqual([['a!', 'b!', 'c!'], ['b', 'c'], ['a!'], ['a', 'a']]);
});
