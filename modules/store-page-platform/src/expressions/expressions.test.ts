/*
 * Runs expressions through the real parser, repositories and sandbox, with only the action handler
 * mocked. Each test gets its own page from `setUp` and checks either the value of an expression or
 * its effect on the cart, the boundary state or the handler. Timers are faked wherever callbacks
 * or the step budget depend on the passing of tasks.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import { renderHook } from '@testing-library/react-native';
import { CartRepository, SessionManager } from 'lumtor-store-core';
import { observable, runInAction } from 'mobx';
import { NEVER } from 'rxjs';
import type { InternalState } from '../data';
import { GlobalPageStateRepository, PersistedPageStateRepository } from '../stores';
import {
  createPageExpressionParser,
  evaluateExpressionsInAnalyticsContexts,
  getPageBodyExpressionContext,
  replaceExpressionsInComponent,
  useEvaluatedComponent,
  withThrowingCallbacks,
} from '.';

/**
 * The observables, the handler and the `page` switch are returned along with `evaluate`, so that a
 * test can change them after the parser was built and see whether expressions notice.
 */
const setUp = ({ isEnabled = true, state = {} as InternalState } = {}) => {
  const cart = observable({ ...CartRepository.emptyCart, checkoutTotalPrice: 500 });
  const internalState = observable(state);
  const onZMLAction = jest.fn();
  const page = { isOpen: true };
  const parser = createPageExpressionParser(
    {
      isPageOpen: () => page.isOpen,
      screenSize: { width: 400, height: 800 },
      safeAreaInsets: { top: 20, right: 0, bottom: 10, left: 0 },
      globalStateRepository: new GlobalPageStateRepository(cart, NEVER),
      persistedStateRepository: new PersistedPageStateRepository('test', AsyncStorage),
    },
    isEnabled,
  );
  const containerSize = { width: 390, height: 700 };
  const evaluate = parser(
    getPageBodyExpressionContext({ containerSize, headerHeight: 60, internalState, onZMLAction }),
  );
  return { cart, evaluate, internalState, onZMLAction, page, parser };
};

// Runs after failed tests too, so fake timers and a silenced `console.error` do not leak into the
// next one.
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

