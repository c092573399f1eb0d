/*
 * Exercises the page slice, epics and selectors together through a real store, with just the
 * repository and the analytics faked. A test opens a page, which dispatches the fetch, then
 * settles requests by their index and reads the outcome through the page's selector. Requests are
 * subjects that emit synchronously, so the tests assert right after responding, without awaiting
 * anything. Pages and slots share one request list, which makes the order of the calls in a test
 * decide which index belongs to which request.
 */
import { combineReducers } from '@reduxjs/toolkit';
import { createAppStore, SchemaUrl, StateType } from 'lumtor-store-app-kit';
import { cartSlice, ErrorStateKind } from 'lumtor-store-core';
import { runInAction } from 'mobx';
import { Subject } from 'rxjs';
import type {
  PageBlockComponent,
  PageComponent,
  PageSuspense,
  PresentationalComponent,
} from '../document';
import { defaultStateStorage } from '../stores';
import { block, boundary, leaf, slot, tile } from '../testing/pageNodes';
import {
  createPagePlatformEpic,
  createSelectPageAnalyticsContext,
  createSelectPageScreenState,
  pagePlatformSlice,
} from '.';

const { actions } = pagePlatformSlice;
/**
 * Keeps counting across tests, because the default state storage is shared by the whole module: a
 * reused view ID could pick up the local state of an earlier test.
 */
let viewCount = 0;

/**
 * Flattens nested blocks into the IDs of their leaves in display order, so that a test can compare
 * what is shown without spelling out the tree.
 */
const leafIds = (node: PresentationalComponent): string[] =>
  node.type === 'BLOCK' ? node.children.flatMap(leafIds) : [node.id];

/** A real store over a repository whose requests the test settles by hand. */
const setUp = () => {
  // The opening fetch of the first page is at index 0, so with a single page the first refetch or
  // slot reload is at index 1.
  const requests: { pageId: string; params: unknown; response$: Subject<unknown> }[] = [];
  const retrieveLumtorPageData = (pageId: string, params: unknown) => {
    const response$ = new Subject<unknown>();
    requests.push({ pageId, params, response$ });
    return response$;
  };
  const trackStructuredEvent = jest.fn();
  const onEpicError = jest.fn();
  const store = createAppStore({
    reducer: combineReducers({
      cartState: cartSlice.reducer,
      pagePlatformState: pagePlatformSlice.reducer,
    }),
    epic: createPagePlatformEpic(),
    dependencies: {
      lumtorPageRepositoryProvider: { lumtorPageRepository: { retrieveLumtorPageData } },
      analyticsHelper: { trackStructuredEvent },
      stateStorage: defaultStateStorage,
    },
    onEpicError,
  });
  // Without an index this answers the latest request. An index that has no request is ignored
  // silently, so a wrong one shows up in a later assertion, not here.
  const respond = (response: unknown, index = -1) => requests.at(index)?.response$.next(response);
  const fail = (index = -1, error: unknown = 'Refused') =>
    requests.at(index)?.response$.error(error);

  // Without a body the opening request stays unanswered and the page keeps loading until the test
  // responds.
  const openPage = (body?: PageComponent) => {
    const view = { pageId: 'home', viewId: `view-${++viewCount}` };
    const select = createSelectPageScreenState(view.pageId, view.viewId);
    // Runs the selector on each store notification, so that it also goes through the intermediate
    // states that a test never reads.
    store.subscribe(() => select(store.getState()));
    const state = () => select(store.getState());
    // Throws while the page is loading or failed, so a test that reads it too early fails with the
    // actual state type.
    const data = () => {
      const current = state();
      if (current.type !== StateType.Success) throw new Error(`The page is ${current.type}`);
      return current.data;
    };
    const retrieve = () => store.dispatch(actions.retrieveLumtorPageData(view));
    retrieve();
    if (body) respond({ id: 'home', body });
    const shown = () => leafIds(data().processedBodyWithExpression);
    const close = () => store.dispatch(actions.pageUnmount(view));
    return { view, select, state, data, shown, retrieve, close };
  };
  // Addresses a slot by its ID alone, not through a page, which is why one reload can reach
  // several open pages.
  const reload = (suspenseId: string, fields: object = {}) =>
    store.dispatch(actions.retrieveSuspenseComponent({ suspenseId, ...fields }));

  return { store, requests, respond, fail, openPage, reload, trackStructuredEvent, onEpicError };
};

