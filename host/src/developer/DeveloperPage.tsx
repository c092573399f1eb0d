import { useState } from 'react';
import styles from './DeveloperPage.module.css';
import { MessageList } from './MessageList';
import { type Phone, PhoneFrame } from './PhoneFrame';
import { RootLauncher } from './RootLauncher';
import { SessionBar } from './SessionBar';

/** The phone, and beside it what crosses between its host and the system. */
export const DeveloperPage = () => {
  const [phone, setPhone] = useState<Phone>();

  return (
    <div className={styles.page}>
      <PhoneFrame onStart={setPhone} />
      {phone ? (
        <div className={styles.tools}>
          <SessionBar host={phone.host} />
          <div className={styles.panels}>
            <RootLauncher host={phone.host} roots={phone.roots} />
            <MessageList messages={phone.messages} />
          </div>
        </div>
      ) : null}
    </div>
  );
};
