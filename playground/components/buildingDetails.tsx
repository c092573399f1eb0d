/*
 * Shows the building details of a demo customer over the whole window, with a form for one section
 * or for all of them. On mount, `load` signs in, fetches the user, the enabled fields and the
 * stored details in turn, and dispatches the last two into the slice. The user goes into component
 * state instead, and the footer and the form wait for it.
 */
import { combineReducers } from '@reduxjs/toolkit';
import { commonDependencies, createAppStore, MiniAppRoot } from 'lumtor-store-app-kit';
import {
  isUserWithAddressId,
  RepositoryProviderImpl,
  SessionManager,
  useLocalization,
} from 'lumtor-store-core';
import { Body2, FilledButton, Stack } from 'lumtor-store-design-system';
import {
  AddressSpecificationDetailsScreenContainer,
  AddressSpecificationFormScreenContainer,
  type AddressSpecificationSectionName,
  addressSpecificationFormEpics,
  addressSpecificationFormSlice,
  formatAddressSpecificationDetails,
  selectInitialAddressSpecification,
  type UserWithAddressId,
} from 'lumtor-store-profile';
import { useEffect, useState } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { useSelector } from 'react-redux';
import { firstValueFrom } from 'rxjs';

/**
 * The building details of a demo customer, saved to the local service. "&empty" starts without
 * stored details; "&fields=floor,elevator" replaces the fields that the service enables.
 */
const params = new URLSearchParams(window.location.search);

const { actions, reducer } = addressSpecificationFormSlice;
const repositoryProvider = RepositoryProviderImpl.getInstance();
const store = createAppStore({
  reducer: combineReducers({ addressSpecificationForm: reducer }),
  epic: addressSpecificationFormEpics,
  dependencies: {
    ...commonDependencies(),
    profileEvents: { onUserUpdate() {} },
    repositoryProvider,
  },
});

const signIn = async () => {
  const sessions = SessionManager.getInstance();
  const baseUrl = sessions.getNetworkSession()?.baseUrl ?? '';
  const response = await fetch(`${baseUrl}/_control/sign-in`, {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify({ email: 'noor@example.com' }),
  });
  sessions.setNetworkSession({ baseUrl, token: (await response.json()).token });
  sessions.setDeviceSession({
    apiVersion: '15',
    appBuild: '200',
    appVersion: '1.15.0',
    clientId: '1000',
    deviceId: 'playground',
    deviceModel: 'Browser',
  });
};

/** Fills the slice, as the checkout and the profile do. */
const load = async () => {
  // Has to come first, so that the token is in the session when the requests below are sent.
  await signIn();
  const { userRepository } = repositoryProvider;
  const user = await firstValueFrom(userRepository.getUser());
  // The stored details are looked up by address id, so a user without one ends the loading here.
  // The error rejects `load` and arrives as the failure action in BuildingDetails.
  if (!isUserWithAddressId(user)) throw new Error('The demo customer has no address');
  // "&fields=floor,elevator" gives ['floor', 'elevator'], and the service is then not asked for
  // its own list.
  const fields =
    params.get('fields')?.split(',') ??
    (await firstValueFrom(userRepository.getAddressSpecificationEnabledFields()));
  // Takes the first entry of the list; an empty list leaves `stored` undefined, the same value
  // that "&empty" passes on below.
  const [stored] = await firstValueFrom(userRepository.getAddressSpecification(user.address.id));
  store.dispatch(actions.setAddressSpecificationEnabledFields(fields));
  store.dispatch(
    actions.fetchAddressSpecificationSuccess(params.has('empty') ? undefined : stored),
  );
  return user;
};

const BuildingDetails = () => {
  const { l10n } = useLocalization();
  const [user, setUser] = useState<UserWithAddressId>();
  // Undefined means closed, an empty object opens the full form, and an object with a section
  // opens just that section.
  const [form, setForm] = useState<{ section?: AddressSpecificationSectionName }>();
  const row = formatAddressSpecificationDetails(
    l10n,
    useSelector(selectInitialAddressSpecification),
    true,
  );

  // Runs once for each mount. The second argument of `then` handles a failure of any step in
  // `load`; the user then stays undefined, so neither the footer nor the form appears.
  useEffect(() => {
    load().then(setUser, () => store.dispatch(actions.fetchAddressSpecificationFailure()));
  }, []);

  return (
    <>
      <AddressSpecificationDetailsScreenContainer
        onSectionPress={(_user, section) => setForm({ section })}
        user={user}
      />
      {user && (
        <View style={styles.footer}>
          <Stack axis="VERTICAL" spacing={8}>
            <Body2 testID="AddressRow">{row.value || row.placeholderValue}</Body2>
            <FilledButton onPress={() => setForm({})} title="Full form" />
          </Stack>
        </View>
      )}
      {user && form && (
        <AddressSpecificationFormScreenContainer
          editableSection={form.section}
          onDismiss={() => setForm(undefined)}
          onSubmitSuccess={() => setForm(undefined)}
          showBackdrop
          user={user}
        />
      )}
    </>
  );
};

export default () => (
  <View style={styles.screen}>
    <MiniAppRoot store={store} withToasts>
      <BuildingDetails />
    </MiniAppRoot>
  </View>
);

/**
 * `position` must follow the spread, whose own absolute position it replaces. The cast is needed
 * because React Native's types do not list 'fixed', which browsers understand.
 */
const styles = StyleSheet.create({
  footer: { padding: 16 },
  // Covers the component page, so that the sheet has the whole window as in the app.
  screen: {
    ...StyleSheet.absoluteFill,
    backgroundColor: 'white',
    position: 'fixed' as ViewStyle['position'],
  },
});
