/*
 * Runs the address, name and phone forms as one small app with its own store and stack navigator.
 * The epics turn store actions into calls of the user repository, and a retrieved address lands in
 * the `address` slice, which the search, map and picker screens read through useAddress. The
 * manual, name and phone forms go around the store: they send requests through useRequest, which
 * keeps loading and failure in the state of the form's own screen. Saving a name or phone number
 * signs the demo customer in first.
 */
import { createNavigationContainerRef } from '@react-navigation/native';
import { combineReducers, createSlice, type PayloadAction } from '@reduxjs/toolkit';
import {
  type AsyncState,
  combineEpics,
  commonDependencies,
  createAppStack,
  createAppStore,
  type Epic,
  flatHeaderOptions,
  idle,
  loading,
  MiniAppRoot,
  NavigatorContainer,
  navigateOrPop,
  success,
  toFailure,
} from 'lumtor-store-app-kit';
import {
  type AddressAutoComplete,
  LocaleManager,
  RepositoryProviderImpl,
  SessionManager,
  useLocalization,
} from 'lumtor-store-core';
import {
  AccessibilitySettingsContext,
  Body2,
  FullScreenComponentProviderImpl,
  TextButton,
  useAccessibilitySettings,
} from 'lumtor-store-design-system';
import {
  AddressForm,
  AddressSpecificationScreen,
  AddressSuggestionScreenContainer,
  addressSuggestionsSlice,
  type CheckAddressResult,
  getAddressObservable,
  LocationPickerScreenContainer,
  locationPickerSlice,
  NameForm,
  PhoneNumberForm,
  showLogoutDialog,
  suggestAddressObservable,
  updateAddressOnDragEpic,
} from 'lumtor-store-profile';
import { useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSelector } from 'react-redux';
import { defer, type Observable, of, switchMap } from 'rxjs';

/** "&form=Search" starts at that form. The country follows "&locale=". */
const params = new URLSearchParams(window.location.search);
/**
 * Read once at load and used by each address request and by the manual form, so another locale
 * needs a reload of the page. A locale without a country counts as NL.
 */
const country = LocaleManager.getInstance().getCountry() ?? 'NL';

const sessions = SessionManager.getInstance();
sessions.setDeviceSession({
  apiVersion: '15',
  appBuild: '1',
  appVersion: '1.0.0',
  clientId: '1000',
  deviceId: 'playground',
  deviceModel: 'Browser',
});

const { userRepository } = RepositoryProviderImpl.getInstance();
const { analyticsHelper, dialogProvider, toastProvider, translationProvider } =
  commonDependencies();

/**
 * The one address that the screens share. `set` replaces it as a whole, so nothing of an earlier
 * address remains. It starts as an empty object without an id, which useAddress reports as no
 * address.
 */
const addressSlice = createSlice({
  name: 'address',
  initialState: {} as AddressAutoComplete,
  reducers: { set: (_state, { payload }: PayloadAction<AddressAutoComplete>) => payload },
  extraReducers: (builder) =>
    builder.addCase(locationPickerSlice.actions.setPickerLocation, (state, { payload }) => {
      // Immer turns this assignment into a new state. Only the coordinates change, so the address
      // keeps its id and stays the selected one after the pin has moved.
      state.coordinates = payload;
    }),
});

const reducer = combineReducers({
  address: addressSlice.reducer,
  addressSuggestionsState: addressSuggestionsSlice.reducer,
  locationPickerState: locationPickerSlice.reducer,
});
type State = ReturnType<typeof reducer>;

const searchEpic: Epic<State, object> = (action$) =>
  suggestAddressObservable(action$, userRepository, () => country);
/**
 * The callback wraps the fetched address in the `set` action. The epic emits that action, the
 * store dispatches it, and only then do the screens see the address.
 */
const retrieveEpic: Epic<State, object> = (action$) =>
  getAddressObservable(
    action$,
    userRepository,
    toastProvider,
    () => country,
    ({ address }) => of(addressSlice.actions.set(address)),
  );

const store = createAppStore({
  dependencies: {},
  epic: combineEpics(searchEpic, retrieveEpic, updateAddressOnDragEpic),
  reducer,
});

