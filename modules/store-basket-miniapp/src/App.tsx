import { useNavigationContainerRef } from '@react-navigation/native';
import {
  AnalyticsHelper,
  MiniAppRoot,
  NavigatorContainer,
  useHostEvent,
  useRootVisibility,
} from 'lumtor-store-app-kit';
import { arrayOrEmpty, maybe, parseOrThrow } from 'lumtor-store-core';
import { useEffect, useLayoutEffect, useMemo } from 'react';
import { useDispatch } from 'react-redux';
import * as v from 'valibot';
import { BasketApi } from './BasketApi';
import { BasketScreenContainer } from './basket/BasketScreenContainer';
import { ScreenName } from './basket/basketAnalytics';
import { initDataSlice } from './basket/initDataSlice';
import { createHostCallbacks } from './hostCallbacks';
import { basketStore } from './store';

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

/** Renders inside the error boundary, since parsing can throw. */
const Basket = ({ launchProperties }: { launchProperties: object }) => {
  const dispatch = useDispatch();
  const navigationRef = useNavigationContainerRef();
  const initData = useMemo(
    () => parseOrThrow(LaunchProperties, launchProperties, 'launch properties'),
    [launchProperties],
  );
  const callbacks = useMemo(() => createHostCallbacks(initData), [initData]);

  useLayoutEffect(() => {
    dispatch(setInitData(initData));
  }, [dispatch, initData]);

  useEffect(
    () => () => {
      dispatch(resetMovError());
    },
    [dispatch],
  );
  const events = BasketApi.events();
  useRootVisibility(
    initData.viewId,
    events.addOnBasketAppearEventListener,
    events.addOnBasketDisappearEventListener,
  );
  useHostEvent(events.addOnMinimumOrderValueErrorEventListener, (message) => {
    if (typeof message === 'string') dispatch(setMinimumOrderValueError(message));
  });

  return (
    <NavigatorContainer
      analyticsHelper={AnalyticsHelper.getInstance()}
      analyticsScreenNameList={screenNames}
      navigationRef={navigationRef}
    >
      <BasketScreenContainer
        {...callbacks}
        featureFlags={initData.featureFlags}
        viewId={initData.viewId}
      />
    </NavigatorContainer>
  );
};

export const App = (props: object) => (
  <MiniAppRoot resetKey={props} store={basketStore} withToasts>
    <Basket launchProperties={props} />
  </MiniAppRoot>
);

App.displayName = 'VezoveZezudBasketMiniApp';
