import { useIsFocused } from '@react-navigation/native';
import type { StackNavigationProp } from '@react-navigation/stack';
import { isError, isIdle, isLoading, isSuccess, useSubmit } from 'lumtor-store-app-kit';
import { type Translate, useLocalization } from 'lumtor-store-core';
import {
  Body2,
  Color,
  Header2,
  isInFront,
  type MenuOption,
  MenuOptionSheetContent,
  MenuOptionType,
  OverflowButton,
  ScreenContentContainer,
  Subtitle1,
  ToggleBottomSheet,
  useLatestCallback,
  useOnUnmount,
  useRootOrder,
} from 'lumtor-store-design-system';
import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ParcelRoutes } from '../routes';
import { BarcodeScanner } from './BarcodeScanner';
import type { ScanState } from './barcodeScanningSlice';
import { ParcelErrorCode, type ParcelRegistration } from './ParcelRepositoryImpl';

interface BarcodeScannerScreenProps {
  state: ScanState;
  handlerId?: string;
  navigation: Pick<StackNavigationProp<ParcelRoutes>, 'addListener' | 'setOptions'>;
  onBarcodeRead: (read: ParcelRegistration) => void;
  onBarcodeSubmitted: (barcode: string) => void;
  onComponentWillUnmount: () => void;
  onEnterManualBarcodePress: () => void;
  /** The customer chose the manual entry in the error dialog. */
  onInvalidBarcodeScannedErrorResolution: () => void;
  onResumeScanning: () => void;
}

const wantsManualEntry = (state: ScanState) =>
  isError(state) && state.data?.code === ParcelErrorCode.InvalidBarcodeScanned;

const createBarcodeMenuOptions = (
  l10n: Translate,
  isFlashOn: boolean,
  actions: Record<'close' | 'enterManually' | 'toggleFlash', () => void>,
): MenuOption[] => {
  const option = (
    name: 'CancelOption' | 'FlashlightOffOption' | 'FlashlightOnOption' | 'ManualEntryOption',
    action?: () => void,
  ) => {
    const key = `ParcelReturn.MenuOptionsSheet.${name}` as const;
    return {
      accessibilityHint: l10n(`${key}.Title.ACCESSIBILITY.HINT`),
      onPress: () => {
        actions.close();
        action?.();
      },
      testID: key,
      title: l10n(`${key}.Title.COPY`),
      type: action ? MenuOptionType.Normal : MenuOptionType.Cancel,
    };
  };

  return [
    option('ManualEntryOption', actions.enterManually),
    {
      ...option(isFlashOn ? 'FlashlightOffOption' : 'FlashlightOnOption', actions.toggleFlash),
      testID: 'ParcelReturn.MenuOptionsSheet.FlashlightOffOption',
    },
    option('CancelOption'),
  ];
};

export const BarcodeScannerScreen = ({
  handlerId,
  navigation,
  ...props
}: BarcodeScannerScreenProps) => {
  const { l10n } = useLocalization();
  const isFocused = useIsFocused();
  const root = useRootOrder();
  const [isFlashOn, setIsFlashOn] = useState(false);
  const [isSheetShown, setIsSheetShown] = useState(false);
  const closeSheet = () => setIsSheetShown(false);
  useOnUnmount(props.onComponentWillUnmount);

  useLayoutEffect(() => {
    navigation.setOptions({
      headerRight: () => (
        <OverflowButton onPress={() => setIsSheetShown(true)} style={styles.more} />
      ),
    });
  }, [navigation]);

  // The camera keeps reporting a code for as long as it sees it. The value tells if it is registered.
  const sentBarcodes = useRef(new Map<string, boolean>());
  const [state, registerParcel] = useSubmit(
    props.state,
    (read: ParcelRegistration) => {
      sentBarcodes.current.set(read.barcode, false);
      props.onBarcodeRead(read);
    },
    {
      onSuccess: ({ data }) => {
        sentBarcodes.current.set(data.barcode, true);
        props.onBarcodeSubmitted(data.barcode);
      },
      onError: (error) => {
        if (wantsManualEntry(error)) props.onInvalidBarcodeScannedErrorResolution();
      },
      // The manual entry can be opened while the registration runs.
      whileUnfocused: true,
    },
  );

  // The host needs a moment to close or cover this root, and a label can hold a second code.
  const { onResumeScanning } = props;
  useEffect(() => {
    if (!isSuccess(state)) return;
    const timer = setTimeout(onResumeScanning, 2000);
    return () => clearTimeout(timer);
  }, [onResumeScanning, state]);

  // Once the error dialog has closed, there is time to take the label away before it counts again.
  useEffect(() => {
    if (!isIdle(state)) return;
    const timer = setTimeout(() => {
      for (const [barcode, isRegistered] of sentBarcodes.current) {
        if (!isRegistered) sentBarcodes.current.delete(barcode);
      }
    }, 2000);
    return () => clearTimeout(timer);
  }, [state]);

  const handleFocus = useLatestCallback(() => wantsManualEntry(state) && props.onResumeScanning());
  useEffect(() => navigation.addListener('focus', handleFocus), [handleFocus, navigation]);

  const handleRead = (barcode: string) => {
    // In the error state, the dialog is open.
    if (isError(state) || !isInFront(root) || sentBarcodes.current.has(barcode)) return;
    registerParcel({ barcode, handlerId });
  };

  const menuOptions = createBarcodeMenuOptions(l10n, isFlashOn, {
    close: closeSheet,
    enterManually: props.onEnterManualBarcodePress,
    toggleFlash: () => setIsFlashOn(!isFlashOn),
  });

  return (
    <>
      <ScreenContentContainer
        footerContent={
          <View style={styles.parcelInfo}>
            <Subtitle1 style={styles.centered}>
              {l10n('ParcelReturn.ParcelCamera.ParcelSize.Title.COPY')}
            </Subtitle1>
            <Body2 style={styles.centered}>
              {l10n('ParcelReturn.ParcelCamera.ParcelSize.Body.COPY')}
            </Body2>
          </View>
        }
        isFooterContentSticky
        isMainContentScrollDisabled
        mainContent={
          <>
            <Header2 accessibilityRole="header" style={styles.centered}>
              {l10n('ParcelReturn.ParcelCamera.Header.Title.COPY')}
            </Header2>
            {isFocused && (
              <BarcodeScanner
                isFlashOn={isFlashOn}
                isScannerEnabled={!isSheetShown}
                onBarcodeRead={handleRead}
                opacityValue={isLoading(state) || isSuccess(state) ? 0.5 : 1}
              />
            )}
          </>
        }
      />
      <ToggleBottomSheet
        accessibilityLabel={l10n('Generic.Action.More.ACCESSIBILITY.LABEL')}
        onDismiss={closeSheet}
        renderContent={() => <MenuOptionSheetContent menuOptions={menuOptions} />}
        show={isSheetShown}
      />
    </>
  );
};

const styles = StyleSheet.create({
  centered: { textAlign: 'center' },
  more: { marginRight: 8 },
  parcelInfo: {
    alignSelf: 'center',
    backgroundColor: Color.Grey0,
    borderColor: Color.Grey1,
    borderRadius: 4,
    borderWidth: 1,
    bottom: 32,
    gap: 2,
    paddingHorizontal: 24,
    paddingVertical: 12,
  },
});
