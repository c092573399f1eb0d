/*
 * Starts the wallet or the checkout, depending on the launch state, inside the shared navigation
 * container. The container and the chosen navigator get the same navigationRef, so both work on
 * one navigation tree.
 */
import { type ParamListBase, useNavigationContainerRef } from '@react-navigation/native';
import { AnalyticsHelper, NavigatorContainer } from 'lumtor-store-app-kit';
import { CheckoutNavigator } from '../checkout/CheckoutNavigator';
import { type AppInput, AppInputState } from '../launchProperties';
import { WalletNavigator } from '../wallet/WalletNavigator';
import { ScreenName } from './routes';

export const AppNavigator = ({ appInput }: { appInput: AppInput }) => {
  const navigationRef = useNavigationContainerRef<ParamListBase>();
  // Any other state, even an unknown or absent one, leads to the checkout, whose container is
  // transparent.
  const isWallet = appInput.state === AppInputState.WalletStart;
  const Navigator = isWallet ? WalletNavigator : CheckoutNavigator;

  return (
    <NavigatorContainer
      analyticsHelper={AnalyticsHelper.getInstance()}
      analyticsScreenNameList={ScreenName}
      backgroundColor={isWallet ? undefined : 'transparent'}
      navigationRef={navigationRef}
    >
      <Navigator appInput={appInput} navigationRef={navigationRef} />
    </NavigatorContainer>
  );
};
