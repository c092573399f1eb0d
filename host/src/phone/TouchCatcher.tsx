import { type RefObject, useEffect, useRef, useState } from 'react';
import { closingTime } from './useClosingScreens';

/** When the customer last touched the page, as a time of `performance.now()`. */
export const useLastTouchTime = () => {
  const lastTouchTime = useRef(Number.NEGATIVE_INFINITY);
  useEffect(() => {
    const onTouch = () => {
      lastTouchTime.current = performance.now();
    };
    // In the capture phase, since touchables stop the propagation.
    document.addEventListener('pointerdown', onTouch, true);
    return () => document.removeEventListener('pointerdown', onTouch, true);
  }, []);
  return lastTouchTime;
};

interface TouchCatcherProps {
  className: string;
  lastTouchTime: RefObject<number>;
}

/**
 * Covers the page while a sheet closes, since the taps that follow the one on the sheet's button must
 * not reach what lies below, such as the tab bar. It counts from the last touch: some sheets have slid
 * away before they ask to be closed, and the customer goes on at once.
 */
export const TouchCatcher = ({ className, lastTouchTime }: TouchCatcherProps) => {
  const [isNeeded, setIsNeeded] = useState(true);
  useEffect(() => {
    const sinceTouch = performance.now() - lastTouchTime.current;
    const timer = setTimeout(() => setIsNeeded(false), closingTime - sinceTouch);
    return () => clearTimeout(timer);
  }, [lastTouchTime]);
  return isNeeded ? <div className={className} /> : null;
};
