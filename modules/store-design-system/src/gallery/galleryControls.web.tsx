import type { KeyboardEvent } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { ignoreStrayPress } from '../press';
import type * as Native from './galleryControls';

export const PressArea = ({ onPress, style, ...props }: Native.PressAreaProps) => (
  <View
    {...props}
    {...{ onClick: ignoreStrayPress(onPress) }}
    style={[onPress && (styles.pressable as ViewStyle), style]}
  />
);

export const carouselControls: typeof Native.carouselControls = ({ onPress, onStep, zoomKeys }) => {
  const keys: Record<string, (() => void) | undefined> = {
    ' ': onPress,
    ArrowLeft: onStep && (() => onStep(-1)),
    ArrowRight: onStep && (() => onStep(1)),
    Enter: onPress,
  };
  const controls: object = {
    onKeyDown(event: KeyboardEvent) {
      if (event.altKey || event.ctrlKey || event.metaKey) return;
      const press = keys[event.key];
      if (!zoomKeys.current?.press(event.key)) {
        if (!press) return;
        press();
      }
      // Prevent the page from scrolling.
      event.preventDefault();
    },
    tabIndex: 0,
  };
  return controls;
};

/** Arrow keys, Home and End move both the focus and the selection. */
export const tabListProps: typeof Native.tabListProps = (selectedIndex, onSelect) => ({
  onKeyDown(event: KeyboardEvent) {
    const tabs = event.currentTarget.querySelectorAll<HTMLElement>('[role="tab"]');
    const next: Record<string, number> = {
      ArrowLeft: selectedIndex - 1,
      ArrowRight: selectedIndex + 1,
      End: tabs.length - 1,
      Home: 0,
    };
    const index = next[event.key];
    const tab = index === undefined ? undefined : tabs[index];
    if (index === undefined || !tab) return;
    event.preventDefault();
    onSelect(index);
    tab.focus({ preventScroll: true });
  },
});

/** Roving tabindex: the whole list is one tab stop. */
export const tabProps: typeof Native.tabProps = (isSelected) => ({ tabIndex: isSelected ? 0 : -1 });

const styles = StyleSheet.create({
  pressable: { cursor: 'pointer' },
});

/** The carousel is one element with its own keys, so its scroll view is hidden. */
export const pagesProps: typeof Native.pagesProps = { 'aria-hidden': true };
