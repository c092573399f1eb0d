import type { ScreenReader } from './ScreenReader';

type Politeness = 'polite' | 'assertive';

const liveRegions = new Map<Politeness, HTMLElement>();

const liveRegion = (politeness: Politeness): HTMLElement => {
  let region = liveRegions.get(politeness);
  if (!region) {
    region = document.createElement('div');
    region.setAttribute('aria-live', politeness);
    // Readers skip what is not displayed, so it is drawn where nobody sees it.
    region.style.cssText =
      'position:fixed;width:1px;height:1px;overflow:hidden;clip-path:inset(50%);white-space:nowrap';
    document.body.append(region);
    liveRegions.set(politeness, region);
  }
  return region;
};

/**
 * A browser never tells whether a screen reader runs. The answer is no: what the app shows
 * then works by mouse, keyboard and screen reader alike, through ARIA.
 */
export const screenReader: ScreenReader = {
  isRunning: () => Promise.resolve(false),
  onChange: () => () => {},
  announce(message, waitsForSpeech) {
    const region = liveRegion(waitsForSpeech ? 'polite' : 'assertive');
    // Only a change is spoken, so the same message twice needs an empty moment in between.
    region.textContent = '';
    setTimeout(() => {
      region.textContent = message;
    }, 50);
  },
};
