import type { Action } from '@reduxjs/toolkit';
import { type AttemptFailure, type Failure, submitMap, trackAttempts } from 'lumtor-store-app-kit';
import type { TranslationProviderImpl } from 'lumtor-store-core';
import { filter, merge, Subject } from 'rxjs';
import { ScreenName } from '../analytics';
import type { AppEpic } from '../store';
import { barcodeScanningSlice } from './barcodeScanningSlice';
import { manualBarcodeEntrySlice } from './manualBarcodeEntrySlice';
import { isParcelError, ParcelErrorCode } from './ParcelRepositoryImpl';

const refusalDialogs: Partial<Record<string, 'BarcodePickedUpDialog' | 'BarcodeRejectedDialog'>> = {
  [ParcelErrorCode.AlreadyPickedUp]: 'BarcodePickedUpDialog',
  [ParcelErrorCode.BarcodeRejected]: 'BarcodeRejectedDialog',
};

const mapRegisterParcelErrorToDialog = (
  { message, serverError }: Failure,
  { translate }: TranslationProviderImpl,
) => {
  if (!serverError) {
    const title = translate('Generic.ErrorDialog.Title.COPY');
    return { title, body: message, offersManualEntry: true };
  }
  const refusal = isParcelError(serverError) ? refusalDialogs[serverError.code] : undefined;
  const key = `ParcelReturn.Error.${refusal ?? 'InvalidBarcodeTypedDialog'}` as const;
  return {
    title: translate(`${key}.Title.COPY`),
    body: translate(`${key}.Body.COPY`),
    offersManualEntry: refusal === undefined,
  };
};

/** Counts as a success, which opens the parcel list: the parcel is on it. */
const isRegisteredAlready = ({ mayHaveSucceeded, serverError }: AttemptFailure) =>
  mayHaveSucceeded && serverError?.code === ParcelErrorCode.AlreadyPickedUp;

export const scanBarcodeEpic: AppEpic = (
  action$,
  _state$,
  { analyticsHelper, dialogProvider, repositoryProvider, translationProvider },
) => {
  const { onBarcodeRead, reset, scanBarcodeFailure, scanBarcodeSuccess } =
    barcodeScanningSlice.actions;
  const dialogAction$ = new Subject<Action>();
  const mapAttempt = trackAttempts();

  const showErrorDialog = (failure: Failure) => {
    const { translate } = translationProvider;
    const { offersManualEntry, ...texts } = mapRegisterParcelErrorToDialog(
      failure,
      translationProvider,
    );
    const resume = () => dialogAction$.next(reset());
    const tryAgain = { title: translate('Generic.Action.TryAgain.Value.COPY'), onPress: resume };
    const enterManually = {
      title: translate('Generic.Action.ManualEntry.Value.COPY'),
      onPress: () =>
        dialogAction$.next(
          scanBarcodeFailure({ code: ParcelErrorCode.InvalidBarcodeScanned, message: '' }),
        ),
    };
    dialogProvider.show({
      animated: true,
      dismissable: true,
      dialogModel: {
        ...texts,
        buttons: offersManualEntry ? [enterManually, tryAgain] : [tryAgain],
      },
      onDismiss: resume,
    });
  };

  const result$ = action$.pipe(
    filter(onBarcodeRead.match),
    submitMap(barcodeScanningSlice, ({ payload: read }) =>
      repositoryProvider.parcelRepository.registerParcel(read.barcode, read.handlerId).pipe(
        mapAttempt(
          read.barcode,
          () => scanBarcodeSuccess(read),
          (failure) => {
            if (isRegisteredAlready(failure)) return scanBarcodeSuccess(read);
            showErrorDialog(failure);
            analyticsHelper.trackScreen(ScreenName.BarcodeScannerError);
            return scanBarcodeFailure(failure);
          },
        ),
      ),
    ),
  );

  return merge(result$, dialogAction$);
};

export const submitBarcodeEpic: AppEpic = (
  action$,
  _state$,
  { analyticsHelper, dialogProvider, repositoryProvider, translationProvider },
) => {
  const { onBarcodeEntered, submitBarcodeFailure, submitBarcodeSuccess } =
    manualBarcodeEntrySlice.actions;
  const mapAttempt = trackAttempts();

  const showErrorDialog = (failure: Failure) => {
    const { body, title } = mapRegisterParcelErrorToDialog(failure, translationProvider);
    const tryAgain = { title: translationProvider.translate('Generic.Action.TryAgain.Value.COPY') };
    dialogProvider.show({
      animated: true,
      dismissable: true,
      dialogModel: { body, title, buttons: [tryAgain] },
    });
  };

  return action$.pipe(
    filter(onBarcodeEntered.match),
    submitMap(manualBarcodeEntrySlice, ({ payload: { barcode, handlerId } }) =>
      repositoryProvider.parcelRepository.registerParcel(barcode, handlerId).pipe(
        mapAttempt(
          barcode,
          () => submitBarcodeSuccess(),
          (failure) => {
            if (isRegisteredAlready(failure)) return submitBarcodeSuccess();
            showErrorDialog(failure);
            analyticsHelper.trackScreen(ScreenName.ManualBarcodeEntryError);
            return submitBarcodeFailure(failure);
          },
        ),
      ),
    ),
  );
};
