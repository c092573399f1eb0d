import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { SchemaUrl } from 'lumtor-store-app-kit';
import { FlyToBasketProvider } from 'lumtor-store-basket';
import {
  CartRepository,
  LumtorError,
  RepositoryProviderImpl,
  SessionManager,
} from 'lumtor-store-core';
import {
  CirclePlaceholderView,
  DialogProviderImpl,
  FullScreenComponentProviderImpl,
} from 'lumtor-store-design-system';
import { GlobalPageStateRepository } from 'lumtor-store-page-platform';
import { mountRoot, reportedEvents, scriptHost, setUpTestService } from 'lumtor-store-testing';
import { ActivityIndicator, Text } from 'react-native';
import { NEVER, type Observable, of, Subject, throwError } from 'rxjs';
import '.';

const service = setUpTestService({ signedInAs: 'noor@example.com' });
const host = scriptHost('shoppingapi');
const navigation = scriptHost('navigationapi');

const expression = (source: string) => ({ expression: source });
const node = (id: string, component: object, fields: object = {}) => ({
  id,
  type: 'ZML',
  zml: { zmlVersion: '0.1.0', component },
  ...fields,
});
const text = (id: string, markdown: unknown = id, fields: object = {}) =>
  node(id, { type: 'RICH_TEXT', markdown }, fields);
const button = (title: string, onPress: object) =>
  node(title, { type: 'TEXT_BUTTON', title, onPress });
const callback = (source: string, fields: object = {}) => ({
  actionType: 'CALLBACK',
  callback: expression(source),
  ...fields,
});
const toast = (message: string) => ({ actionType: 'EVENT', action: { type: 'TOAST', message } });
/** Does not scroll, so that all children render without a measured list. */
const block = (id: string, children: object[], fields: object = {}) => ({
  id,
  type: 'BLOCK',
  layout: { type: 'FLOW', overflow: 'HIDDEN' },
  children,
  ...fields,
});
const boundary = (id: string, state: object, child: object) => ({
  id,
  type: 'STATE_BOUNDARY',
  state,
  child,
});

const launchProperties = {
  state: 'LUMTOR_PAGE',
  viewId: 'view-1',
  pageId: 'sample',
  featureFlags: [{ name: 'ZPP_CLIENT_EXPRESSION' }],
};

const networkClient = () => RepositoryProviderImpl.getInstance().networkClient;

const serve = (pages: Record<string, object>) =>
  jest.spyOn(networkClient(), 'get').mockImplementation((path) => {
    const page = pages[path.replace('pages/', '')];
    return page ? of(page) : throwError(() => 'Not found');
  });

const layOut = () =>
  fireEvent(screen.getByTestId('LumtorPageFullScreen.BodyContainer'), 'layout', {
    nativeEvent: { layout: { x: 0, y: 0, width: 375, height: 700 } },
  });

const openPage = async (body: object, otherPages: Record<string, object> = {}, properties = {}) => {
  const get = serve({ sample: { id: 'sample-page', body }, ...otherPages });
  const root = mountRoot('VezoveZezudShoppingMiniApp', { ...launchProperties, ...properties });
  layOut();
  await act(async () => {});
  return { get, root };
};

const press = (title: string) => act(async () => fireEvent.press(screen.getByText(title)));
const toasts = () =>
  host.received('onShowToast').map((sent) => (sent as { message: string }).message);
const silenceReports = () => jest.spyOn(console, 'error').mockImplementation(() => {});

afterEach(() => jest.restoreAllMocks());

