import { useNavigationContainerRef } from '@react-navigation/native';
import {
  AnalyticsHelper,
  MiniAppRoot,
  NavigatorContainer,
  useAppStore,
} from 'lumtor-store-app-kit';
import {
  LocaleApiRequestsProxyImpl,
  LocaleManager,
  localeForCountry,
  reportError,
  SessionManager,
} from 'lumtor-store-core';
import { FullScreenComponentProviderImpl } from 'lumtor-store-design-system';
import { useEffect, useMemo, useState } from 'react';
import { DEFAULT_COUNTRY, supportedLocaleForDeviceLocale } from './country/deviceLocale';
import { EntryApi } from './EntryApi';
import { EntryCoordinator } from './EntryCoordinator';
import { countryForInitData, isStartInitData, parseInitData } from './launchProperties';
import { codeEntryRoutes } from './navigation/routes';
import { entryScreenNameList } from './navigation/screenNames';
import { registrationSharedSlice } from './registration/registrationSharedSlice';
import { TrackingDataManagerImpl } from './registration/TrackingDataManagerImpl';
import { EntryRepositoryProviderImpl } from './repositories/EntryRepositoryProviderImpl';
import { configureAppStore } from './store';

const sendLocaleToHost = () =>
  new LocaleApiRequestsProxyImpl()
    .updateLocaleNative(LocaleManager.getInstance().getLocale())
    // The app keeps the chosen locale even if the host does not take it.
    .subscribe({ error: () => undefined });

export const App = (props: { initData?: unknown; restoreNavigationState?: unknown }) => {
  const initData = useMemo(() => parseInitData(props.initData), [props.initData]);
  const restoreNavigationState = props.restoreNavigationState === true;
  const store = useAppStore(configureAppStore);
  const navigationRef = useNavigationContainerRef<object>();
  const [initialLocale] = useState(() => supportedLocaleForDeviceLocale());

  const linkCountry = countryForInitData(initData);
  const launchLocale = isStartInitData(initData)
    ? initialLocale
    : linkCountry && localeForCountry(linkCountry);

  // In time for the first screen: the navigation container is empty on its first render.
  useEffect(() => {
    const localeManager = LocaleManager.getInstance();
    const { initialLocaleLoaded, setCountry } = registrationSharedSlice.actions;
    // A link's country is needed again after a restart: its requests name the locale's country.
    if (launchLocale && (linkCountry || !restoreNavigationState)) {
      localeManager.setLocale(launchLocale);
      store.dispatch(initialLocaleLoaded(launchLocale));
    } else {
      store.dispatch(setCountry(localeManager.getCountry() ?? DEFAULT_COUNTRY));
    }
  }, [launchLocale, linkCountry, restoreNavigationState, store]);

  useEffect(() => {
    const { accountSwitchingRepository: accounts } = EntryRepositoryProviderImpl.getInstance();
    // Not in the clean-up: a log-out on the code screen stores the flag before that. And not while a
    // customer is signed in: a backup restored on a new iPhone has the accounts, but not the flag.
    const isSignedIn = Boolean(SessionManager.getInstance().getNetworkSession()?.token);
    if (!isSignedIn) accounts.forgetEarlierInstallation().subscribe({ error: reportError });
    // Otherwise whoever signs in next would be stored as the account that was to be added.
    return () => void accounts.disableAccountSwitching().subscribe({ error: reportError });
  }, []);

  useEffect(() => {
    if (!isStartInitData(initData)) return;
    TrackingDataManagerImpl.getInstance().setTrackingData(initData.trackingData);
  }, [initData]);

  const events = EntryApi.events();
  return (
    <MiniAppRoot store={store} withDialogs withFullScreenComponents withToasts>
      <NavigatorContainer
        analyticsHelper={AnalyticsHelper.getInstance()}
        analyticsScreenNameList={entryScreenNameList}
        navigationRef={navigationRef}
        restoreNavigationState={restoreNavigationState}
        saveStateWhiteList={codeEntryRoutes}
      >
        <EntryCoordinator
          fullScreenComponentProvider={FullScreenComponentProviderImpl.getInstance()}
          initData={initData}
          initialLocale={initialLocale}
          navigation={navigationRef}
          onBusinessRegistrationFinish={() => events.emitOnBusinessRegistrationFinished()}
          onCountrySelected={sendLocaleToHost}
          onEntryReset={() => events.emitOnEntryResetRequest()}
          onUserLogin={() => events.emitOnUserLogin()}
          onUserLogout={() => events.emitOnUserLogoutRequest()}
          onUserRegister={() =>
            events.emitOnUserRegister(store.getState().registrationSharedState.customerType)
          }
        />
      </NavigatorContainer>
    </MiniAppRoot>
  );
};
