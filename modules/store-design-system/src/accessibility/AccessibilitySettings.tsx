import { createContext, type PropsWithChildren, useContext, useEffect, useState } from 'react';
import type { AccessibilityProps } from 'react-native';
import { ariaProps } from './ariaProps';
import { screenReader } from './screenReader';

interface AccessibilitySettings {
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
  const [isEnabled, setIsEnabled] = useState<boolean>();

  useEffect(() => {
    const unsubscribe = screenReader.onChange(setIsEnabled);
    // A change event that arrived before the initial query resolved is newer, so it wins.
    screenReader.isEnabled().then((initial) => setIsEnabled((latest) => latest ?? initial));
    return unsubscribe;
  }, []);

  const current = isEnabled === undefined ? undefined : settings[isEnabled ? 'on' : 'off'];
  return (
    <AccessibilitySettingsContext.Provider value={current}>
      {children}
    </AccessibilitySettingsContext.Provider>
  );
};

export const useAccessibilitySettings = (): AccessibilitySettings =>
  useContext(AccessibilitySettingsContext) ?? settings.off;

const hidden = ariaProps({ accessibilityElementsHidden: true });

/**
 * Hides a view from screen readers, for example because another accessibility element has its texts
 * and actions. Without a screen reader it stays reachable, for Switch Control and Voice Control.
 */
export const useScreenReaderHiddenProps = (): AccessibilityProps | undefined =>
  useAccessibilitySettings().isScreenReaderEnabled ? hidden : undefined;
