import { useOnChange } from 'lumtor-store-app-kit';
import { inAppBrowser } from 'lumtor-store-platform';
import { emitInAppBrowserStateChange } from '../../PaymentsApi';

interface ProviderRedirectOptions {
  url?: string;
  isInappBrowserEnabled: boolean;
  /** The host is to open the page. */
  onNativeRedirect: (url: string) => void;
  onBrowserClose: (result: { isCancelled: boolean }) => void;
  onBrowserFailure: () => void;
}

/** Opens the provider's page each time `url` is set. Its return reaches the host, which relaunches. */
export const useProviderRedirect = (options: ProviderRedirectOptions): void =>
  useOnChange(options.url, (url) => {
    if (!url) return;
    if (!options.isInappBrowserEnabled) return options.onNativeRedirect(url);

    emitInAppBrowserStateChange('OPEN');
    inAppBrowser
      .open(url)
      .then(
        (result) => options.onBrowserClose({ isCancelled: result === 'cancel' }),
        () => options.onBrowserFailure(),
      )
      .finally(() => emitInAppBrowserStateChange('CLOSED'));
  });
