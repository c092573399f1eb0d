import { ErrorStateKind } from 'lumtor-store-core';
import { ErrorView, ErrorViewKind } from 'lumtor-store-design-system';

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
