export interface InAppBrowser {
  /**
   * Resolves when the browser closes: with "cancel" if the customer closed it, and with "dismiss" if
   * the app did. Rejects if it cannot be opened.
   */
  open(url: string): Promise<'cancel' | 'dismiss'>;
  close(): void;
}
