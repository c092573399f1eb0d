import { NavigationContext } from '@react-navigation/native';
import { useContext } from 'react';
import { useOnChange } from '../hooks';
import { type AnyAsyncState, type ErrorOf, isError, isSuccess, type SuccessOf } from './asyncState';

export interface StateChangeHandlers<S extends AnyAsyncState> {
  onSuccess?: (state: SuccessOf<S>) => void;
  onError?: (state: ErrorOf<S>) => void;
  /** Also react while another screen of the stack is on top. */
  whileUnfocused?: boolean;
}

/**
 * Calls a handler once each time `state` is replaced: not on mount, and not on other re-renders.
 * A transition that happens while the screen is unfocused is skipped, not postponed. For the outcome of
 * a form, use `useSubmit`.
 */
export const useOnStateChange = <S extends AnyAsyncState>(
  state: S,
  { onError, onSuccess, whileUnfocused = false }: StateChangeHandlers<S>,
): void => {
  // Undefined outside a navigator, where `useNavigation` would throw.
  const navigation = useContext(NavigationContext);

  useOnChange(state, () => {
    if (!whileUnfocused && navigation?.isFocused() === false) return;

    if (isSuccess(state)) onSuccess?.(state);
    else if (isError(state)) onError?.(state);
  });
};
