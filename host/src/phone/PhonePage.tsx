import { useEffect } from 'react';
import { chosenSlot } from '../cart';
import { formatSlot } from '../formatDate';
import { type Host, launches, mountDelay } from '../host';
import { launchProps } from '../MiniApp';
import { emitBasketVisibility } from '../miniApps/basket';
import { dialogRoot } from '../miniApps/core';
import { resetProfileStack } from '../miniApps/profile';
import { emitPageVisibility } from '../miniApps/shopping';
import {
  focusedViewId,
  type HostPage,
  type Screen,
  type TabId,
  tabIds,
  visibleViewIds,
} from '../navigation';
import { type Texts, texts } from '../texts';
import { useStore } from '../useStore';
import { DeliveryDetail, DeliveryList } from './Deliveries';
import { EmptyPage } from './EmptyPage';
import { HostPageView } from './HostPageView';
import { Notices } from './Notices';
import { OrderPage } from './OrderPage';
import './pageHeight.global.css';
import styles from './PhonePage.module.css';
import { RootView } from './RootView';
import { SlotSelector } from './SlotSelector';
import { StatusBar } from './StatusBar';
import { TabBar } from './TabBar';
import { TitleBar } from './TitleBar';
import { TouchCatcher, useLastTouchTime } from './TouchCatcher';
import { useBackButton } from './useBackButton';
import { useClosingScreens } from './useClosingScreens';
import { usePageTransitions } from './usePageTransitions';
import { useProviderReturn } from './useProviderReturn';
import { useScreenFocus } from './useScreenFocus';

const useVisibilityEvents = (
  emit: (host: Host, viewId: string, isVisible: boolean) => void,
  host: Host,
  viewId: string | undefined,
  generation: number,
) =>
  // biome-ignore lint/correctness/useExhaustiveDependencies: a remounted page needs the event again
  useEffect(() => {
    if (!viewId) return;
    const timer = setTimeout(() => emit(host, viewId, true), mountDelay);
    return () => {
      clearTimeout(timer);
      emit(host, viewId, false);
    };
  }, [emit, host, viewId, generation]);

const TabContent = ({ host, tab }: { host: Host; tab: TabId }) => {
  // The basket's props follow the cart's ongoing deliveries.
  useStore(host.cart);
  const launch = launches.find((launch) => launch.tab === tab);
  return launch && <RootView name={launch.root} props={launchProps(launch, host)} />;
};

const BasketTitleBar = ({ host, texts }: { host: Host; texts: Texts }) => {
  const slot = chosenSlot(useStore(host.cart));
  return (
    <TitleBar
      title={texts.tabs.basket}
      subtitle={
        slot && {
          label: texts.pages.slots.title,
          text: formatSlot(slot.windowStart, slot.windowEnd, host.sessions.get().locale),
          onClick: () => host.openPage({ kind: 'slots', details: {} }),
        }
      }
    />
  );
};

/** Returns null for the pages that are only placeholders. */
const renderPageContent = (host: Host, page: HostPage, viewId: string) => {
  switch (page.kind) {
    case 'deliveries':
      return <DeliveryList host={host} viewId={viewId} />;
    case 'delivery':
      return <DeliveryDetail host={host} viewId={viewId} link={page.details.link} />;
    case 'slots':
      return (
        <SlotSelector
          cart={host.cart}
          locale={host.sessions.get().locale}
          onSelected={() => host.closeView(viewId)}
        />
      );
    default:
      return null;
  }
};

const ScreenContent = ({ host, texts, screen }: { host: Host; texts: Texts; screen: Screen }) => {
  if (screen.kind === 'root') {
    return (
      <>
        {screen.hasBackBar ? (
          <TitleBar
            title={texts.addAccount}
            back={{ label: texts.back, onClick: () => host.closeView(screen.viewId) }}
          />
        ) : null}
        <RootView name={screen.name} props={screen.props} />
      </>
    );
  }
  if (screen.page.kind === 'order') {
    return <OrderPage host={host} viewId={screen.viewId} orderId={screen.page.orderId} />;
  }
  return (
    <HostPageView page={screen.page} texts={texts} onBack={() => host.closeView(screen.viewId)}>
      {renderPageContent(host, screen.page, screen.viewId)}
    </HostPageView>
  );
};

const PersistentRoots = ({ host }: { host: Host }) =>
  launches
    .filter(({ persistent }) => persistent)
    // Several launches may share a root, which is mounted once.
    .filter(({ root }, index, all) => all.findIndex((other) => other.root === root) === index)
    .map((launch) => (
      <div key={launch.root} className={styles.overlay}>
        <RootView name={launch.root} props={launchProps(launch, host)} />
      </div>
    ));

