import { StateType } from 'lumtor-store-app-kit';
import { ErrorStateKind, isFeatureEnabled } from 'lumtor-store-core';
import {
  CirclePlaceholderView,
  Color,
  ErrorView,
  ErrorViewKind,
  FullScreenLoading,
} from 'lumtor-store-design-system';
import { usePageContext } from '../context';
import type { PageScreenState } from '../state';
import { FullScreenContainer, TransparentFullScreenContainer } from './containers';
import { LumtorPage } from './LumtorPage';
import type { FullScreenCallbacks } from './LumtorPageFullScreen';

interface LumtorPageScreenProps extends FullScreenCallbacks {
  pageDataState: PageScreenState;
  onErrorRetryPress: () => void;
}

export const LumtorPageScreen = ({
  onErrorRetryPress,
  pageDataState,
  ...callbacks
}: LumtorPageScreenProps) => {
  switch (pageDataState.type) {
    case StateType.Success:
      return <LumtorPage {...callbacks} pageData={pageDataState.data} />;
    case StateType.Error:
      return <PageError kind={pageDataState.kind} onRetry={onErrorRetryPress} />;
    default:
      return <PageLoading />;
  }
};

const PageError = ({ kind, onRetry }: { kind?: ErrorStateKind; onRetry: () => void }) => {
  const { errorStyle } = usePageContext();
  if (errorStyle === 'CIRCLES_PLACEHOLDER') return <CirclePlaceholderView />;
  if (errorStyle !== 'DEFAULT') return null;
  return (
    <FullScreenContainer>
      <ErrorView
        kind={kind === ErrorStateKind.Network ? ErrorViewKind.Network : ErrorViewKind.Standard}
        onButtonPress={onRetry}
        renderElevatedFooter
      />
    </FullScreenContainer>
  );
};

const PageLoading = () => {
  const { featureFlags, presentationMode, showLoadingIndicator } = usePageContext();
  if (!showLoadingIndicator) return null;
  return presentationMode === 'MODAL_OVER_CONTEXT' ? (
    <TransparentFullScreenContainer>
      <FullScreenLoading />
    </TransparentFullScreenContainer>
  ) : (
    <FullScreenContainer>
      <FullScreenLoading
        backgroundColor={isFeatureEnabled(featureFlags, 'ZPP_TILE') ? Color.White : Color.Grey1}
      />
    </FullScreenContainer>
  );
};
