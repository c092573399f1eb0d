/** The platform's screen reader, of which the browser says least. */
export interface ScreenReader {
  isRunning: () => Promise<boolean>;
  /** Gives back what stops the listening. */
  onChange: (listener: (isRunning: boolean) => void) => () => void;
  announce: (message: string, waitsForSpeech: boolean) => void;
}
