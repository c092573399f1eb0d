import { AnalyticsHelper } from 'lumtor-store-app-kit';
import { useLocalization } from 'lumtor-store-core';
import { BottomSheet, type BottomSheetMethods } from 'lumtor-store-design-system';
import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import type { SharedValue } from 'react-native-reanimated';
import { CheckoutLoadingOverlay } from '../../components';
import { CardName } from '../../navigation/routes';
import { AlcoholAgeVerificationContent } from './AlcoholAgeVerificationContent';
import type { CheckoutDetailsNavigation } from './CheckoutDetails';
import { CheckoutDetailsContainer } from './CheckoutDetailsContainer';

interface CheckoutBottomSheetProps {
  animatedIndex: SharedValue<number>;
  enableDismiss: boolean;
  isAlcoholAgeVerificationRequired: boolean;
  isFocused: boolean;
  isLoadingOverlayVisible: boolean;
  isStarting: boolean;
  navigation: CheckoutDetailsNavigation;
  shouldClose: boolean;
  onAlcoholAgeConfirm: () => void;
  /** Called after every close, also one that `shouldClose` asked for. */
  onClose: () => void;
  onOpen: () => void;
  onPayButtonPress: () => void;
}

export const CheckoutBottomSheet = ({
  isAlcoholAgeVerificationRequired,
  isLoadingOverlayVisible,
  isStarting,
  navigation,
  onAlcoholAgeConfirm,
  onPayButtonPress,
  shouldClose,
  ...sheetProps
}: CheckoutBottomSheetProps) => {
  const { l10n } = useLocalization();
  const sheet = useRef<BottomSheetMethods>(null);
  useEffect(() => {
    if (shouldClose) sheet.current?.close();
  }, [shouldClose]);

  const card = isAlcoholAgeVerificationRequired
    ? CardName.AgeVerification
    : CardName.CheckoutDetails;
  useEffect(() => AnalyticsHelper.getInstance().trackScreen(card), [card]);

  const renderContent = () => {
    if (isAlcoholAgeVerificationRequired) {
      return (
        <AlcoholAgeVerificationContent
          isConfirming={isStarting}
          onAlcoholAgeConfirm={onAlcoholAgeConfirm}
          onAlcoholAgeVerificationDismiss={() => sheet.current?.close()}
        />
      );
    }
    if (isLoadingOverlayVisible) return <CheckoutLoadingOverlay />;
    return <CheckoutDetailsContainer {...navigation} onPayButtonPress={onPayButtonPress} />;
  };

  return (
    // The sheet hides its siblings from screen readers, so the dialogs must not be among them.
    <View collapsable={false} style={styles.layer}>
      <BottomSheet
        {...sheetProps}
        accessibilityLabel={l10n('Generic.Checkout.Payment.Title.COPY')}
        ref={sheet}
        renderContent={renderContent}
        showBackdrop={false}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, pointerEvents: 'box-none' },
});
