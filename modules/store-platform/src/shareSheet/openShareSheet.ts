import { Share } from 'react-native';
import type { ShareContent } from './ShareContent';

/** Also resolves when the customer cancels. */
export const openShareSheet = async ({ message, subject }: ShareContent): Promise<void> => {
  // Android takes the subject from `title`, iOS from the options.
  await Share.share({ message, title: subject }, { subject });
};