describe('a page without a document', () => {
  const mountWith = (response$: Observable<unknown>, properties: object) => {
    const get = jest.spyOn(networkClient(), 'get').mockReturnValue(response$);
    mountRoot('VezoveZezudShoppingMiniApp', { ...launchProperties, ...properties });
    return get;
  };
  const refusal$ = throwError(() => 'Refused');

  it.each([
    ['loads', 'NAVIGATION_STACK', 'Back'],
    ['loads', 'MODAL_FULL_SCREEN', 'Close'],
    ['loads', 'MODAL_OVER_CONTEXT', 'Close'],
    ['has failed', 'NAVIGATION_STACK', 'Back'],
    ['has failed', 'MODAL_OVER_CONTEXT', 'Close'],
  ])('that %s in %s can be left with "%s"', async (state, presentationMode, name) => {
    mountWith(state === 'loads' ? NEVER : refusal$, { presentationMode });
    await act(async () => fireEvent.press(screen.getByLabelText(name)));
    expect(host.received('onPageDismiss')).toEqual([{ viewId: 'view-1' }]);
  });

  it.each([true, false])('shows a spinner only if asked to: %s', (showLoadingIndicator) => {
    mountWith(NEVER, { presentationMode: 'EMBEDDED', showLoadingIndicator });
    expect(screen.UNSAFE_queryAllByType(ActivityIndicator)).toHaveLength(
      Number(showLoadingIndicator),
    );
    expect(screen.queryByLabelText(/Back|Close/)).not.toBeOnTheScreen();
  });

  it('loads again on retry', async () => {
    const get = mountWith(refusal$, {});
    get.mockReturnValue(of({ id: 'sample', body: text('Apples') }));
    await press('Try again');
    layOut();
    expect(screen.getByText('Apples')).toBeOnTheScreen();
  });

  it('shows circles without a retry in that error style', () => {
    mountWith(refusal$, { errorStyle: 'CIRCLES_PLACEHOLDER' });
    expect(screen.UNSAFE_queryAllByType(CirclePlaceholderView)).toHaveLength(1);
    expect(screen.queryByText('Try again')).not.toBeOnTheScreen();
  });
});

