/*
 * Drives the mounted mini app in tests the way a customer and a host app would. Suites call
 * setUpEntry once to get the local service, the scripted hosts and the toast spy, then launch a
 * flow in each test and act on it through the helpers for typing, going back and answering
 * dialogs. The checks poll with waitFor, because requests and host events arrive asynchronously.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { type Locale, LocaleManager, LumtorError, type TextKey } from 'lumtor-store-core';
import { ToastProvider } from 'lumtor-store-design-system';
import {
  findId,
  mountRoot,
  scriptHost,
  setUpTestService,
  text,
  typeInto,
} from 'lumtor-store-testing';
import '..';

export const NEXT = 'Entry.Generic.NextButton';

export const genericError = () => LumtorError.generic.getMessage();

export const setLocale = (locale: Locale) => LocaleManager.getInstance().setLocale(locale);

export const launch = (initData: object, properties?: object) =>
  mountRoot('VezoveZezudEntryMiniApp', { initData, ...properties });

/**
 * The flow's own data is nested in the launch data: without arguments the root gets initData {
 * state: 'LOGIN', initData: { state: 'START' } }.
 */
export const launchLogin = (initData: object = { state: 'START' }, properties?: object) =>
  launch({ state: 'LOGIN', initData }, properties);

/**
 * Looks the field up again after typing, so the event goes to the element as it is rendered then.
 */
export const submit = async (testId: string, value: string) => {
  await typeInto(testId, value);
  fireEvent(await findId(testId), 'submitEditing');
};

export const goBack = () =>
  fireEvent.press(screen.getByLabelText(text('Generic.Action.Back.ACCESSIBILITY.LABEL')));

/**
 * The query by props does not wait, so the field is awaited by its test ID first. It also throws
 * unless exactly one element has this content type.
 */
export const typeCode = async (code: string) => {
  await findId('Entry.SMSAuthentication.Textfield');
  fireEvent.changeText(screen.UNSAFE_getByProps({ textContentType: 'oneTimeCode' }), code);
};

/**
 * Waits until the button is gone, so that the next step of a test does not act on a dialog that is
 * still closing.
 */
export const answerDialog = async (key: TextKey) => {
  fireEvent.press(await screen.findByText(text(key)));
  await waitFor(() => expect(screen.queryByText(text(key))).not.toBeOnTheScreen());
};

const entryEvents = [
  'onActivationDone',
  'onBusinessRegistrationFinished',
  'onEntryResetRequest',
  'onUserLogin',
  'onUserLogoutRequest',
  'onUserRegister',
];

/** The local service and a scripted host for a suite. Call it outside of tests and hooks. */
export const setUpEntry = () => {
  const service = setUpTestService();
  const host = scriptHost('entryapi');
  const core = scriptHost('coreapi');
  let toasts: jest.SpyInstance;

  beforeEach(() => {
    toasts = jest.spyOn(ToastProvider.getInstance(), 'show').mockImplementation(() => undefined);
  });
  afterEach(() => toasts.mockRestore());

  // Grouped by the order of entryEvents, not by time: onUserRegister followed by onUserLogin is
  // listed with onUserLogin first. An event without data becomes [name], so
  // expectEvent('onUserLogin') matches it.
  const events = () =>
    entryEvents.flatMap((name) =>
      host.received(name).map((data) => (data ? [name, data] : [name])),
    );
  const requests = (path: string) => service.received().filter((request) => request.path === path);

  return {
    core,
    events,
    requests,
    service,
    bodies: (path: string) => service.bodiesSentTo(path),
    /** The host received exactly this one entry event. */
    expectEvent: (...event: string[]) => waitFor(() => expect(events()).toEqual([event])),
    // Checks just the latest toast, so earlier ones do not make it fail.
    expectToast: (message: string) =>
      waitFor(() => expect(toasts).toHaveBeenLastCalledWith(message)),
    refuse: (path: string, code: string, details?: Record<string, unknown>) =>
      service.misbehave({ method: 'POST', path, outcome: 'error', status: 400, code, details }),
  };
};