afterEach(() => jest.restoreAllMocks());

describe('fetching a page', () => {
  it('keeps the page and its local state during a refetch, and shows a failure', () => {
    const { openPage, respond, fail } = setUp();
    const page = openPage(boundary('filter', { n: 1 }, leaf('old')));
    // Changes the local state from 1 to 5 behind the document's back. The refetched document still
    // says 1, so a 5 afterwards proves that the state was kept, while the new boundary starts from
    // its own initial state.
    runInAction(() => Object.assign(page.data().internalState.filter ?? {}, { n: 5 }));

    page.retrieve();
    expect(page.shown()).toEqual(['old']);
    respond({ id: 'home', body: boundary('filter', { n: 1 }, boundary('extra', {}, leaf('new'))) });
    expect(page.shown()).toEqual(['new']);
    expect(page.data().internalState).toEqual({ filter: { n: 5 }, extra: {} });

    page.retrieve();
    fail(-1, { isAxiosError: true, request: {} });
    expect(page.state()).toMatchObject({ type: StateType.Error, kind: ErrorStateKind.Network });
    // After a failure there is no page left to keep on display, so this fetch shows as loading,
    // unlike the refetch above.
    page.retrieve();
    expect(page.state().type).toBe(StateType.Loading);
  });

  it('keeps the identity of the components that a refetch leaves as they were', () => {
    const { openPage, respond } = setUp();
    const body = (size: number) => block('root', [leaf('a'), leaf('b', { size })]);
    const page = openPage(body(1));
    const children = () => (page.data().processedBodyWithExpression as PageBlockComponent).children;
    const [a, b] = children();

    page.retrieve();
    // The clone shares no object with the first response, so an unchanged leaf can only be
    // identical if the old one was put back in its place.
    respond(structuredClone({ id: 'home', body: body(2) }));
    expect(children()[0]).toBe(a);
    expect(children()[1]).toEqual({ ...b, size: 2 });
  });

  // In turn: a document without a body, a body of an unknown component type, and a response that
  // isn't an object at all.
  it.each([{ id: 'home' }, { id: 'home', body: { id: 'x', type: 'VIDEO' } }, 'Maintenance'])(
    'fails on the response %j',
    (response) => {
      jest.spyOn(console, 'error').mockImplementation(() => {});
      const { openPage, respond } = setUp();
      const page = openPage();
      respond(response);
      expect(page.state()).toMatchObject({ type: StateType.Error, kind: ErrorStateKind.Default });
    },
  );

  it('drops the result of a request that is older than the one shown', () => {
    const { openPage, respond, fail } = setUp();
    const page = openPage();
    // Opening the page made request 0, and the loop adds 1, 2 and 3.
    for (let count = 0; count < 3; count++) page.retrieve();

    // The answer to 2 cancels 0 and 1, so neither the late page nor the late failure gets through.
    // Request 3 is newer, so it still replaces the page.
    respond({ id: 'home', body: leaf('third') }, 2);
    respond({ id: 'home', body: leaf('first') }, 0);
    fail(1);
    expect(page.shown()).toEqual(['third']);
    respond({ id: 'home', body: leaf('fourth') }, 3);
    expect(page.shown()).toEqual(['fourth']);
  });

  it('cancels the request and drops the local state on unmount', () => {
    const { openPage, requests, store } = setUp();
    const page = openPage(boundary('filter', {}, leaf('a')));
    page.retrieve();
    page.close();

    // Request 0 has been answered; request 1 is the refetch that was under way when the page
    // closed.
    expect(requests[1]?.response$.observed).toBe(false);
    expect(store.getState().pagePlatformState.pagesState).toEqual({});
    expect(defaultStateStorage.get(`home_${page.view.viewId}`)).toBeUndefined();
  });
});