describe('the shopping root', () => {
  it('is empty in any other launch state', () => {
    mountRoot('VezoveZezudShoppingMiniApp', { ...launchProperties, state: 'SEARCH' });
    expect(screen.toJSON()).toBeNull();
  });

  it('shows a page, and sends its articles and actions to the host', async () => {
    const content = { type: 'SELLING_UNIT_TILE', sellingUnit: { id: 's1', maxCount: 3 } };
    await openPage(
      block('root', [
        text('apple', 'Apple', { content }),
        button('Open', { actionType: 'OPEN', target: 'app://fruit' }),
        button('Close', { actionType: 'CLOSE', popCount: 2 }),
      ]),
      {},
      { basketPosition: { x: 300, y: 780 } },
    );
    await press('Open');
    await press('Close');

    expect(screen.getByText('Apple')).toBeOnTheScreen();
    expect(FlyToBasketProvider.getInstance().getBasketPosition()).toEqual({ x: 300, y: 780 });
    expect(host.received('cacheArticles')).toEqual(['[{"id":"s1","max_count":3}]']);
    expect(host.received('openDeeplink')).toEqual([
      { viewId: 'view-1', target: 'app://fruit', method: 'NAVIGATE' },
    ]);
    expect(host.received('onPageDismiss')).toEqual([{ viewId: 'view-1', popCount: 2 }]);
  });

  it('fetches again only when the content of the request parameters changes', async () => {
    const { get, root } = await openPage(text('a'), {}, { requestParams: { query: 'apple' } });
    root.setLaunchProperties({ ...launchProperties, requestParams: { query: 'apple' } });
    root.setLaunchProperties({ ...launchProperties, requestParams: { query: 'pear' } });

    expect(get.mock.calls.map(([, query]) => query)).toEqual([
      { query: 'apple' },
      { query: 'pear' },
    ]);
  });

  it('runs a focus action when the host shows its own view again', async () => {
    await openPage(text('a', 'A', { onPageFocus: toast('Back') }));
    for (const viewId of ['another-view', 'view-1']) {
      await host.emit('onPageDisappear', viewId);
      await host.emit('onPageAppear', viewId);
    }
    expect(toasts()).toEqual(['Back']);
  });

  it("fills a slot on RELOAD and runs the action's follow-up", async () => {
    const reload = (id: string) => ({
      actionType: 'RELOAD',
      suspenseId: 'offers',
      pageConfig: { id },
      onSuccess: toast('Loaded'),
      onError: toast('Failed'),
    });
    const slot = {
      id: 'slot',
      type: 'SUSPENSE',
      suspenseId: 'offers',
      errorConfig: { component: text('Sorry') },
    };
    await openPage(
      block('root', [button('Missing', reload('missing')), button('Load', reload('offers')), slot]),
      {
        offers: boundary(
          'offers',
          { count: 3 },
          text('count', expression('offers.count + " offers"')),
        ),
      },
    );

    await press('Missing');
    expect(screen.getByText('Sorry')).toBeOnTheScreen();
    await press('Load');
    expect(screen.getByText('3 offers')).toBeOnTheScreen();
    expect(toasts()).toEqual(['Failed', 'Loaded']);
  });

  it('takes back the presses on plus when their requests fail, and says so', async () => {
    const response$ = new Subject<unknown>();
    jest.spyOn(networkClient(), 'post').mockReturnValue(response$);
    await openPage(
      block('root', [
        text(
          'count',
          expression('"In cart: " + (getGlobalState("cart").sellingUnits.s9?.quantity ?? 0)'),
        ),
        button('Plus', {
          actionType: 'MODIFY_CART',
          operationId: 'same-for-every-press',
          operations: [{ type: 'ADD', sellingUnitId: 's9', quantity: 1, sellingUnitPrice: 100 }],
          onNext: { actionType: 'URL', path: 'cart/change' },
        }),
      ]),
    );

    await press('Plus');
    await press('Plus');
    expect(screen.getByText('In cart: 2')).toBeOnTheScreen();
    await act(async () => response$.error('Refused'));
    expect(screen.getByText('In cart: 0')).toBeOnTheScreen();
    expect(toasts()).toEqual([LumtorError.generic.getMessage()]);
  });

  it('sends screen views, impressions and taps with evaluated contexts', async () => {
    const context = { schema: SchemaUrl.ViewTile, data: { tab: expression('tabs.selected') } };
    const hostContext = { schema: SchemaUrl.ViewSection, data: { source: 'search' } };
    const select = {
      ...button('Select', callback('() => tabs.selected = 2')),
      analytics: { contexts: [context] },
    };
    await openPage(
      boundary('tabs', { selected: 1 }, block('root', [select])),
      {},
      { analyticsContexts: [hostContext] },
    );
    const eventsOfTile = () =>
      reportedEvents(service).filter(({ contexts }) =>
        contexts.some(({ schema }) => schema === context.schema),
      );

    await waitFor(() => expect(eventsOfTile()).toHaveLength(1));
    await press('Select');
    await waitFor(() => expect(eventsOfTile()).toHaveLength(2));

    const withTab = (tab: number) =>
      expect.arrayContaining([hostContext, { ...context, data: { tab } }]);
    expect(reportedEvents(service).map(({ event }) => event)).toContain('sample-page');
    expect(eventsOfTile()).toMatchObject([
      { event: expect.arrayContaining(['VIEW_COMPONENT']), contexts: withTab(1) },
      { event: { data: { action: 'tap', target: 'button' } }, contexts: withTab(2) },
    ]);
  });

  it("forgets the previous customer's global state", async () => {
    const sessions = SessionManager.getInstance();
    sessions.setUserSession({ userId: 'first' } as never);
    await openPage(
      block('root', [
        text('greeting', expression('getGlobalState("name") ?? "Nobody"')),
        button('Remember', callback('() => setGlobalState("name", "Noor")')),
      ]),
    );
    await press('Remember');
    expect(screen.getByText('Noor')).toBeOnTheScreen();

    act(() => sessions.setUserSession({ userId: 'second' } as never));
    expect(screen.getByText('Nobody')).toBeOnTheScreen();
  });
});

describe('a change of state', () => {
  it('re-renders only the nodes that read it', async () => {
    // Every node reads a global key of its own, so the reads tell which nodes rendered.
    const probe = (id: string, source: string) =>
      expression(`(getGlobalState("${id}"), ${source})`);
    const onMount = (id: string) => ({ onMount: probe(id, 'null') });
    await openPage(
      boundary(
        'counter',
        { count: 0, unread: 0 },
        boundary(
          'filter',
          { kind: 'all' },
          block(
            'root',
            [
              text('count', probe('count', '"Count " + counter.count')),
              text('bystander', probe('bystander', '"Bystander"')),
              block(
                'grid',
                ['fruit', 'bread'].map((kind) =>
                  text(kind, probe(kind, `"${kind}"`), {
                    isHidden: expression(`!["all", "${kind}"].includes(filter.kind)`),
                    size: { mainAxis: expression('CONTAINER_WIDTH / 5') },
                  }),
                ),
                onMount('grid'),
              ),
              button('Count', callback('() => counter.count++')),
              button('Unread', callback('() => counter.unread++')),
              button('Filter', callback('() => filter.kind = "fruit"')),
            ],
            onMount('root'),
          ),
        ),
      ),
    );
    const globalState = GlobalPageStateRepository.getInstance(CartRepository.emptyCart);
    const reads = jest.spyOn(globalState, 'get');
    const rendersAfter = async (title: string) => {
      reads.mockClear();
      await press(title);
      return reads.mock.calls.map(([key]) => key);
    };

    expect(await rendersAfter('Count')).toEqual(['count']);
    expect(screen.getByText('Count 1')).toBeOnTheScreen();
    expect(await rendersAfter('Unread')).toEqual([]);
    expect(await rendersAfter('Filter')).toEqual(['grid']);
    expect(screen.queryByText('bread')).toBeNull();
  });
});