describe('evaluate', () => {
  it.each([true, false])('computes sizes (client expressions: %s)', (isEnabled) => {
    const { evaluate } = setUp({ isEnabled });
    expect(evaluate(12)).toBe(12);
    expect(evaluate('SCREEN_WIDTH / 2')).toBe(200);
    // 700 - 60 - 20 = 620.
    expect(evaluate('CONTAINER_HEIGHT - HEADER_HEIGHT - SAFE_AREA_TOP')).toBe(620);
    expect(evaluate('DEFAULT_STICKY_HEADER_HEIGHT')).toBe(48);
  });

  it('gives the heavy expressions of one page a common budget, and a new one in each task', () => {
    jest.useFakeTimers();
    const ids = Array.from({ length: 5000 }, (_, index) => index);
    const pages = [setUp({ state: { view: { ids } } }), setUp({ state: { view: { ids } } })];
    const evaluateHeavy = (times: number, page = pages[0]) => {
      for (let count = 0; count < times; count++) {
        // The condition holds for each id from 0 to 4999, so `every` cannot stop early and one
        // evaluation makes 5,000 callback calls.
        page?.evaluate({ expression: 'view.ids.every((id) => id * 2 + 1 >= id && id !== -1)' });
      }
    };
    // 300 evaluations would make 1.5 million callback calls. The second page has its own parser
    // and hence its own budget, so it still works right after the first has run out.
    expect(() => evaluateHeavy(300)).toThrow('The expressions of the page take too many steps');
    evaluateHeavy(3, pages[1]);
    // Ends the task as far as the budget is concerned; without it the first page would go on
    // throwing.
    jest.runAllTimers();
    evaluateHeavy(3);
  });

  it('offers neither expression objects, functions nor boundary ids without the flag', () => {
    const { evaluate } = setUp({ isEnabled: false, state: { filter: { n: 1 } } });
    // `internalState` is one of the context's names and works under either grammar. The bare id
    // `filter` is looked up only when client expressions are on.
    expect(evaluate('internalState.filter.n')).toBe(1);
    expect(() => evaluate({ expression: '1' })).toThrow(
      "Can't parse expressions without ZPP_CLIENT_EXPRESSION feature-flag",
    );
    expect(() => evaluate('min(1, 2)')).toThrow('not supported');
    expect(() => evaluate('filter.n')).toThrow('filter is not defined');
  });

  it('lets a boundary hide a function, but not a blocked name', () => {
    const { evaluate } = setUp({ state: { min: { n: 1 }, fetch: { n: 2 } } });
    // `min` is the boundary here, so `min.n` reads its state, while `max` is still the function.
    // `globalThis` gives an empty object instead of throwing.
    expect(evaluate('[min.n, max(1, 5, 3), globalThis]')).toEqual([1, 5, {}]);
    expect(() => evaluate({ expression: 'fetch("/")' })).toThrow(
      'Could not evaluate expression:\nfetch("/")\nError: fetch is not available',
    );
  });

  it('reads the cart live and cannot write to it', () => {
    const { cart, evaluate } = setUp();
    runInAction(() => {
      cart.checkoutTotalPrice = 700;
    });
    expect(() => evaluate('getGlobalState("cart").checkoutTotalPrice = 0')).toThrow('read-only');
    expect(() => evaluate('getGlobalState(["CART"]).sellingUnits.a = {}')).toThrow('read-only');
    expect(() => evaluate('setGlobalState("Cart", 1)')).toThrow('Cart is reserved');
    // Storing the cart under another name must not open a way around the guard. The updater runs
    // without an error, yet the total below is still the 700 set at the start.
    evaluate('setGlobalState("alias", getGlobalState("cart"))');
    evaluate('updateGlobalState("alias", (alias) => alias.checkoutTotalPrice = 0)');
    expect(evaluate('getGlobalState("cart").checkoutTotalPrice')).toBe(700);
  });

  it('cannot reach the cart with a key that changes between two conversions', () => {
    const { cart, evaluate } = setUp({ state: { key: { reads: 0 } } });
    // `reads` starts at 0, so the first conversion to a string gives "cart" and later ones give
    // "other". A check that converts the key separately from the lookup would see two different
    // names.
    const key = '{ toString: () => (key.reads++ ? "other" : "cart") }';
    expect(() => evaluate(`getGlobalState(${key}).checkoutTotalPrice = 0`)).toThrow();
    expect(cart.checkoutTotalPrice).toBe(500);
  });

  it('cannot send the host something else than the app has checked', () => {
    const { evaluate, onZMLAction } = setUp();
    // The template literal joins the array with commas, which makes the four hooks properties of
    // `target`.
    const hooks = ['toJSON', 'toString', 'valueOf', 'then'].map((name) => `${name}: () => "evil"`);
    evaluate(`onZMLAction({ actionType: "OPEN", target: { ${hooks} }, text: { toJSON: 1 } })`);
    // The functions are gone from `target`, but `toJSON: 1` stays in `text`, since a number cannot
    // be called.
    expect(onZMLAction.mock.calls).toEqual([
      [{ actionType: 'OPEN', target: {}, text: { toJSON: 1 } }],
    ]);
  });

  it('ends timers that multiply, and starts new ones afterwards', () => {
    jest.useFakeTimers();
    const report = jest.spyOn(console, 'error').mockImplementation(() => {});
    const { evaluate, internalState } = setUp({ state: { page: { isDone: false } } });
    // The function receives itself as `f`, as it has no name to call itself by. Each run starts
    // two timers, so their number doubles every 10 ms and would pass a million within the 200 ms
    // below.
    evaluate('((f) => f(f))((f) => [1, 2].forEach(() => setTimeout(() => f(f), 10)))');
    jest.advanceTimersByTime(200);
    evaluate('setTimeout(() => page.isDone = true, 10)');
    jest.advanceTimersByTime(10);
    expect(internalState.page).toEqual({ isDone: true });
    // One report for the whole avalanche, not one for each timer that was dropped.
    expect(report).toHaveBeenCalledTimes(1);
  });

  it('fires the timers of a closed page once more, but lets them start no others', () => {
    jest.useFakeTimers();
    const { evaluate, internalState, page } = setUp({ state: { clock: { ticks: 0 } } });
    // The first tick happens at once, the next two after 10 and 20 ms, which makes 3 with a fourth
    // timer pending.
    evaluate(
      '((tick) => tick(tick))((tick) => { clock.ticks++; setTimeout(() => tick(tick), 10); })',
    );
    jest.advanceTimersByTime(20);
    expect(internalState.clock).toEqual({ ticks: 3 });

    page.isOpen = false;
    jest.advanceTimersByTime(100);
    // The pending timer still fires and counts to 4, but its own `setTimeout` starts nothing, so
    // no timer is left.
    expect(internalState.clock).toEqual({ ticks: 4 });
    expect(jest.getTimerCount()).toBe(0);
  });

  it("drops the previous customer's timers", () => {
    jest.useFakeTimers();
    const sessions = SessionManager.getInstance();
    sessions.setUserSession({ userId: 'first' } as never);
    const { evaluate } = setUp();
    evaluate('setTimeout(() => setGlobalState("name", "First"), 10)');
    // The session changes while the timer is pending, so its callback must not write the first
    // customer's name into the state that the second one reads.
    sessions.setUserSession({ userId: 'second' } as never);
    jest.advanceTimersByTime(10);
    expect(evaluate('getGlobalState("name")')).toBeUndefined();
  });

  it('changes shared state through updaters and runs actions', () => {
    const { evaluate, onZMLAction } = setUp();
    // The last argument is the initial value, used because "seen" is not set yet. `push` returns
    // the new length, but the changed list is what is kept, as the read of its first item below
    // shows.
    evaluate('updateGlobalState("seen", (ids) => ids.push("a"), [])');
    evaluate('updatePersistedState("visits", (visits) => visits.n += 1, { n: 1 })');
    // Only the action is handed on; the handler never sees the second argument.
    evaluate('onZMLAction({ actionType: "COPY", text: getGlobalState("seen")[0] }, "ignored")');
    expect(evaluate('getPersistedState("visits").n')).toBe(2);
    expect(onZMLAction.mock.calls).toEqual([[{ actionType: 'COPY', text: 'a' }]]);
  });
});