/**
 * These names serve both as routes and as titles of the menu's buttons. `as const` keeps them as
 * literal types, from which `Routes` takes its keys, so a misspelt route does not compile.
 */
const forms = ['Search', 'Manual', 'Name', 'Phone'] as const;
const routes = [...forms, 'Menu', 'Map', 'Picker'] as const;
type Routes = Record<(typeof routes)[number], undefined>;
const Stack = createAppStack<Routes>();
const navigationRef = createNavigationContainerRef<Routes>();
/**
 * Returns a handler instead of navigating at once. The navigation ref is thus used on a press,
 * when the navigator is mounted, and not while a screen is drawn.
 */
const open = (route: keyof Routes) => () => navigateOrPop(navigationRef, route);

const useAddress = () => useSelector(({ address }: State) => (address.id ? address : undefined));

const showArea = (isServed?: boolean) =>
  toastProvider.show(isServed ? 'Inside the delivery area' : 'Outside the delivery area');

/**
 * Tracks one request for a form. The state is replaced and never merged, so loading and failure
 * cannot both be set: a new request also clears the failure of the one before.
 */
const useRequest = () => {
  const [state, setState] = useState<{
    isLoading?: boolean;
    failure?: ReturnType<typeof toFailure>;
  }>({});
  // The comma in the type parameter keeps the parser from reading it as a JSX tag. `next` gets
  // each response, while loading ends on completion or on an error.
  const send = <Response,>(request$: Observable<Response>, next: (response: Response) => void) => {
    setState({ isLoading: true });
    request$.subscribe({
      complete: () => setState({}),
      error: (error) => setState({ failure: toFailure(error) }),
      next,
    });
  };
  return { failure: state.failure, isLoading: state.isLoading ?? false, send };
};

/**
 * Asks the local service for a token for the demo customer and stores it beside the base URL
 * already in use, which has to be passed again because the session is set as a whole.
 */
const signIn = async () => {
  const baseUrl = sessions.getNetworkSession()?.baseUrl ?? '';
  const response = await fetch(`${baseUrl}/_control/sign-in`, {
    body: JSON.stringify({ email: 'noor@example.com' }),
    headers: { 'content-type': 'application/json' },
    method: 'POST',
  });
  sessions.setNetworkSession({ baseUrl, token: (await response.json()).token });
};

/**
 * `defer` delays the sign-in until someone subscribes, so building the observable sends nothing.
 * The update follows once the token is stored, and a failed sign-in reaches the same error handler
 * as a failed update.
 */
const saveUser = (changes: object) =>
  defer(signIn).pipe(switchMap(() => userRepository.updateUser(changes)));

const Menu = () => (
  <ScrollView contentContainerStyle={styles.menu}>
    {forms.map((form) => (
      <TextButton key={form} onPress={open(form)} title={form} />
    ))}
    <TextButton
      onPress={() =>
        showLogoutDialog(
          dialogProvider,
          translationProvider,
          { trackGenericAction: () => {} },
          () => toastProvider.show('Confirmed'),
        )
      }
      title="Logout"
    />
    <Body2>
      The layout follows &locale=nl, de or fr. Inside the delivery area: Tulpstraat, 1018 GX;
      Lindenallee, 40213; Rue des Tilleuls, 59000. Outside: Duinpad, 1791 CD; Hafenstraße, 18439;
      Quai du Port, 13002.
    </Body2>
  </ScrollView>
);

const Search = () => (
  <AddressSuggestionScreenContainer
    addressAutoComplete={useAddress()}
    onManualAddressInput={open('Manual')}
    onSelectedAddress={open('Map')}
  />
);

/**
 * Plays the part of the caller that checks an address: idle, then loading on submit, then success.
 * A waitlist area gives `{ b2bEnabled: false }` and its absence a consent token. An error goes
 * back to idle, so the address can be submitted again.
 */
