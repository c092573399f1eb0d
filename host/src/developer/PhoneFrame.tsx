/*
 * Runs the phone page in an iframe at a fixed size and scales it down to the window's height.
 * After each load, the `Phone` found on the framed window goes to `onLoad`. The framed page must
 * have set `window.phone` by then, or `undefined` is passed on.
 */
import { useEffect, useRef, useState } from 'react';
import type { Host } from '../host';
import type { MessageEntry } from '../messageLog';
import type { Store } from '../store';
import styles from './PhoneFrame.module.css';

/** What the phone page exposes as `window.phone`, for the developer page and for tests. */
export interface Phone {
  host: Host;
  messages: Store<readonly MessageEntry[]>;
  roots: readonly string[];
}

/**
 * Optional, because a window has no phone until the page in it sets one.
 */
declare global {
  interface Window {
    phone?: Phone;
  }
}

const frame = { width: 399, height: 836 };
const margins = 48;

/** Components read the window size, so the iframe keeps its size and is scaled to fit. */
const useScale = () => {
  const [height, setHeight] = useState(window.innerHeight);
  useEffect(() => {
    const measure = () => setHeight(window.innerHeight);
    window.addEventListener('resize', measure);
    return () => window.removeEventListener('resize', measure);
  }, []);
  // A window height of 466 gives (466 - 48) / 836 = 0.5. The cap of 1 prevents enlarging.
  return Math.min(1, (height - margins) / frame.height);
};

/**
 * Adds `phone` to the current address, so other parameters reach the framed page as well.
 */
const phoneUrl = () => {
  const url = new URL(window.location.href);
  url.searchParams.set('phone', '');
  return url.href;
};

export const PhoneFrame = ({ onLoad }: { onLoad: (phone?: Phone) => void }) => {
  const display = useRef<HTMLIFrameElement>(null);
  // Kept from the first render, so a later change of the address does not reload the phone.
  const [url] = useState(phoneUrl);
  const scale = useScale();

  // A transform does not change the space an element takes up, so the container gets the scaled
  // size itself.
  return (
    <div
      className={styles.container}
      style={{ width: frame.width * scale, height: frame.height * scale }}
    >
      <div className={styles.phone} style={{ transform: `scale(${scale})` }}>
        <iframe
          ref={display}
          className={styles.display}
          title="Phone"
          src={url}
          onLoad={() => onLoad(display.current?.contentWindow?.phone)}
        />
      </div>
    </div>
  );
};
