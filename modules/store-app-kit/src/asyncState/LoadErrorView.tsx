import { ErrorStateKind } from 'lumtor-store-core';
import { ErrorView, ErrorViewKind, FullScreenLoading } from 'lumtor-store-design-system';
import { type AnyAsyncState, isError } from './asyncState';

interface LoadErrorViewProps {
  /** The `kind` of the failed async state. */
  kind?: ErrorStateKind;
  /** Called without the press event, so it can be a bound action creator. */
  onRetry: () => void;
  renderElevatedFooter?: boolean;
  /** While a dialog over the screen says what went wrong. */
  hasNoMessage?: boolean;
}

/** Replaces a screen whose data failed to load, and tells being offline from other failures. */
export const LoadErrorView = ({ kind, onRetry, ...props }: LoadErrorViewProps) => (
  <ErrorView
    {...props}
    kind={kind === ErrorStateKind.Network ? ErrorViewKind.Network : ErrorViewKind.Standard}
    onButtonPress={() => onRetry()}
  />
);

interface UnloadedViewProps {
  state: AnyAsyncState;
  onRetry: () => void;
}

/** Replaces a screen until `state` has loaded: a spinner or, after a failure, the error view. */
export const UnloadedView = ({ onRetry, state }: UnloadedViewProps) =>
  isError(state) ? <LoadErrorView kind={state.kind} onRetry={onRetry} /> : <FullScreenLoading />;
