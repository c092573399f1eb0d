/*
 * Explains the CVC in a bottom sheet inside a modal. The parent owns `isOpen`. The close button
 * and the modal's close request both go to the sheet through its ref, and the parent hears of the
 * closing through the sheet's `onClose`.
 */
import { useLocalization } from 'lumtor-store-core';
import {
  Body1,
  BottomSheet,
  type BottomSheetMethods,
  Color,
  Divider,
  Header2,
  Modal,
  TextButton,
} from 'lumtor-store-design-system';
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon } from '../../components';

export const CVCInfoSheet = ({ isOpen, onClose }: { isOpen: boolean; onClose: () => void }) => {
  const { l10n } = useLocalization();
  const sheet = useRef<BottomSheetMethods>(null);
  // Asks the sheet instead of calling `onClose` directly, so the parent gets its signal from the
  // sheet and keeps `isOpen` set until then. With no sheet mounted the ref is null and the call
  // does nothing.
  const close = () => sheet.current?.close();
  const title = l10n('Checkout.ExtendedCheckout.PaymentMethodCard.CVCInfoTitle.COPY');

  const renderContent = () => (
    <>
      <View style={styles.content}>
        <Icon iconKey="cvc" style={styles.picture} />
        <Header2 accessibilityRole="header">{title}</Header2>
        <Body1>{l10n('Checkout.ExtendedCheckout.PaymentMethodCard.CVCInfoDescription.COPY')}</Body1>
      </View>
      <Divider />
      <View style={styles.buttons}>
        <TextButton
          accessibilityHint={l10n('Generic.Action.CloseScreen.ACCESSIBILITY.HINT')}
          color={Color.Red1}
          onPress={close}
          title={l10n('Generic.Action.CloseScreen.ACCESSIBILITY.LABEL')}
        />
      </View>
    </>
  );

  return (
    <Modal isVisible={isOpen} onRequestClose={close}>
      <BottomSheet
        accessibilityLabel={title}
        onClose={onClose}
        ref={sheet}
        renderContent={renderContent}
        showBackdrop
        sizingMode="wrap_content"
      />
    </Modal>
  );
};

const styles = StyleSheet.create({
  buttons: {
    flexDirection: 'row',
    justifyContent: 'flex-end',
    paddingHorizontal: 24,
    paddingVertical: 16,
  },
  content: { gap: 12, padding: 24 },
  picture: { alignSelf: 'center', height: 120, marginBottom: 12, width: 180 },
});
