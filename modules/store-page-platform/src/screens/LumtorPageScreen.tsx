import { StateType } from 'lumtor-store-app-kit';
import { ErrorStateKind, isFeatureEnabled } from 'lumtor-store-core';
import {
  CirclePlaceholderView,
  Color,
  ErrorView,
  ErrorViewKind,
  FullScreenLoading,
} from 'lumtor-store-design-system';
import { StyleSheet, View } from 'react-native';
import { usePageContext } from '../context';
import { NavigationButton } from '../headers';
import { useDebouncedSafeAreaInsets } from '../hooks';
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
  const { errorStyle, onPageDismiss, presentationMode } = usePageContext();
  const insets = useDebouncedSafeAreaInsets();
  if (errorStyle === 'CIRCLES_PLACEHOLDER') return <CirclePlaceholderView />;
  if (errorStyle !== 'DEFAULT') return null;
  return (
    <FullScreenContainer>
      <ErrorView
        kind={kind === ErrorStateKind.Network ? ErrorViewKind.Network : ErrorViewKind.Standard}
        onButtonPress={onRetry}
        renderElevatedFooter
      />
      {/* The page's header is missing, and iOS has no other way out of a modal. */}
      {onPageDismiss && presentationMode && presentationMode !== 'EMBEDDED' && (
        <View style={[styles.dismiss, { top: insets.top + 4 }]}>
          <NavigationButton onPress={onPageDismiss} presentationMode={presentationMode} />
        </View>
      )}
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

const styles = StyleSheet.create({ dismiss: { left: 12, position: 'absolute' } });
