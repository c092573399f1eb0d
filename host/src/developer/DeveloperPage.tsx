/*
 * Connects the developer tools to the phone page running in the frame. `PhoneFrame` hands over the
 * loaded page's `Phone`, and the tools work directly on its host and message store.
 */
import { useState } from 'react';
import styles from './DeveloperPage.module.css';
import { Inbox } from './Inbox';
import { LaunchList } from './LaunchList';
import { MessageList } from './MessageList';
import { type Phone, PhoneFrame } from './PhoneFrame';
import { SessionBar } from './SessionBar';

/** The phone in a frame, next to its session, the sample launches and the bridge messages. */
export const DeveloperPage = () => {
  // Undefined until the frame has loaded, and again if a loaded page exposes no phone; the tools
  // are hidden then.
  const [phone, setPhone] = useState<Phone>();

  return (
    <main className={styles.page}>
      <PhoneFrame onLoad={setPhone} />
      {phone ? (
        <div className={styles.tools}>
          <SessionBar host={phone.host} />
          <div className={styles.panels}>
            <LaunchList host={phone.host} roots={phone.roots} />
            <div className={styles.stacked}>
              <MessageList messages={phone.messages} />
              <Inbox host={phone.host} />
            </div>
          </div>
        </div>
      ) : null}
    </main>
  );
};
