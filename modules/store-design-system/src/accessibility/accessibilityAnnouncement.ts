import { screenReader } from './screenReaderEnd';

/**
 * An announcement that follows a move of the focus waits until the newly focused
 * view has been read out; with `waitsForSpeech` off it interrupts instead.
 */
export const accessibilityAnnouncement = (message: string, waitsForSpeech = true): void =>
  screenReader.announce(message, waitsForSpeech);
