import type { ShareContent } from './ShareContent';

/** Browsers without the Web Share API open an e-mail draft instead. */
export const openShareSheet = async ({ message, subject }: ShareContent): Promise<void> => {
  if (!navigator.share) {
    window.open(
      `mailto:?subject=${encodeURIComponent(subject)}&body=${encodeURIComponent(message)}`,
    );
    return;
  }
  await navigator.share({ text: message, title: subject }).catch((error: unknown) => {
    if (!(error instanceof DOMException && error.name === 'AbortError')) throw error;
  });
};
