import { type ParamListBase, useNavigationContainerRef } from '@react-navigation/native';
import { AnalyticsHelper, NavigatorContainer } from 'lumtor-store-app-kit';
import type { AppInput } from '../AppInput';
import { CheckoutNavigator } from '../checkout/CheckoutNavigator';
import { ScreenName } from './routes';

export const AppNavigator = ({ appInput }: { appInput: AppInput }) => {
  const navigationRef = useNavigationContainerRef<ParamListBase>();

  return (
    <NavigatorContainer
      analyticsHelper={AnalyticsHelper.getInstance()}
      analyticsScreenNameList={ScreenName}
      backgroundColor="transparent"
      navigationRef={navigationRef}
    >
      <CheckoutNavigator appInput={appInput} navigationRef={navigationRef} />
    </NavigatorContainer>
  );
};
