/*
 * Runs actions through createZMLActionHandler and compares what reaches the host with what the
 * action should cause. The recording host stores host calls in `calls` as a name followed by the
 * arguments, and the reload callback pushes into the same array, so one comparison covers order as
 * well as content. Effects that bypass the host, such as sharing and error reports, are observed
 * through spies. The debounce tests move time by hand with fake timers.
 */
import type { ZMLAction, ZMLActionCallback, ZMLEvent } from 'lumtor-store-core';
import { hapticUtils } from 'lumtor-store-platform';
import { Share } from 'react-native';
import {
  createZMLActionHandler,
  isModifyCartAction,
  isSellingUnitMutationEvent,
  type PerformZMLAction,
} from '.';
import { createRecordingHost } from './testing/createRecordingHost';

let calls: unknown[][];
let handle: PerformZMLAction;

// A new handler per test starts with an empty debounce map, so a key used in one test cannot
// replace an action of another.
beforeEach(() => {
  const host = createRecordingHost();
  calls = host.calls;
  handle = createZMLActionHandler('view', host.dependencies, (action) => {
    calls.push(['reload', action]);
  });
});

/**
 * `more` is spread last, so a test can add `onNext` or `debounce`, or override the text.
 */
const copy = (text: string, more: Partial<ZMLAction> = {}) =>
  ({ actionType: 'COPY', text, ...more }) as ZMLAction;
const event = (action: ZMLEvent): ZMLAction => ({ actionType: 'EVENT', action });
/**
 * Drops other host calls, such as onSetSelectedSlot, so that only the order of the copied texts is
 * compared.
 */
const texts = () => calls.filter(([name]) => name === 'onCopy').map(([, text]) => text);

const cart = { sellingUnits: {}, sellingUnitsTotalPrice: 0 };
const reload: ZMLAction = { actionType: 'RELOAD', suspenseId: 'offers' };
const mutation = { type: 'SELLING_UNIT_MUTATION', sellingUnitId: 'milk', quantity: 2 } as const;
const context = { type: 'SEARCH' };

// A row holds an action and then the complete list of expected calls, so a row with only an action
// expects none. An unknown mutation like SWAP, or an EVENT without an event, does nothing. An
// unknown action type like DANCE has no performer, but its `onNext` still runs.
it.each<[ZMLAction, ...unknown[][]]>([
  [{ actionType: 'OPEN', target: 'a' }, ['onOpenDeeplink', 'view', 'a', 'NAVIGATE']],
  [
    { actionType: 'OPEN', target: 'a', method: 'REPLACE' },
    ['onOpenDeeplink', 'view', 'a', 'REPLACE'],
  ],
  [
    { actionType: 'CLOSE', target: 'a', intention: 'b', popCount: 2, popToId: 'c' },
    ['onPageDismiss', 'view', { link: 'a', intention: 'b', popCount: 2, popToId: 'c' }],
  ],
  [
    { actionType: 'HAPTIC_FEEDBACK', hapticActions: [{ method: 'a' }, { method: 'b' }] },
    ['onHapticFeedback', 'a'],
    ['onHapticFeedback', 'b'],
  ],
  [{ actionType: 'MODIFY_CART', operations: [], operationId: '1' }, ['onModifyCart', [], '1']],
  [{ actionType: 'SET_CART', cart, operationId: '1' }, ['onSetCart', cart, '1']],
  [{ actionType: 'CLEAR_SEARCH' }, ['onClearSearch', 'view']],
  [reload, ['reload', reload]],
  [
    event({ type: 'ADD_TO_CALENDAR', windowStart: 'a', windowEnd: 'b' }),
    ['onAddToCalendar', 'view', 'a', 'b'],
  ],
  [
    event({ type: 'REFRESH', source: 'a', id: 'b', onNext: copy('next') }),
    ['onRefresh', 'view', 'a', { id: 'b' }],
    ['onCopy', 'next'],
  ],
  [event({ type: 'SET_TIME_SLOT', slotId: 'a' }), ['onSetSelectedSlot', 'view', 'a']],
  [
    event({ ...mutation, mutation: 'ADD', context }),
    ['onAddArticle', 'view', 'milk', 2, { contexts: [context] }],
  ],
  [
    event({ ...mutation, mutation: 'ADD', context, unavailableSellingUnitId: 'oats' }),
    ['onAddAlternativeArticle', 'view', 'milk', 2, 'oats'],
  ],
  [
    event({ ...mutation, mutation: 'REMOVE', unavailableSellingUnitId: 'oats' }),
    ['onRemoveArticle', 'view', 'milk', 2, { contexts: [undefined] }],
  ],
  [event({ ...mutation, mutation: 'SWAP' })],
  [
    event({ type: 'SNACKBAR', isVisible: true, message: 'a', pageId: 'b', duration: 3 }),
    ['onShowSnackbar', 'view', 'a', 'b', { params: undefined, duration: 3 }],
  ],
  [event({ type: 'SNACKBAR', isVisible: false, message: 'a' }), ['onHideSnackbar', 'view']],
  [event({ type: 'TOAST', message: 'a' }), ['onShowToast', 'view', 'a', 5]],
  [event({ type: 'CONFETTI' } as never)],
  [{ actionType: 'EVENT' } as never],
  [{ actionType: 'DANCE', onNext: copy('next') } as never, ['onCopy', 'next']],
])('%j calls the matching host callback', (action, ...expected) => {
  handle(action);
  expect(calls).toEqual(expected);
});

