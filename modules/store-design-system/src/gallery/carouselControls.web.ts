/*
 * Makes the carousel focusable and handles its keys: the zoom gets a key first, and one it
 * declines presses or steps.
 */
import type { KeyboardEvent } from 'react';
import type { carouselControls as OnPhones } from './carouselControls';

export const carouselControls: typeof OnPhones = ({ onPress, onStep, zoomKeys }) => {
  const keys: Record<string, (() => void) | undefined> = {
    ' ': onPress,
    ArrowLeft: onStep && (() => onStep(-1)),
    ArrowRight: onStep && (() => onStep(1)),
    Enter: onPress,
  };
  const controls: object = {
    onKeyDown(event: KeyboardEvent) {
      // Leaves combinations such as Alt+ArrowLeft to the browser.
      if (event.altKey || event.ctrlKey || event.metaKey) return;
      const press = keys[event.key];
      // A null ref counts as declined too.
      if (!zoomKeys.current?.press(event.key)) {
        if (!press) return;
        press();
      }
      // Else the page would scroll.
      event.preventDefault();
    },
    tabIndex: 0,
  };
  return controls;
};