describe('reloading a slot', () => {
  const child = leaf('child');
  const errorConfig = { component: leaf('error') };
  const loadingConfig = (presentation?: string) => ({ presentation, component: leaf('loading') });

  // The last two columns list the leaves shown during a reload and after it fails. ALWAYS hides
  // the child while loading, even if there is no loading component to show instead. Another
  // presentation shows the loading component just where a child is lacking, and none at all shows
  // nothing. After a failure the child comes back, and the error component appears only without
  // one.
  it.each<[string, Partial<PageSuspense>, during: string[], afterFailure: string[]]>([
    [
      'ALWAYS',
      { child, errorConfig, loadingConfig: loadingConfig('ALWAYS') },
      ['loading'],
      ['child'],
    ],
    ['ALWAYS, no component', { child, loadingConfig: { presentation: 'ALWAYS' } }, [], ['child']],
    ['another presentation', { child, loadingConfig: loadingConfig('ONCE') }, ['child'], ['child']],
    ['no child', { errorConfig, loadingConfig: loadingConfig('ONCE') }, ['loading'], ['error']],
    ['no presentation', { loadingConfig: loadingConfig() }, [], []],
  ])('with %s', (_name, fields, during, afterFailure) => {
    const { openPage, reload, respond, fail } = setUp();
    const page = openPage(block('root', [slot('a', fields)]));

    reload('a');
    expect(page.shown()).toEqual(during);
    fail();
    expect(page.shown()).toEqual(afterFailure);
    // A failure doesn't block the slot: a second reload goes out and its content is shown.
    reload('a');
    respond(leaf('fetched'));
    expect(page.shown()).toEqual(['fetched']);
  });

  it('rebuilds only the blocks on its path, in every page that shows it', () => {
    const { openPage, reload, respond, store } = setUp();
    const body = block('root', [block('other', [leaf('x')]), block('section', [slot('a')])]);
    const [first, second] = [openPage(body), openPage(body)];
    // This block is beside the path from the root to the slot, so it must remain the same object
    // after the reload.
    const otherBlock = () => (first.data().processedBodyWithExpression as typeof body).children[0];
    const before = otherBlock();

    reload('a');
    respond(leaf('fetched'));
    expect(first.shown()).toEqual(['x', 'fetched']);
    expect(second.shown()).toEqual(['x', 'fetched']);
    expect(otherBlock()).toBe(before);

    // The slot's content is shared by both pages, so it has to outlive the first one and go when
    // the second closes.
    first.close();
    expect(store.getState().pagePlatformState.suspenseComponents).toHaveProperty('a');
    second.close();
    expect(store.getState().pagePlatformState.suspenseComponents).toEqual({});
  });

  it('shows loading content exactly while the slot itself is being fetched', () => {
    const { openPage, reload, respond } = setUp();
    const always = (id: string) =>
      slot(id, { child: leaf(id), loadingConfig: loadingConfig('ALWAYS') });
    const body = block('root', [always('a'), always('b')]);
    const page = openPage(body);

    // A refetch of the page isn't a fetch of its slots, so they keep their children here; each
    // shows loading only once it is reloaded itself.
    page.retrieve();
    respond({ id: 'home', body });
    expect(page.shown()).toEqual(['a', 'b']);
    reload('a');
    reload('b');
    expect(page.shown()).toEqual(['loading', 'loading']);
  });

  it.each([
    ['new', leaf('new')],
    ['equal', leaf('same')],
  ])('resets the boundaries that do not retain their state, for %s content', (_name, second) => {
    const { openPage, reload, respond } = setUp();
    // The resetting boundary encloses the retaining one, which shows that a reset doesn't spread
    // to boundaries nested inside it.
    const content = (node: PageComponent) =>
      boundary(
        'reset',
        { n: 0 },
        boundary('kept', { n: 0 }, block('b', [node, slot('nested')]), 'RETAIN'),
      );
    const page = openPage(block('root', [slot('a'), boundary('outside', { n: 0 }, leaf('x'))]));
    reload('a');
    respond(content(leaf('same')));
    reload('nested');
    respond(leaf('inner'));
    const { internalState } = page.data();
    // Gives every boundary n = 1 and a key that the document doesn't declare, so that the end
    // result tells apart what was reset, kept or removed.
    runInAction(() => {
      for (const state of Object.values(internalState)) Object.assign(state, { n: 1, local: 1 });
    });

    reload('a');
    respond(content(second));

    expect(page.shown()).toEqual([second.id, 'inner', 'x']);
    // The reset puts back the declared n = 0 but leaves the undeclared key. The boundary outside
    // the slot is untouched, and the nested slot still shows content that was loaded separately.
    expect(internalState).toEqual({
      outside: { n: 1, local: 1 },
      reset: { n: 0, local: 1 },
      kept: { n: 1, local: 1 },
    });
  });

  it('lets the latest reload win, and falls back field by field to the recorded config', () => {
    const { openPage, reload, respond, requests } = setUp();
    const page = openPage(slot('a', { pageConfig: { id: 'recorded', parameters: 'q=1' } }));
    const [first, second, unknown] = [jest.fn(), jest.fn(), jest.fn()];

    reload('a', { onSuccess: first });
    // Gives an ID but no parameters, so the ID is its own and the parameters q=1 come from the
    // recorded config.
    reload('a', { onSuccess: second, pageConfig: { id: 'other' } });
    // No slot has this ID, but plain objects inherit a property of that name, so a lookup that
    // isn't limited to own keys would find something.
    reload('constructor', { onSuccess: unknown, onError: unknown });
    // Arrays have to match in length too, so this also proves that the unknown slot sent no
    // request.
    expect(requests.slice(1)).toMatchObject([
      { pageId: 'recorded', params: 'q=1' },
      { pageId: 'other', params: 'q=1' },
    ]);
    // Answered in reverse order: the older result must neither replace the content nor call its
    // callback, hence the count of 0 for the first.
    respond(leaf('second'), 2);
    respond(leaf('first'), 1);

    expect(page.shown()).toEqual(['second']);
    expect([first, second, unknown].map(({ mock }) => mock.calls.length)).toEqual([0, 1, 0]);
  });

  it('shows a result whose callback reloads the slot again', () => {
    const { openPage, reload, respond } = setUp();
    const page = openPage(slot('a'));
    // The callback starts the next reload while the first result is still being handled, which
    // must not cancel that result before it is shown.
    reload('a', { onSuccess: () => reload('a') });
    respond(leaf('first'));
    expect(page.shown()).toEqual(['first']);
    respond(leaf('second'));
    expect(page.shown()).toEqual(['second']);
  });

  it('shows the newest content of a slot whose content ends with itself, also after a refetch', () => {
    const { openPage, reload, requests, respond } = setUp();
    const body = block('root', [leaf('top'), slot('a', { child: leaf('button') })]);
    const page = openPage(body);
    for (const start of [1, 2]) {
      // The fetched content ends with a slot of the same ID, whose button stands for the next
      // batch and whose config names the next start.
      const more = slot('a', {
        child: leaf(`button-${start}`),
        pageConfig: { parameters: { start: start + 1 } },
      });
      // The second round passes just an ID, so its parameters come from the slot inside the first
      // batch: start is 2, as checked below.
      reload('a', start === 1 ? {} : { pageConfig: { id: 'a-content' } });
      respond(block(`batch-${start}`, [leaf(`item-${start}`), more]));
      expect(page.shown()).toEqual(['top', `item-${start}`, `button-${start}`]);
    }
    expect(requests.at(-1)?.params).toEqual({ start: 2 });

    // The refetched document holds the original slot with its first button, yet the content loaded
    // last stays in place.
    page.retrieve();
    respond({ id: 'home', body });
    expect(page.shown()).toEqual(['top', 'item-2', 'button-2']);
  });

  it('cancels the request when the last page with the slot closes', () => {
    const { openPage, reload, requests } = setUp();
    const page = openPage(slot('a'));
    reload('a');
    page.close();
    expect(requests[1]?.response$.observed).toBe(false);
  });

  it('treats broken content as a failure, and keeps the page and other slots working', () => {
    jest.spyOn(console, 'error').mockImplementation(() => {});
    const { openPage, reload, respond, onEpicError } = setUp();
    const text = leaf('text', { zml: { markdown: { expression: '1' } } });
    const page = openPage(block('root', [text, slot('a', { errorConfig }), slot('b')]));
    const onError = jest.fn();

    reload('b');
    // Slot b was reloaded first, so it owns request 1 and this one is request 2, which the broken
    // response answers by default.
    reload('a', { onError });
    respond(block('broken', [{ id: 'x', type: 'VIDEO' } as never]));
    respond(leaf('fetched'), 1);

    expect(page.shown()).toEqual(['text', 'error', 'fetched']);
    // The page's expression paths must survive the slot's failure, without being recorded twice.
    expect(page.data().componentExpressionPaths.get('text')).toHaveLength(1);
    expect(onError).toHaveBeenCalledTimes(1);
    expect(onEpicError).toHaveBeenCalledTimes(1);
  });
});

