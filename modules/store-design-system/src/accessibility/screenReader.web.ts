import type { ScreenReader } from './screenReader';

type Politeness = 'polite' | 'assertive';

const liveRegions = new Map<Politeness, HTMLElement>();

const getLiveRegion = (politeness: Politeness): HTMLElement => {
  let region = liveRegions.get(politeness);
  if (!region) {
    region = document.createElement('div');
    region.setAttribute('aria-live', politeness);
    // Visually hidden: screen readers ignore `display: none` elements.
    region.style.cssText =
      'position:fixed;width:1px;height:1px;overflow:hidden;clip-path:inset(50%);white-space:nowrap';
    document.body.append(region);
    liveRegions.set(politeness, region);
  }
  return region;
};

/**
 * Browsers do not expose whether a screen reader is on, so this reports false. The default UI works
 * with mouse, keyboard and screen reader through ARIA.
 */
export const screenReader: ScreenReader = {
  isEnabled: () => Promise.resolve(false),
  onChange: () => () => {},
  announce(message, queue) {
    const region = getLiveRegion(queue ? 'polite' : 'assertive');
    // Live regions only announce changes: clear first so that a repeated message is read again.
    region.textContent = '';
    setTimeout(() => {
      region.textContent = message;
    }, 50);
  },
};