describe('a page with mistakes', () => {
  const reportsOf = (spy: jest.SpyInstance) =>
    spy.mock.calls.filter(([error]) => String(error).includes('could not be rendered'));

  it('shows the error view, reports once, and starts afresh on retry', async () => {
    const reports = silenceReports();
    const title = (id: string) => text(id, expression('state.product.name'));
    await openPage(
      boundary(
        'state',
        { product: { name: 'Apple' } },
        block('root', [
          title('a'),
          title('b'),
          button('Break', callback('() => state.product = null')),
        ]),
      ),
    );

    await press('Break');
    expect(screen.queryByText('Break')).toBeNull();
    expect(reportsOf(reports)).toHaveLength(1);

    await press('Try again');
    layOut();
    expect(screen.getAllByText('Apple')).toHaveLength(2);
  });

  it('leaves out a title that is no string and a component without a document', async () => {
    const body = block('root', [{ id: 'empty', type: 'ZML', zml: null }, text('Apples')]);
    serve({ sample: { id: 'sample', header: { type: 'STATIC', title: { n: 1 } }, body } });
    mountRoot('VezoveZezudShoppingMiniApp', launchProperties);
    layOut();
    fireEvent(screen.getByTestId('LumtorPage.Header.Container'), 'layout', {
      nativeEvent: { layout: { height: 48 } },
    });
    expect(screen.getByText('Apples')).toBeOnTheScreen();
  });

  it('stops an expression that changes what it reads', async () => {
    const reports = silenceReports();
    const restless = text('a', expression('"n" + state.n++'));
    const start = button('Start', callback('() => state.n = 10'));
    await openPage(boundary('state', { n: 0 }, block('root', [restless, start])));
    await press('Start');
    expect(reportsOf(reports)).toHaveLength(1);
  });

  it('stays when an analytics expression fails', async () => {
    const reports = silenceReports();
    const contexts = [{ schema: SchemaUrl.ViewTile, data: expression('missing.field') }];
    await openPage({ ...button('Buy', toast('Bought')), analytics: { contexts } });
    await press('Buy');

    expect(toasts()).toEqual(['Bought']);
    expect(String(reports.mock.lastCall)).toContain('An analytics event of a page was dropped');
  });

  it('stays when a callback fails, and does not continue its chain', async () => {
    const reports = silenceReports();
    await openPage(button('Save', callback('() => missing.field', { onNext: toast('Saved') })));
    await press('Save');

    expect(screen.getByText('Save')).toBeOnTheScreen();
    expect(toasts()).toEqual([]);
    expect(reports).toHaveBeenCalledTimes(1);
  });
});

describe('the full-screen overlay root', () => {
  beforeEach(() => navigation.respond('back'));

  it('asks the host to close it after the last dialog', async () => {
    for (const title of ['First', 'Second']) {
      DialogProviderImpl.getInstance().addDialog({
        dialogModel: { title, buttons: [{ title: `Close ${title}` }] },
        animated: false,
        dismissable: false,
      });
    }
    mountRoot('FullScreenOverlay');

    await press('Close First');
    await screen.findByText('Second');
    expect(navigation.received('back')).toHaveLength(0);
    await press('Close Second');
    await waitFor(() => expect(navigation.received('back')).toHaveLength(1));
  });

  it('shows a full-screen component until it is hidden', async () => {
    const presenter = FullScreenComponentProviderImpl.getInstance();
    presenter.show(() => <Text>Gallery</Text>);
    mountRoot('FullScreenOverlay');
    expect(screen.getByText('Gallery')).toBeOnTheScreen();

    await act(async () => presenter.hide());
    expect(navigation.received('back')).toHaveLength(1);
  });
});
