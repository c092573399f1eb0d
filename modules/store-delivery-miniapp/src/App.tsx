import { useNavigationContainerRef } from '@react-navigation/native';
import {
  AnalyticsHelper,
  MiniAppRoot,
  Module,
  NavigatorContainer,
  useAppStore,
} from 'lumtor-store-app-kit';
import { format } from 'lumtor-store-core';
import { CloseButton, Color, useLatestCallback } from 'lumtor-store-design-system';
import { type PropsWithChildren, useRef } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import * as v from 'valibot';
import { FullScreenError } from './components/LoadedScreen';
import { CHECKOUT_CONFIG_URL, DeliveryApi, type DismissResult, type OnClose } from './DeliveryApi';
import { DeliveryFeedbackCoordinator } from './DeliveryFeedbackCoordinator';
import {
  type DeliveryInitData,
  DeliveryInitDataSchema,
  DeliveryInitState,
  FALLBACK_DELIVERY_RATING,
  getInitialRoute,
  launchRating,
} from './launchProperties';
import { RemoveSellingUnitFromDeliveryCoordinator } from './removal/RemoveSellingUnitFromDeliveryCoordinator';
import type { Id, Runner } from './repositories';
import { analyticsScreenNames, DeliveryFeedbackRoute } from './routes';
import { configureAppStore } from './store';
import { TipConfirmationCoordinator } from './tipping/confirmation/TipConfirmationCoordinator';

interface RootProps {
  initData: DeliveryInitData;
  onClose: OnClose;
  onOpenCheckout: (tipId: Id, runner: Runner) => void;
}

const Providers = ({
  children,
  isTransparent = false,
}: PropsWithChildren<{ isTransparent?: boolean }>) => {
  const store = useAppStore(configureAppStore);
  const navigationRef = useNavigationContainerRef();
  return (
    <MiniAppRoot store={store} withToasts>
      <NavigatorContainer
        analyticsHelper={AnalyticsHelper.getInstance()}
        analyticsScreenNameList={analyticsScreenNames}
        backgroundColor={isTransparent ? 'transparent' : Color.White}
        navigationRef={navigationRef}
      >
        {children}
      </NavigatorContainer>
    </MiniAppRoot>
  );
};

/** For a launch without a `deliveryId`. Only the host can try again, so both buttons close. */
const MissingDeliveryScreen = ({ onClose }: { onClose: OnClose }) => {
  const { top } = useSafeAreaInsets();
  return (
    <>
      <FullScreenError onRetry={onClose} />
      <CloseButton onPress={() => onClose()} style={{ marginTop: top + 8 }} />
    </>
  );
};

const DeliveryFeedbackApp = ({ initData, onClose, onOpenCheckout }: RootProps) => {
  const { deliveryId } = initData;
  // The host's screen shows around the rating sheet only if the host itself sent the top rating.
  const route = getInitialRoute(initData, launchRating(initData, FALLBACK_DELIVERY_RATING));
  return (
    <Providers isTransparent={route === DeliveryFeedbackRoute.PositiveRating}>
      {deliveryId === undefined ? (
        <MissingDeliveryScreen onClose={onClose} />
      ) : (
        <DeliveryFeedbackCoordinator
          analyticsHelper={AnalyticsHelper.getInstance()}
          deliveryId={deliveryId}
          initData={initData}
          onAddCheckoutSuccessListener={DeliveryApi.events().addOnCheckoutSuccessEventListener}
          onClose={onClose}
          onOpenCheckout={onOpenCheckout}
        />
      )}
    </Providers>
  );
};

const RemoveSellingUnitFromDeliveryApp = (props: RootProps) => {
  const { deliveryId } = props.initData;
  return (
    <Providers>
      {deliveryId === undefined ? (
        <MissingDeliveryScreen onClose={props.onClose} />
      ) : (
        <RemoveSellingUnitFromDeliveryCoordinator {...props} deliveryId={deliveryId} />
      )}
    </Providers>
  );
};

const TipConfirmationApp = (props: RootProps) => (
  <Providers isTransparent>
    <TipConfirmationCoordinator {...props} />
  </Providers>
);

const roots = {
  [DeliveryInitState.DeliveryFeedback]: DeliveryFeedbackApp,
  [DeliveryInitState.IssueReporting]: undefined,
  [DeliveryInitState.RemoveSellingUnitFromDelivery]: RemoveSellingUnitFromDeliveryApp,
  [DeliveryInitState.RunnerTipping]: DeliveryFeedbackApp,
  [DeliveryInitState.TipConfirmation]: TipConfirmationApp,
};

const Launch = ({ initData }: { initData: DeliveryInitData }) => {
  const isDismissed = useRef(false);
  const onClose = useLatestCallback((resultData?: DismissResult) => {
    if (isDismissed.current) return;
    isDismissed.current = true;
    DeliveryApi.events().emitOnDismiss({
      viewId: initData.viewId,
      state: DeliveryInitState.DeliveryFeedback,
      ...(resultData && { resultData }),
    });
  });
  const openCheckout = (tipId: Id, runner: Runner) => {
    // The response to a tip can come after the customer has closed the screen.
    if (isDismissed.current) return;
    DeliveryApi.events().emitOnOpenCheckout({
      checkoutConfigUrl: format(CHECKOUT_CONFIG_URL, tipId),
      consumer: Module.Delivery,
      consumerData: runner,
    });
  };
  const Root = initData.state && roots[initData.state];
  return Root ? <Root initData={initData} onClose={onClose} onOpenCheckout={openCheckout} /> : null;
};

export const App = (props: object) => {
  const initData = v.parse(DeliveryInitDataSchema, props);
  // New launch properties for another delivery or flow must not reuse the store or the stack.
  return <Launch initData={initData} key={`${initData.state} ${initData.deliveryId}`} />;
};
