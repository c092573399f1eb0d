import { useState } from 'react';
import type { NavigationState, Screen } from '../navigation';
import { createStore, type Store } from '../store';
import { useStore } from '../useStore';
import './pageTransitions.global.css';

interface PhoneState extends NavigationState {
  /** The page that slides in or out. pageTransitions.global.css animates it. */
  slidingViewId?: string;
  /** That page is mounted but still hidden, so that it slides in with its first content. */
  isPreparing?: boolean;
}

/** How long a page without content delays its own transition (ms). */
const maxPreparation = 250;

const isOpen = ({ screens }: NavigationState, screen: Screen) =>
  screens.some(({ viewId }) => viewId === screen.viewId);

const findPage = ({ screens }: NavigationState) =>
  screens.findLast((screen) => !screen.transparent);

/** Sheets animate themselves, and tabs and sample launches replace what was there at once. */
const findSlidingPage = (from: NavigationState, to: NavigationState) => {
  const hasNewTabs =
    from.tab !== to.tab ||
    from.generation !== to.generation ||
    (from.mountedTabs.length === 0) !== (to.mountedTabs.length === 0);
  if (hasNewTabs || from.isLaunching || to.isLaunching) return undefined;

  const [previous, next] = [findPage(from), findPage(to)];
  if (next && !isOpen(from, next)) return next;
  return previous && !isOpen(to, previous) ? previous : undefined;
};

const canSlide = () =>
  'startViewTransition' in document && !matchMedia('(prefers-reduced-motion: reduce)').matches;

const createPhoneState = (navigation: Store<NavigationState>) => {
  const phone = createStore<PhoneState>(navigation.get());
  let isBusy = false;

  const show = () => {
    isBusy = false;
    phone.update(({ slidingViewId }) => ({ ...navigation.get(), slidingViewId }));
  };

  const slide = async ({ viewId }: Screen) => {
    const [from, to] = [phone.get(), navigation.get()];
    // A screen that closes must not outlive its request, since it may come back as a new one.
    const isPreparing = from.screens.every((screen) => isOpen(to, screen));
    phone.update(() => ({ ...(isPreparing ? to : from), slidingViewId: viewId, isPreparing }));

    const deadline = Date.now() + maxPreparation;
    const hasContent = () => document.querySelector('[data-sliding]')?.textContent;
    while (isPreparing && navigation.get() === to && !hasContent() && Date.now() < deadline) {
      await new Promise(requestAnimationFrame);
    }
    // The browser takes no presses until the page has arrived. The next transition cuts it short.
    document.startViewTransition(show).ready.catch(() => undefined);
  };

  navigation.subscribe(() => {
    if (isBusy) return;
    isBusy = true;
    // Wait for the whole change: a page is often replaced by closing it and opening the next.
    queueMicrotask(() => {
      const page = findSlidingPage(phone.get(), navigation.get());
      if (page && canSlide()) slide(page);
      else show();
    });
  });
  return phone;
};

/** The navigation state to render. Pages open and close in it with a view transition. */
export const usePageTransitions = (navigation: Store<NavigationState>): PhoneState => {
  const [phone] = useState(() => createPhoneState(navigation));
  return useStore(phone);
};