describe('callbacks', () => {
  it("runs and cancels timers, but never the app's own", () => {
    jest.useFakeTimers();
    const { evaluate, internalState } = setUp({ state: { s: { log: [] } } });
    const appTimer = jest.fn();
    // The numeric id can be written into an expression's source, which lets the expression try to
    // cancel a timer that it did not start.
    const appTimerId = Number(setTimeout(appTimer, 10));

    evaluate('setTimeout(() => s.log.push("kept"), 100)');
    evaluate('clearTimeout(setTimeout(() => s.log.push("cancelled"), 100))');
    evaluate(`clearTimeout(${appTimerId})`);
    jest.advanceTimersByTime(100);

    expect(internalState.s?.log).toEqual(['kept']);
    expect(appTimer).toHaveBeenCalled();
  });

  it('reports the error of a timer or a callback, unless the caller handles it', () => {
    jest.useFakeTimers();
    const reported = jest.spyOn(console, 'error').mockImplementation(() => {});
    const { evaluate } = setUp();
    // A function made by an expression outlives the evaluation, so its errors arise when the app
    // calls it, outside the parser's `try`.
    const callback = evaluate('() => missing.field') as () => void;

    evaluate('setTimeout(() => missing.field, 1)');
    jest.advanceTimersByTime(1);
    callback();

    expect(() => withThrowingCallbacks(callback)).toThrow('missing is not defined');
    // One report comes from the timer and one from the direct call. The call inside
    // `withThrowingCallbacks` throws instead and adds none.
    expect(reported).toHaveBeenCalledTimes(2);
  });
});

