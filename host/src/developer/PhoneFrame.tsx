import { useEffect, useRef, useState } from 'react';
import type { Host } from '../host';
import type { MessageEntry } from '../messages';
import type { Store } from '../state';
import styles from './PhoneFrame.module.css';

/** What the page in the frame shows of itself. */
export interface Phone {
  host: Host;
  messages: Store<readonly MessageEntry[]>;
  roots: readonly string[];
}

declare global {
  interface Window {
    phone?: Phone;
  }
}

const frame = { width: 399, height: 836 };
const margins = 48;

/** Views read the window's size, so the phone is a window of its own and only drawn smaller. */
const useScale = () => {
  const [height, setHeight] = useState(window.innerHeight);
  useEffect(() => {
    const measure = () => setHeight(window.innerHeight);
    window.addEventListener('resize', measure);
    return () => window.removeEventListener('resize', measure);
  }, []);
  return Math.min(1, (height - margins) / frame.height);
};

const phoneAddress = () => {
  const address = new URL(window.location.href);
  address.searchParams.set('phone', '');
  return address.href;
};

export const PhoneFrame = ({ onStart }: { onStart: (phone?: Phone) => void }) => {
  const display = useRef<HTMLIFrameElement>(null);
  const [address] = useState(phoneAddress);
  const scale = useScale();

  return (
    <div
      className={styles.place}
      style={{ width: frame.width * scale, height: frame.height * scale }}
    >
      <div className={styles.phone} style={{ transform: `scale(${scale})` }}>
        <iframe
          ref={display}
          className={styles.display}
          title="Phone"
          src={address}
          onLoad={() => onStart(display.current?.contentWindow?.phone)}
        />
      </div>
    </div>
  );
};
