import { UnloadedView, useOnStateChange, useWhen } from 'lumtor-store-app-kit';
import { useOnUnmount } from 'lumtor-store-design-system';
import { useEffect } from 'react';
import type { ActivationEntryState, ActivationLink } from './activationSlices';

interface Props extends ActivationEntryState, ActivationLink {
  onActivationAlreadyDone: () => void;
  onComponentDidMount: (link: ActivationLink) => void;
  onComponentWillUnmount: () => void;
  onErrorRetryPress: (link: ActivationLink) => void;
  onInvalidToken: () => void;
}

/** Loads what the account lacks. The coordinator then replaces it with the first step. */
export const ActivationEntryScreen = ({
  country,
  isInvalidToken,
  onActivationAlreadyDone,
  onComponentDidMount,
  onComponentWillUnmount,
  onErrorRetryPress,
  onInvalidToken,
  state,
  token,
}: Props) => {
  useEffect(
    () => void onComponentDidMount({ country, token }),
    [country, onComponentDidMount, token],
  );
  useOnUnmount(onComponentWillUnmount);
  useWhen(isInvalidToken, onInvalidToken);
  useOnStateChange(state, {
    onSuccess: ({ data }) => {
      if (data.missingData.length === 0) onActivationAlreadyDone();
    },
  });

  return <UnloadedView onRetry={() => onErrorRetryPress({ country, token })} state={state} />;
};
