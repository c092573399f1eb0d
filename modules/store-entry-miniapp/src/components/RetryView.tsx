import { ErrorStateKind } from 'lumtor-store-core';
import { ErrorView, ErrorViewKind } from 'lumtor-store-design-system';

export const RetryView = ({ kind, onRetry }: { kind?: ErrorStateKind; onRetry: () => void }) => (
  <ErrorView
    kind={kind === ErrorStateKind.Network ? ErrorViewKind.Network : ErrorViewKind.Standard}
    onButtonPress={() => onRetry()}
  />
);
