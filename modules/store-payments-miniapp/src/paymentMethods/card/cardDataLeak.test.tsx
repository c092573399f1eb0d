/*
 * Checks that card data typed into the form stays inside the vault. The store, the console,
 * monitoring, the bridge, analytics, the service and the component tree are all recorded while a
 * card is saved through three failures and one success. Each record is then dumped as text and
 * searched for the number and the CVC. Further tests prove that the search can find such data at
 * all, and that a reopened form starts empty.
 */
import { inspect } from 'node:util';
import AsyncStorage from '@react-native-async-storage/async-storage';
import type { UnknownAction } from '@reduxjs/toolkit';
import { screen, waitFor } from '@testing-library/react-native';
import { ErrorMonitoring } from 'lumtor-store-core';
import { cardVault, VaultField, watchMessages } from 'lumtor-store-platform';
import { isValidElement } from 'react';
import type { RootState } from '../../store';
import {
  addMethod,
  dismissDialog,
  OPTIONS,
  save,
  setUpWalletTests,
  typeCard,
} from '../../wallet/testing/walletHarness';

/**
 * The `mock` prefix is required: Jest moves `jest.mock` above the imports and lets its factory use
 * only outer variables named this way.
 */
const mockActions: unknown[] = [];
const mockStates: unknown[] = [];
jest.mock('../../store', () => {
  const actual = jest.requireActual('../../store');
  return {
    ...actual,
    // Wraps the real root reducer, so that the app behaves as usual while each action and each
    // resulting state is recorded. Recording the states one by one also catches data that is in
    // the store only for a moment.
    configureAppStore() {
      const store = actual.configureAppStore();
      store.replaceReducer((state: RootState, action: UnknownAction) => {
        const next = actual.rootReducer(state, action);
        mockActions.push(action);
        mockStates.push(next);
        return next;
      });
      return store;
    },
  };
});

const { openSettings, service } = setUpWalletTests();

/**
 * The pattern below looks for the first twelve digits, with or without a separator between the
 * groups. It finds `4012 8888 8888 1881`, but not the masked `•••• 1881`, which may be shown.
 */
const NUMBER = '4012888888881881';
const CVC = '739';
// Three digits also occur inside ids, timestamps and stack positions.
const cardData = /4012\D?8888\D?8888|(?<![\w.:-])739(?![\w:-])/;

/** Unlike JSON, this also shows what errors and class instances hold. */
const dump = (value: unknown) =>
  inspect(value, { depth: null, maxArrayLength: null, maxStringLength: null, showHidden: true });

type Component = typeof screen.UNSAFE_root;

/** Skips elements and React's internal fields, through which the whole tree can be reached. */
const stringsIn = (value: unknown, seen: Set<unknown>): string[] => {
  // Only strings count, and functions are passed over. `seen` is shared by the whole walk, which
  // ends cycles and reads an object used in several places just once.
  if (typeof value === 'string') return [value];
  if (typeof value !== 'object' || !value || seen.has(value) || isValidElement(value)) return [];
  seen.add(value);
  return Object.entries(value).flatMap(([key, field]) =>
    key.startsWith('_') ? [] : stringsIn(field, seen),
  );
};

/** The strings in the props and the state of a component and of all below it, down to `boundary`. */
const propsAndState = (
  component: Component | string,
  boundary?: unknown,
  seen = new Set<unknown>(),
): string[] => {
  if (typeof component === 'string') return [component];
  // At the boundary the props are still read, so card data handed to the field from outside would
  // be found. Its own state and everything below it are left out, because there the data is
  // expected.
  if (component.type === boundary) return stringsIn(component.props, seen);
  // React keeps the state of hooks as a linked list, which `stringsIn` follows like any other
  // nested object.
  const { memoizedState } = Reflect.get(component, '_fiber');
  return [
    ...stringsIn([component.props, memoizedState], seen),
    ...component.children.flatMap((child: Component | string) =>
      propsAndState(child, boundary, seen),
    ),
  ];
};

