import { useState } from 'react';
import styles from './DeveloperPage.module.css';
import { LaunchList } from './LaunchList';
import { MessageList } from './MessageList';
import { type Phone, PhoneFrame } from './PhoneFrame';
import { SessionBar } from './SessionBar';

/** The phone in a frame, next to its session, the sample launches and the bridge messages. */
export const DeveloperPage = () => {
  const [phone, setPhone] = useState<Phone>();

  return (
    <main className={styles.page}>
      <PhoneFrame onLoad={setPhone} />
      {phone ? (
        <div className={styles.tools}>
          <SessionBar host={phone.host} />
          <div className={styles.panels}>
            <LaunchList host={phone.host} roots={phone.roots} />
            <MessageList messages={phone.messages} />
          </div>
        </div>
      ) : null}
    </main>
  );
};
