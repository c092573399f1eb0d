import { useOnChange } from 'lumtor-store-app-kit';
import { reportError } from 'lumtor-store-core';
import { useLatestCallback } from 'lumtor-store-design-system';
import {
  APPLE_PAY_CANCELLED,
  ApplePay,
  type ApplePayPaymentDetails,
  type ApplePayResponse,
} from 'lumtor-store-platform';
import { useEffect, useRef, useState } from 'react';
import type { RemoteData } from '../../RemoteData';

interface ApplePayOptions {
  /** Presents the sheet each time it is set. */
  paymentDetails?: ApplePayPaymentDetails;
  paymentCompletion: RemoteData<undefined, unknown>;
  onAuthorize: (paymentToken: string) => void;
  /** The sheet closed without a token. */
  onAbort: () => void;
}

/** Presents Apple Pay's sheet, and ends it with the outcome of the completion. */
export const useApplePay = ({
  onAbort,
  onAuthorize,
  paymentCompletion,
  paymentDetails,
}: ApplePayOptions) => {
  const [isError, setIsError] = useState(false);
  const [isAuthorized, setIsAuthorized] = useState(false);
  const authorized = useRef<ApplePayResponse>(undefined);
  const isMounted = useRef(true);

  const complete = useLatestCallback((status: 'success' | 'failure') => {
    authorized.current?.complete(status);
    authorized.current = undefined;
    setIsAuthorized(false);
  });

  useOnChange(paymentDetails, (details) => {
    if (!details) return;
    ApplePay.requestPayment(details).then(
      (response) => {
        authorized.current = response;
        if (!isMounted.current) return complete('failure');
        setIsAuthorized(true);
        onAuthorize(response.details.paymentToken);
      },
      (error: unknown) => {
        onAbort();
        if (error instanceof Error && error.message === APPLE_PAY_CANCELLED) return;
        reportError(error, 'Apple Pay failed');
        setIsError(true);
      },
    );
  });

  // A generic completion that could not be sent goes back to "default".
  useOnChange(paymentCompletion, ({ state }) => {
    if (state !== 'pending') complete(state === 'success' ? 'success' : 'failure');
  });

  useEffect(() => {
    isMounted.current = true;
    return () => {
      isMounted.current = false;
      // The system's sheet must not outlive the screen.
      complete('failure');
    };
  }, [complete]);

  return {
    isError,
    isPresented: paymentDetails !== undefined || isAuthorized,
    resetError: () => setIsError(false),
  };
};
