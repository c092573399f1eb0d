/*
 * Turns the state of a page's data into what is on screen: the loaded page, an error view or a
 * loading view. The retry callback goes to the error view, and the remaining full-screen callbacks
 * pass through to the page unchanged. The error and loading views take their look from the page
 * context, which can also make them draw nothing. Where they do fill the screen, they add their
 * own way to dismiss it, provided the context supplies a dismiss callback.
 */
import { LoadErrorView, StateType } from 'lumtor-store-app-kit';
import { type ErrorStateKind, isFeatureEnabled, useLocalization } from 'lumtor-store-core';
import {
  CirclePlaceholderView,
  Color,
  FullScreenLoading,
  Pressable,
} from 'lumtor-store-design-system';
import { StyleSheet, View } from 'react-native';
import { usePageContext } from '../context';
import { BAR_HEIGHT, NavigationButton } from '../headers';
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
    // Any state other than success and error ends up here, so a newly added state type would show
    // as loading.
    default:
      return <PageLoading />;
  }
};

const PageError = ({ kind, onRetry }: { kind?: ErrorStateKind; onRetry: () => void }) => {
  const { errorStyle } = usePageContext();
  if (errorStyle === 'CIRCLES_PLACEHOLDER') return <CirclePlaceholderView />;
  // Just the default style gets the view with retry and dismiss; any other value, an unset one
  // included, draws nothing.
  if (errorStyle !== 'DEFAULT') return null;
  return (
    <FullScreenContainer>
      <LoadErrorView kind={kind} onRetry={onRetry} renderElevatedFooter />
      <DismissButton />
    </FullScreenContainer>
  );
};

const PageLoading = () => {
  const { featureFlags, presentationMode, showLoadingIndicator } = usePageContext();
  if (!showLoadingIndicator) return null;
  // The backdrop comes after the spinner so that it lies on top and receives a press anywhere on
  // the screen.
  return presentationMode === 'MODAL_OVER_CONTEXT' ? (
    <TransparentFullScreenContainer>
      <FullScreenLoading />
      <DismissBackdrop />
    </TransparentFullScreenContainer>
  ) : (
    <FullScreenContainer>
      <FullScreenLoading
        backgroundColor={isFeatureEnabled(featureFlags, 'ZPP_TILE') ? Color.White : Color.Grey1}
      />
      <DismissButton />
    </FullScreenContainer>
  );
};

/** Without a document there is no header, and iOS has no other way out of a modal. */
const DismissButton = () => {
  const { onPageDismiss, presentationMode } = usePageContext();
  const insets = useDebouncedSafeAreaInsets();
  if (!onPageDismiss || !presentationMode || presentationMode === 'EMBEDDED') return null;
  return (
    <View style={[styles.dismiss, { top: insets.top }]}>
      <NavigationButton onPress={() => onPageDismiss()} presentationMode={presentationMode} />
    </View>
  );
};

/** Stands in for the backdrop of a sheet that is still loading. */
const DismissBackdrop = () => {
  const { onPageDismiss } = usePageContext();
  const { l10n } = useLocalization();
  // With no callback a press would have nothing to do, so the spinner stays without a pressable
  // layer.
  if (!onPageDismiss) return null;
  return (
    <Pressable
      accessibilityHint={l10n('Generic.Action.CloseScreen.ACCESSIBILITY.HINT')}
      aria-label={l10n('Generic.Action.CloseScreen.ACCESSIBILITY.LABEL')}
      onPress={() => onPageDismiss()}
      role="button"
      style={StyleSheet.absoluteFill}
    />
  );
};

/**
 * The top offset is missing here because it depends on the insets and is added at render time.
 */
const styles = StyleSheet.create({
  dismiss: { height: BAR_HEIGHT, justifyContent: 'center', left: 12, position: 'absolute' },
});