// Without this, a broken pattern or dump would let the next test pass unnoticed. The first sample
// matches by its three digits, the second by the spaced number, which sits in the `cause` of an
// error and would be missing from its JSON.
test('the search finds card data wherever it hides', () => {
  for (const leak of [{ cvc: CVC }, new Error('Failed', { cause: '4012 8888 8888 1881' })]) {
    expect(dump(leak)).toMatch(cardData);
  }
});

test('the number and the CVC reach the vault and nothing else', async () => {
  const bridgeMessages: unknown[] = [];
  // Starts before the form is opened, so that the messages of its setup are recorded too.
  watchMessages((_from, message) => bridgeMessages.push(message));
  const consoleSpies = (['debug', 'error', 'info', 'log', 'warn'] as const).map((level) =>
    jest.spyOn(console, level).mockImplementation(),
  );
  const monitoringSpies = ErrorMonitoring.errorMonitoringTools.map((tool) =>
    jest.spyOn(tool, 'reportError'),
  );
  // The spy calls through, so the real submission takes place and its promises can be examined
  // later.
  const submitData = jest.spyOn(cardVault, 'submitData');

  await openSettings('CARD');
  typeCard(NUMBER, CVC);

  // Failures are the likeliest leak, since an HTTP client's error holds the request.
  service.misbehave({ method: 'POST', path: OPTIONS, outcome: 'drop', takesEffect: false });
  service.misbehave({ method: 'POST', path: OPTIONS, outcome: 'error' });
  // This one is reported to monitoring.
  service.misbehave({ method: 'GET', path: 'payment-profile', outcome: 'garble' });
  // One round for each fault set up above. Each save must end in a dialog, which has to be
  // dismissed before the next; the fourth save, further down, succeeds.
  for (const _failure of [1, 2, 3]) {
    save();
    await dismissDialog();
  }
  // Proves that the walk reaches the typed data when nothing stops it. Otherwise the bounded walk
  // on the next line could come back clean merely because it looks in the wrong place.
  expect(dump(propsAndState(screen.UNSAFE_root))).toMatch(cardData);
  // Taken before the last save, while the fields are still filled.
  const components = propsAndState(screen.UNSAFE_root, VaultField);
  save();
  await screen.findByText('•••• 1881');
  // The analytics event may arrive after the card is shown, and the channels are read only once.
  await waitFor(() => expect(dump(service.tracked())).toContain('card_option_creation'));

  const channels = {
    actions: mockActions,
    state: mockStates,
    components,
    bridgeMessages,
    analytics: service.tracked(),
    monitoring: monitoringSpies.flatMap(({ mock }) => mock.calls),
    console: consoleSpies.flatMap(({ mock }) => mock.calls),
    requests: service.received(),
    vaultOutcomes: await Promise.allSettled(submitData.mock.results.map(({ value }) => value)),
  };
  // An empty channel would pass the search without having tested anything, so each must have
  // recorded something. Storage is added afterwards and is exempt from this.
  expect(Object.entries(channels).filter(([, seen]) => seen.length === 0)).toEqual([]);

  const storage = await AsyncStorage.multiGet(await AsyncStorage.getAllKeys());
  const leaks = Object.entries({ ...channels, storage }).filter(([, seen]) =>
    cardData.test(dump(seen)),
  );
  // Compares only the names of the channels, so a failure says at once where the data got out.
  expect(leaks.map(([channel]) => channel)).toEqual([]);
  for (const spy of consoleSpies) spy.mockRestore();
});

test('a form that is opened again is empty', async () => {
  await openSettings('CARD');
  typeCard(NUMBER, CVC);
  save();
  await screen.findByText('•••• 1881');
  // The closed form can stay mounted but hidden for a while. Its fields must be gone, or the query
  // below would find them along with the new ones.
  await waitFor(() =>
    expect(
      screen.queryByTestId('VaultField.cvc', { includeHiddenElements: true }),
    ).not.toBeOnTheScreen(),
  );

  await addMethod('CARD');
  // The list demands exactly three fields, so a missing field fails the test just as a filled one
  // does.
  expect(screen.getAllByTestId(/^VaultField\.\w+$/).map(({ props }) => props.value)).toEqual([
    '',
    '',
    '',
  ]);
});