it('does not pass an unsafe link to the host, but still closes', () => {
  const report = jest.spyOn(console, 'error').mockImplementation();
  // The leading space and the mixed case must not hide the scheme. Without a debounce the error
  // leaves `handle` synchronously.
  expect(() => handle({ actionType: 'OPEN', target: ' JavaScript:run()' })).toThrow('unsafe');
  handle({ actionType: 'CLOSE', target: 'intent:scan#Intent;end', popCount: 2 });
  // The host also gets `link: undefined`, which toEqual treats like a missing property.
  expect(calls).toEqual([['onPageDismiss', 'view', { popCount: 2 }]]);
  report.mockRestore();
});

it('adds a recipe section with haptic feedback', () => {
  const trigger = jest.spyOn(hapticUtils, 'trigger').mockImplementation();
  const section = { type: 'RECIPE_MUTATION', recipeId: 'a', sectionId: 'b' } as const;
  // Any mutation other than ADD_SECTION returns before the haptic feedback.
  handle(event({ ...section, mutation: 'REMOVE_SECTION' }));
  expect(trigger).not.toHaveBeenCalled();
  handle(event({ ...section, mutation: 'ADD_SECTION', articlesInfo: [{ id: 1 }] }));
  expect(trigger.mock.calls).toEqual([['impactMedium']]);
  expect(calls).toEqual([['onAddRecipeSection', 'view', 'a', 'b', '[{"id":1}]']]);
  trigger.mockRestore();
});

it('opens the share sheet itself and ignores its rejection', async () => {
  const share = jest.spyOn(Share, 'share').mockRejectedValue(new Error('No sheet'));
  handle(event({ type: 'SOCIAL_SHARE', message: 'a', subject: 'b' }));
  // Gives the rejected promise a turn to settle, so an unhandled rejection would come up within
  // this test.
  await new Promise(setImmediate);
  expect(share.mock.calls).toEqual([[{ message: 'a' }, { subject: 'b' }]]);
  expect(calls).toEqual([]);
  share.mockRestore();
});

describe('onNext', () => {
  it('receives the return value of a CALLBACK action only', () => {
    const inputs: unknown[] = [];
    const callback = (result: unknown, onNext?: ZMLAction): ZMLActionCallback => ({
      actionType: 'CALLBACK',
      callback: (input) => {
        inputs.push(input);
        return result;
      },
      onNext,
    });
    // 'outside' goes to the first callback, whose result 'first' goes to the second. COPY ignores
    // the 'second' it receives and yields no result, so the last callback gets undefined.
    handle(callback('first', callback('second', copy('a', { onNext: callback(0) }))), 'outside');
    expect(inputs).toEqual(['outside', 'first', undefined]);
  });

  it('does not run when the action throws', () => {
    // Without a `callback` function the call throws before `onNext` is scheduled.
    const broken = { actionType: 'CALLBACK', onNext: copy('next') } as never;
    expect(() => handle(broken)).toThrow(TypeError);
    expect(calls).toEqual([]);
  });
});