describe('analytics', () => {
  const context = (schema: string) => ({ schema, data: {} });

  it("lists the body's, the page's and the screen's contexts", () => {
    const { openPage, respond, store } = setUp();
    const select = createSelectPageAnalyticsContext('home', openPage().select);
    // While the page is loading there are no tiles to read, so the screen context has no product
    // IDs yet. Once loaded, it lists them in display order.
    const screen = { name: 'page', page_template: { id: 'home' } };
    expect(select(store.getState())).toEqual([{ schema: SchemaUrl.Screen, data: screen }]);

    respond({
      analytics: { contexts: [context('page')] },
      body: block('root', [tile('a'), tile('b')], { analytics: { contexts: [context('body')] } }),
    });
    expect(select(store.getState())).toEqual([
      context('body'),
      context('page'),
      { schema: SchemaUrl.Screen, data: { ...screen, product_ids: ['a', 'b'] } },
    ]);
  });

  it('tracks impressions of components with contexts, while the page is focused', () => {
    const { openPage, store, trackStructuredEvent } = setUp();
    // The page is left loading on purpose: tracking depends on the focus of the view, not on its
    // data.
    const { view } = openPage();
    const decorators = [{ type: 'UNAVAILABLE', reason: 'OUT_OF_STOCK' }];
    const analytics = { contexts: [context('tile')] };
    const seen = actions.onVisiblePageComponentsChanged({
      ...view,
      visibleItems: [
        leaf('plain'),
        tile('a', { sellingUnit: { id: 'a', decorators } }, { analytics }),
      ],
      parentAnalytics: [context('page')],
      expressionsParserContext: {},
    });

    // Sent before the view has focus, so it must leave no trace; the single call expected below
    // comes from the second dispatch.
    store.dispatch(seen);
    store.dispatch(actions.onPageFocusChanged({ ...view, focused: true }));
    store.dispatch(seen);

    // The sixth argument holds the contexts. One entry is expected because the plain leaf has
    // none, and the unavailability context follows from the tile's decorator.
    expect(trackStructuredEvent.mock.calls.map((call) => call[5])).toEqual([
      [
        context('page'),
        context('tile'),
        {
          schema: SchemaUrl.Unavailability,
          data: { reason: 'OUT_OF_STOCK', product_id: 'a', product_ids: [] },
        },
      ],
    ]);
  });
});
