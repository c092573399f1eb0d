import { createContext, type PropsWithChildren, useContext, useEffect, useState } from 'react';
import { screenReader } from './screenReaderEnd';

export interface AccessibilitySettings {
  isScreenReaderEnabled: boolean;
}

const settings = {
  on: { isScreenReaderEnabled: true },
  off: { isScreenReaderEnabled: false },
} satisfies Record<string, AccessibilitySettings>;

export const AccessibilitySettingsContext = createContext<AccessibilitySettings | undefined>(
  undefined,
);

export const AccessibilitySettingsProvider = ({ children }: PropsWithChildren) => {
  const [isRunning, setIsRunning] = useState<boolean>();

  useEffect(() => {
    const stopListening = screenReader.onChange(setIsRunning);
    // A change that came before the first answer is newer than it.
    screenReader.isRunning().then((answer) => setIsRunning((latest) => latest ?? answer));
    return stopListening;
  }, []);

  const current = isRunning === undefined ? undefined : settings[isRunning ? 'on' : 'off'];
  return (
    <AccessibilitySettingsContext.Provider value={current}>
      {children}
    </AccessibilitySettingsContext.Provider>
  );
};

export const useAccessibilitySettings = (): AccessibilitySettings =>
  useContext(AccessibilitySettingsContext) ?? settings.off;