describe('a debounced action', () => {
  const debounced = (text: string, key?: string, delay = 100) =>
    copy(text, { debounce: { key, delay } });
  const advance = (milliseconds: number) => jest.advanceTimersByTime(milliseconds);

  // The handler already exists at this point, but it looks up setTimeout only when it schedules,
  // so it gets the fake one.
  beforeEach(() => jest.useFakeTimers());
  afterEach(() => jest.useRealTimers());

  it('runs once, after the last call of a burst', () => {
    handle(debounced('a', 'key'));
    advance(99);
    // At 99 ms this restarts the wait, so 'b' is due at 199 ms. The next advance stops at 198 ms,
    // and the last millisecond runs it.
    handle(debounced('b', 'key'));
    advance(99);
    expect(texts()).toEqual([]);
    advance(1);
    expect(texts()).toEqual(['b']);
    handle(debounced('c', 'key'));
    advance(100);
    expect(texts()).toEqual(['b', 'c']);
    // Replaced timers must be cleared, not just ignored when they fire.
    expect(jest.getTimerCount()).toBe(0);
  });

  it('without a key replaces only an action with equal content', () => {
    const callback = (text: string): ZMLAction => ({
      actionType: 'CALLBACK',
      callback: () => calls.push(['onCopy', text]),
      debounce: { delay: 100 },
    });
    // Both callbacks look the same as JSON, which drops functions. They stay apart because the
    // hash gives each function its own id.
    const [one, other] = [callback('one'), callback('other')];
    for (const action of [
      debounced('a'),
      { debounce: { delay: 100 }, text: 'a', actionType: 'COPY' } as const,
      debounced('b'),
      one,
      other,
      one,
    ]) {
      handle(action);
    }
    advance(100);
    // The second 'a' has the same content in another key order, so it replaces the first. The
    // repeated `one` gets a new timer behind `other`, and therefore runs last.
    expect(texts()).toEqual(['a', 'b', 'other', 'one']);
  });

  // Only a delay above zero starts a timer, so the text is there without advancing the clock.
  it.each([0, -5])('runs at once with a delay of %d', (delay) => {
    handle(debounced('a', undefined, delay));
    expect(texts()).toEqual(['a']);
  });

  // Events run their `onNext` through `performIn`, which ignores its debounce. Actions pass theirs
  // to `schedule`, which honours it. So 'b' is copied at once while 'd' waits 100 ms.
  it("is not debounced as an event's onNext, but is as an action's onNext", () => {
    handle(
      copy('a', {
        onNext: event({ type: 'SET_TIME_SLOT', slotId: '1', onNext: debounced('b') }),
      }),
    );
    expect(texts()).toEqual(['a', 'b']);
    handle(copy('c', { onNext: debounced('d') }));
    expect(texts()).toEqual(['a', 'b', 'c']);
    advance(100);
    expect(texts()).toEqual(['a', 'b', 'c', 'd']);
  });

  it('reports an error instead of throwing from its timer', () => {
    const report = jest.spyOn(console, 'error').mockImplementation();
    handle({ actionType: 'CALLBACK', debounce: { delay: 100 } } as never);
    // The timer runs inside this call, so an error that escaped it would fail the test here.
    advance(100);
    expect(report).toHaveBeenCalledTimes(1);
    report.mockRestore();
  });
});

it('recognises cart actions and selling unit events', () => {
  expect(isModifyCartAction()).toBe(false);
  expect(isModifyCartAction(copy('a'))).toBe(false);
  expect(isModifyCartAction({ actionType: 'MODIFY_CART', operations: [], operationId: '' })).toBe(
    true,
  );
  expect(isSellingUnitMutationEvent()).toBe(false);
  // The predicate takes the bare event, so there is no EVENT action around it.
  expect(isSellingUnitMutationEvent({ ...mutation, mutation: 'ADD' })).toBe(true);
});