const MapPreview = () => {
  const address = useAddress();
  const [state, setState] = useState<AsyncState<CheckAddressResult>>(idle());
  const submit = () => {
    setState(loading());
    userRepository.getRegistrationProperties(country, address ?? {}).subscribe({
      error: () => setState(idle()),
      next: ({ waitlistArea }) =>
        setState(success(waitlistArea ? { b2bEnabled: false } : { consentOptInToken: 'token' })),
    });
  };
  return (
    <AddressSpecificationScreen
      addressAutoComplete={address}
      checkAddressState={state}
      onAddressInsideDeliveryArea={() => showArea(true)}
      onAddressOutsideDeliveryArea={() => showArea(false)}
      onAddressSpecificationSubmit={submit}
      onAdjustPin={open('Picker')}
      onInvalidEmail={open('Menu')}
      resetState={() => setState(idle())}
    />
  );
};

const Picker = () => (
  <LocationPickerScreenContainer
    addressAutoComplete={useAddress()}
    onPickerLocationChosen={open('Map')}
  />
);

const Manual = () => {
  const { failure, isLoading, send } = useRequest();
  return (
    <AddressForm
      checkAddress={(address) =>
        send(userRepository.checkAddress(country, address), ({ waitlistArea }) =>
          showArea(waitlistArea),
        )
      }
      country={country}
      isAddressInvalid={failure !== undefined}
      isLoading={isLoading}
    />
  );
};

const Name = () => {
  const { failure, isLoading, send } = useRequest();
  return (
    <NameForm
      error={failure?.serverError}
      firstname="Noor"
      isSubmitting={isLoading}
      onComponentWillUnmount={() => {}}
      onSubmit={(name) => send(saveUser(name), () => toastProvider.show('Saved'))}
      onSubmitSuccess={() => toastProvider.show('Unchanged')}
    />
  );
};

/**
 * `errors` stays undefined until a request fails, then holds a single entry with the message of
 * that failure. A new submission removes it again through useRequest.
 */
const Phone = () => {
  const { l10n } = useLocalization();
  const { failure, isLoading, send } = useRequest();
  return (
    <PhoneNumberForm
      errors={failure && [{ message: failure.message, testID: 'ServerError' }]}
      fullScreenComponentProvider={FullScreenComponentProviderImpl.getInstance()}
      isSubmissionLoading={isLoading}
      onSubmit={(phone) => send(saveUser({ phone }), () => toastProvider.show(`Saved ${phone}`))}
      subtitle={l10n('Entry.RegistrationPhoneNumber.Header.Subtitle.COPY')}
      title={l10n('Entry.RegistrationPhoneNumber.Header.Title.COPY')}
    />
  );
};

export default function AddressForms() {
  const { height } = useWindowDimensions();
  // The root would replace the page's simulated screen reader with the real setting.
  const accessibilitySettings = useAccessibilitySettings();
  // The settings are provided again inside the root because the nearest provider wins. The first
  // screen is looked up among all routes, so "&form=Map" works although the menu has no button for
  // it, and an unknown name opens the menu.
  return (
    <View style={[styles.frame, { height: height - PAGE_HEADER_HEIGHT }]}>
      <MiniAppRoot store={store} withDialogs withFullScreenComponents withToasts>
        <AccessibilitySettingsContext value={accessibilitySettings}>
          <NavigatorContainer analyticsHelper={analyticsHelper} navigationRef={navigationRef}>
            <Stack.Navigator
              initialRouteName={routes.find((route) => route === params.get('form')) ?? 'Menu'}
              screenOptions={flatHeaderOptions}
            >
              <Stack.Screen component={Menu} name="Menu" />
              <Stack.Screen component={Search} name="Search" />
              <Stack.Screen component={MapPreview} name="Map" />
              <Stack.Screen component={Picker} name="Picker" />
              <Stack.Screen component={Manual} name="Manual" />
              <Stack.Screen component={Name} name="Name" />
              <Stack.Screen component={Phone} name="Phone" />
            </Stack.Navigator>
          </NavigatorContainer>
        </AccessibilitySettingsContext>
      </MiniAppRoot>
    </View>
  );
}

/**
 * Taken off the window's height to leave room for the page's header: a window of 800 gives a frame
 * of 738. It is read while drawing, after the module has loaded, so it may stand below its use.
 */
const PAGE_HEADER_HEIGHT = 62;

const styles = StyleSheet.create({
  // Cancels the page's padding, so that the forms are as wide as on a phone.
  frame: { marginBottom: -16, marginHorizontal: -16, overflow: 'hidden' },
  menu: { gap: 16, padding: 16 },
});
