import { useAppStateStatus, useOnChange } from 'lumtor-store-app-kit';
import { useLatestCallback } from 'lumtor-store-design-system';
import { inAppBrowser } from 'lumtor-store-platform';
import { useEffect } from 'react';
import { emitInAppBrowserStateChange } from '../../PaymentsApi';

/** How long the host's page takes to cover the checkout, if it opens inside the app. */
const PAGE_OPENING_DURATION = 2000;

interface ProviderRedirectOptions {
  /** Stays set until the page is open. */
  url?: string;
  isInappBrowserEnabled: boolean;
  /** The host is to open the page. */
  onNativeRedirect: (url: string) => void;
  /** The customer can be back from the host's page. */
  onNativeRedirectEnd: () => void;
  onBrowserClose: (result: { isCancelled: boolean }) => void;
  onBrowserFailure: () => void;
}

/** Opens the provider's page each time `url` is set. Its return reaches the host, which relaunches. */
export const useProviderRedirect = (options: ProviderRedirectOptions): void => {
  const { isInappBrowserEnabled, url } = options;
  useOnChange(url, () => {
    if (!url) return;
    if (!isInappBrowserEnabled) return options.onNativeRedirect(url);

    emitInAppBrowserStateChange('OPEN');
    inAppBrowser
      .open(url)
      .then(
        (result) => options.onBrowserClose({ isCancelled: result === 'cancel' }),
        () => options.onBrowserFailure(),
      )
      .finally(() => emitInAppBrowserStateChange('CLOSED'));
  });

  const isHostOpening = url !== undefined && !isInappBrowserEnabled;
  const isActive = useAppStateStatus() === 'active';
  const onEnd = useLatestCallback(options.onNativeRedirectEnd);
  useOnChange(isActive, () => {
    if (isActive && isHostOpening) onEnd();
  });
  useEffect(() => {
    if (!isHostOpening || !isActive) return;
    const timer = setTimeout(onEnd, PAGE_OPENING_DURATION);
    return () => clearTimeout(timer);
  }, [isActive, isHostOpening, onEnd]);
};
