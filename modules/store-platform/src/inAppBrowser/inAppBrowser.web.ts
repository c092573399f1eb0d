import type { InAppBrowser } from './InAppBrowser.types';
import { createButton, openSheet } from './sheet.web';

let dismiss: (() => void) | undefined;

/** A frame, since a pop-up that follows a request would be blocked. */
export const inAppBrowser: InAppBrowser = {
  open: (url) =>
    new Promise((resolve) => {
      const { host, protocol } = new URL(url);
      if (protocol !== 'https:' && protocol !== 'http:') throw new Error('Not a web page');
      dismiss?.();

      const { close, content } = openSheet('Browser');
      const finish = (result: 'cancel' | 'dismiss') => {
        dismiss = undefined;
        close();
        resolve(result);
      };
      dismiss = () => finish('dismiss');

      const bar = document.createElement('div');
      bar.style.cssText = 'display:flex;align-items:center;gap:16px;background:#f8f5f2';
      bar.append(
        createButton('Cancel', false, () => finish('cancel')),
        host,
      );
      const frame = Object.assign(document.createElement('iframe'), { src: url, title: host });
      frame.style.cssText = 'flex:1;border:0';
      content.style.height = 'calc(100% - 32px)';
      content.append(bar, frame);
    }),

  close: () => dismiss?.(),
};