export const PhonePage = ({ host }: { host: Host }) => {
  const state = usePageTransitions(host.shown);
  const { locale } = useStore(host.sessions);
  const { framed, root: singleRoot } = host.settings;
  const { screens, hiddenScreens, generation, slidingViewId, isPreparing } = state;
  const { mounted, isClosing } = useClosingScreens(screens, generation);
  const lastTouchTime = useLastTouchTime();
  const focused = focusedViewId(state);
  const visible = visibleViewIds({
    ...state,
    screens: mounted.filter(({ viewId }) => !isPreparing || viewId !== slidingViewId),
  });
  // Their order never changes, since an element that moves loses its scroll position.
  const mountedScreens = [...hiddenScreens, ...mounted].sort(
    (a, b) => tabIds.indexOf(a.tab) - tabIds.indexOf(b.tab),
  );
  const opaqueScreen = screens.find(({ viewId }) => viewId === visible[0]);
  const layerProps = (viewId: string) => ({
    'data-layer': viewId,
    tabIndex: -1,
    hidden: !visible.includes(viewId),
    inert: viewId !== focused,
  });

  useVisibilityEvents(emitPageVisibility, host, focused, generation);
  // Under a sheet, a page loses the focus, but the basket stays in sight.
  const visibleBasket = visible.find((viewId) => viewId === 'basket');
  useVisibilityEvents(emitBasketVisibility, host, visibleBasket, generation);
  useProviderReturn(host);
  // The screen is still hidden, or covered by a sheet, which makes it inert until it has gone.
  useScreenFocus(focused, isPreparing || isClosing);
  // The back button does not close the only screen of an app without tabs.
  const hasTabs = !singleRoot && state.mountedTabs.length > 0;
  useBackButton(host, hasTabs ? screens.length : Math.max(screens.length - 1, 0));
  useEffect(() => {
    document.documentElement.lang = locale;
  }, [locale]);

  return (
    <main className={styles.phone}>
      {framed ? <StatusBar /> : null}
      {singleRoot ? (
        screens.length === 0 && <EmptyPage {...texts[locale].closed} />
      ) : state.tabsReplacement ? (
        <div className={styles.tabs}>
          {/* Like the tabs, it waits for a login to finish. A launch may still change its props. */}
          {state.mountedTabs.length > 0 && !state.isLaunching ? (
            <div key={generation} className={styles.tab} {...layerProps(state.tab)}>
              <RootView {...state.tabsReplacement} />
            </div>
          ) : null}
        </div>
      ) : (
        <>
          <div className={styles.tabs}>
            {state.mountedTabs.map((tab) => (
              <div key={`${tab} ${generation}`} className={styles.tab} {...layerProps(tab)}>
                {tab === 'basket' ? <BasketTitleBar host={host} texts={texts[locale]} /> : null}
                <TabContent host={host} tab={tab} />
              </div>
            ))}
          </div>
          <TabBar
            selected={state.tab}
            isCovered={screens.length > 0 && !screens.at(-1)?.keepsTabBar}
            isHidden={opaqueScreen !== undefined && !opaqueScreen.keepsTabBar}
            locale={locale}
            badgeTotal={state.badgeTotal}
            onSelect={(tab) => {
              if (tab === 'profile' && state.tab === tab) resetProfileStack(host);
              // Nobody has seen that page yet, and its root may miss the event that it is hidden.
              if (isPreparing) host.closeView(slidingViewId);
              host.tapTab(tab);
            }}
          />
        </>
      )}
      {mountedScreens.map((screen) => (
        <div
          key={`${screen.viewId} ${generation}`}
          className={[
            styles.screen,
            framed && styles.belowStatus,
            screen.keepsTabBar && !singleRoot && styles.aboveTabBar,
            screen.transparent && styles.transparent,
          ]
            .filter(Boolean)
            .join(' ')}
          data-sliding={screen.viewId === slidingViewId || undefined}
          {...layerProps(screen.viewId)}
        >
          <ScreenContent host={host} texts={texts[locale]} screen={screen} />
        </div>
      ))}
      {/* Closing screens are inert, so they let touches through. */}
      {isClosing ? (
        <TouchCatcher
          className={`${styles.screen} ${styles.transparent}`}
          lastTouchTime={lastTouchTime}
        />
      ) : null}
      <Notices host={host} />
      {state.overlay ? (
        <div className={styles.overlay}>
          <RootView name={dialogRoot} props={{}} />
        </div>
      ) : null}
      {singleRoot ? null : <PersistentRoots host={host} />}
    </main>
  );
};
