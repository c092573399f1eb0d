import { NavigationContext } from '@react-navigation/native';
import { ToastProvider, useLatestCallback } from 'lumtor-store-design-system';
import { useContext, useEffect, useRef, useState } from 'react';
import { type AnyAsyncState, idle, isLoading, isSuccess, numericState } from './asyncState';
import { type StateChangeHandlers, useOnStateChange } from './useOnStateChange';

const idleStates = { number: numericState.idle(), string: idle() };

/**
 * Submits a form whose state lives in the store, where a response can arrive after the form was left.
 * Each visit of the form sees only the state of what it submitted itself:
 *
 *     const [state, submit] = useSubmit(props.state, props.saveName, { onSuccess: goBack });
 *
 * `submit` does nothing while the request runs, after it succeeded (for example while the host closes
 * the root), and while another screen is on top. Coming back from that screen starts a new visit.
 * `onSuccess` and `onError` are skipped while another screen is on top.
 *
 * Use `submitMap` in the epic.
 */
export const useSubmit = <S extends AnyAsyncState, Args extends unknown[]>(
  storeState: S,
  onSubmit: (...args: Args) => void,
  handlers: StateChangeHandlers<S> = {},
): [state: S, submit: (...args: Args) => void] => {
  const [submission, setSubmission] = useState<{ replacedState: S }>();
  // Tells a second press in the same frame, before the first has rendered.
  const latest = useRef(submission);
  const update = (next: typeof submission) => {
    latest.current = next;
    setSubmission(next);
  };
  const isOwn = submission !== undefined && submission.replacedState !== storeState;
  const state = isOwn
    ? storeState
    : (idleStates[typeof storeState.type as keyof typeof idleStates] as S);

  useOnStateChange(state, handlers);

  // Undefined outside a navigator, where `useNavigation` would throw.
  const navigation = useContext(NavigationContext);
  const submit = useLatestCallback((...args: Args) => {
    if (latest.current !== submission || isLoading(state) || isSuccess(state)) return;
    if (navigation?.isFocused() === false) return;
    update({ replacedState: storeState });
    // An error of the previous attempt must not outlast the success of this one.
    ToastProvider.getInstance().hide();
    onSubmit(...args);
  });

  const startNewVisit = useLatestCallback(() => {
    if (isSuccess(state)) update(undefined);
  });
  useEffect(() => navigation?.addListener('focus', startNewVisit), [navigation, startNewVisit]);

  return [state, submit];
};
