/*
 * Turns the properties the host launches the basket with into a running screen. They are
 * validated, written to the basket store and bound into the host callbacks that the screen
 * receives. While mounted, host events drive the root's visibility and put the minimum order
 * message in the store. The store is not created here, so unmounting has to clear what belongs to
 * this root.
 */
import { useNavigationContainerRef } from '@react-navigation/native';
import {
  AnalyticsHelper,
  MiniAppRoot,
  NavigatorContainer,
  useHostEvent,
  useRootVisibility,
} from 'lumtor-store-app-kit';
import { arrayOrEmpty, maybe, parseOrThrow } from 'lumtor-store-core';
import { pagePlatformSlice } from 'lumtor-store-page-platform';
import { useEffect, useLayoutEffect, useMemo } from 'react';
import { useDispatch } from 'react-redux';
import * as v from 'valibot';
import { BasketApi } from './BasketApi';
import { BasketScreenContainer } from './basket/BasketScreenContainer';
import { ScreenName } from './basket/basketAnalytics';
import { initDataSlice } from './basket/initDataSlice';
import { createHostCallbacks } from './hostCallbacks';
import { basketStore } from './store';
import { FOOTER_PAGE_ID } from './viewModel/basketSelectors';

/**
 * `looseObject` keeps a flag's other keys, whereas `v.object` drops the ones it does not list.
 */
const LaunchProperties = v.object({
  viewId: v.string(),
  featureFlags: arrayOrEmpty(v.looseObject({ name: v.string() })),
  ongoingDeliveries: arrayOrEmpty(v.object({ slotId: v.string(), deliveryId: maybe(v.string()) })),
  isZeroOrderUser: maybe(v.boolean()),
});

enum BasketRoute {
  Basket = 'Basket',
}

const screenNames = { [BasketRoute.Basket]: ScreenName.Basket };

const { resetMovError, setInitData, setMinimumOrderValueError } = initDataSlice.actions;
const { pageUnmount } = pagePlatformSlice.actions;

/** Renders inside the error boundary, since parsing can throw. */
const Basket = ({ launchProperties }: { launchProperties: object }) => {
  const dispatch = useDispatch();
  const navigationRef = useNavigationContainerRef();
  // Memoised because the callbacks and the effect below depend on its identity: a new object on
  // each render would dispatch `setInitData` each time.
  const initData = useMemo(
    () => parseOrThrow(LaunchProperties, launchProperties, 'launch properties'),
    [launchProperties],
  );
  const callbacks = useMemo(() => createHostCallbacks(initData), [initData]);

  // A layout effect runs before the paint, so the store has this root's data before the user sees
  // the basket.
  useLayoutEffect(() => {
    dispatch(setInitData(initData));
  }, [dispatch, initData]);

  const { viewId } = initData;
  // Does nothing on mount. The cleanup also runs when `viewId` changes, and then still closes the
  // page of the old id.
  useEffect(
    () => () => {
      dispatch(resetMovError());
      dispatch(pageUnmount({ pageId: FOOTER_PAGE_ID, viewId }));
    },
    [dispatch, viewId],
  );
  const events = BasketApi.events();
  useRootVisibility(
    viewId,
    events.addOnBasketAppearEventListener,
    events.addOnBasketDisappearEventListener,
  );
  useHostEvent(events.addOnMinimumOrderValueErrorEventListener, (message) => {
    // The declared type is not checked at run time, so a payload of another kind is ignored here.
    if (typeof message === 'string') dispatch(setMinimumOrderValueError(message));
  });

  return (
    <NavigatorContainer
      analyticsHelper={AnalyticsHelper.getInstance()}
      analyticsScreenNameList={screenNames}
      navigationRef={navigationRef}
    >
      <BasketScreenContainer {...callbacks} featureFlags={initData.featureFlags} viewId={viewId} />
    </NavigatorContainer>
  );
};

export const App = (props: object) => (
  <MiniAppRoot resetKey={props} store={basketStore} withToasts>
    <Basket launchProperties={props} />
  </MiniAppRoot>
);

App.displayName = 'VezoveZezudBasketMiniApp';
