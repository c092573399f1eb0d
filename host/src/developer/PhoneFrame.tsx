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

const frameHeight = 836;
const margins = 48;

/** Views read the window's size, so the phone is a window of its own and only drawn smaller. */
const useScale = () => {
  const [height, setHeight] = useState(window.innerHeight);
  useEffect(() => {
    const measure = () => setHeight(window.innerHeight);
    window.addEventListener('resize', measure);
    return () => window.removeEventListener('resize', measure);
  }, []);
  return Math.min(1, (height - margins) / frameHeight);
};

const phoneAddress = () => {
  const address = new URL(window.location.href);
  address.searchParams.set('phone', '');
  return address.href;
};

export const PhoneFrame = ({ onStart }: { onStart: (phone?: Phone) => void }) => {
  const frame = useRef<HTMLIFrameElement>(null);
  const [address] = useState(phoneAddress);
  const zoom = useScale();

  return (
    <div className={styles.phone} style={{ zoom }}>
      <iframe
        ref={frame}
        className={styles.display}
        title="Phone"
        src={address}
        onLoad={() => onStart(frame.current?.contentWindow?.phone)}
      />
    </div>
  );
};
