/*
 * Shows an error with a retry button; a missing `kind` falls back to the standard view, like every
 * kind except `Network`.
 */
import { ErrorStateKind } from 'lumtor-store-core';
import { ErrorView, ErrorViewKind } from 'lumtor-store-design-system';

interface LoadErrorViewProps {
  kind?: ErrorStateKind;
  onRetry: () => void;
}

export const LoadErrorView = ({ kind, onRetry }: LoadErrorViewProps) => (
  <ErrorView
    kind={kind === ErrorStateKind.Network ? ErrorViewKind.Network : ErrorViewKind.Standard}
    onButtonPress={onRetry}
  />
);