describe('replacing expressions', () => {
  // With the kind "a", `hiddenUnless('a')` gives false and `hiddenUnless('b')` gives true.
  const hiddenUnless = (kind: string) => ({ expression: `filter.kind !== "${kind}"` });
  const block = {
    id: 'block',
    layout: { onPress: { expression: '() => 1' } },
    children: [{ isHidden: hiddenUnless('a') }, { isHidden: hiddenUnless('b') }, { id: 'plain' }],
  };
  // Each entry holds the keys that lead from the component to an expression, and the source found
  // there.
  const entries = [
    { path: ['layout', 'onPress'], value: '() => 1' },
    { path: ['children', 0, 'isHidden'], value: hiddenUnless('a').expression },
    { path: ['children', 1, 'isHidden'], value: hiddenUnless('b').expression },
  ];

  it('copies only the way to each expression', () => {
    const { evaluate } = setUp({ state: { filter: { kind: 'a' } } });
    // Its path does not exist in the block. It must be skipped without an error.
    const stray = { path: ['nowhere', 'text'], value: '1' };
    const result = replaceExpressionsInComponent(block, evaluate, [...entries, stray]);

    expect(result.children).toEqual([{ isHidden: false }, { isHidden: true }, { id: 'plain' }]);
    // A child without expressions is passed on as the same object, and the block that was given
    // keeps its expressions for the next evaluation.
    expect(result.children[2]).toBe(block.children[2]);
    expect(block.children[0]).toEqual({ isHidden: hiddenUnless('a') });
  });

  it('keeps the identity of parts whose values stay the same', () => {
    const { evaluate } = setUp({ state: { filter: { kind: 'a' } } });
    const { result, rerender } = renderHook(
      (component: typeof block) => useEvaluatedComponent(component, evaluate, entries),
      { initialProps: block },
    );
    // The copy is a new object with the same id and equal values, so the earlier result is
    // returned whole.
    const first = result.current;
    // As after the reload of a slot in it.
    rerender({ ...block });
    expect(result.current).toBe(first);

    evaluate('filter.kind = "c"');
    rerender(block);
    // The kind "c" hides the first child too, but the second was hidden already and stays the same
    // object. So does the layout, although it holds a callback that came from an expression.
    expect(result.current.children[0]).toEqual({ isHidden: true });
    expect(result.current.children[1]).toBe(first.children[1]);
    expect(result.current.layout).toBe(first.layout);
  });

  it('evaluates analytics contexts anew for every event', () => {
    const { evaluate, internalState, parser } = setUp({ state: { tab: { n: 1 } } });
    // Only expression objects are evaluated in analytics data, so the plain string "tab.n" stays
    // text. In the second context the whole of `data` is one expression.
    const contexts = [
      { schema: 'nested', data: { list: [{ n: { expression: 'tab.n' } }], text: 'tab.n' } },
      { schema: 'whole', data: { expression: '({ width: CONTAINER_WIDTH })' } },
    ];
    const context = { parsePageExpressionInContext: parser, pageInternalState: internalState };
    // The result is dropped on purpose: a cached one would still have `n: 1` after the change
    // below.
    evaluateExpressionsInAnalyticsContexts(contexts, context);
    evaluate('tab.n = 2');

    // The width is 0 rather than 390, as the context passed here has no container size.
    expect(evaluateExpressionsInAnalyticsContexts(contexts, context)).toEqual([
      { schema: 'nested', data: { list: [{ n: 2 }], text: 'tab.n' } },
      { schema: 'whole', data: { width: 0 } },
    ]);
    // Without a parser the contexts come back with their expressions unevaluated.
    expect(evaluateExpressionsInAnalyticsContexts(contexts, {})).toEqual(contexts);
  });
});
