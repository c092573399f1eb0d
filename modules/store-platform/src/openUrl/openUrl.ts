import { Linking } from 'react-native';

/** Hands a URL to the app that handles its scheme. */
export const openUrl = (url: string): Promise<unknown> => Linking.openURL(url);
