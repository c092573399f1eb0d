import { inAppBrowser } from 'lumtor-store-platform';
import { useEffect } from 'react';
import * as v from 'valibot';
import { nonEmptyString, tryParse } from '../bridge';
import type { Host } from '../host';

const Return = v.object({ openLink: nonEmptyString });

/**
 * On a phone the system hands the host a payment provider's return link. Here the service's bank
 * page posts it from its frame.
 */
export const useProviderReturn = (host: Host) =>
  useEffect(() => {
    const onMessage = ({ data, origin }: MessageEvent) => {
      const link = tryParse(Return, data)?.openLink;
      if (!link || origin !== new URL(host.sessions.get().network.baseUrl).origin) return;
      inAppBrowser.close();
      for (const screen of host.shown.get().screens) {
        if (screen.kind === 'page' && screen.page.embeddedUrl) host.closeView(screen.viewId);
      }
      host.openLink(link);
    };
    window.addEventListener('message', onMessage);
    return () => window.removeEventListener('message', onMessage);
  }, [host]);
