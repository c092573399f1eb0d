/**
 * react-native-web's `Linking` navigates the app's own page to a "tel:" URL. Without a dialler,
 * Chromium then shows a prompt that blocks all touches on that page.
 */
export const openUrl = async (url: string): Promise<unknown> =>
  window.open(url, '_blank', 'noopener');
