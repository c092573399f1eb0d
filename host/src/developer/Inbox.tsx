import { useEffect, useState } from 'react';
import type { Host } from '../host';
import type { InboxMessage } from '../serviceClient';
import controls from './controls.module.css';
import styles from './Inbox.module.css';
import { Panel } from './Panel';

/** What the service has sent by e-mail and SMS. A link opens on the phone, as from a mail app. */
export const Inbox = ({ host }: { host: Host }) => {
  const [messages, setMessages] = useState<InboxMessage[]>([]);

  useEffect(() => {
    // Only the local service has an inbox.
    const refresh = () => host.service.fetchInbox().then(setMessages, () => undefined);
    refresh();
    // The app reports every response to the host's sessions, and any request may have sent mail.
    return host.sessions.subscribe(refresh);
  }, [host]);

  if (messages.length === 0) return null;
  return (
    <Panel title="Inbox">
      <ul className={styles.list}>
        {messages.map(({ channel, id, link, text, to }) => (
          <li key={id} className={styles.message}>
            <span className={styles.text}>
              {text}
              <small>
                {channel === 'SMS' ? 'SMS' : 'E-mail'} to {to}
              </small>
            </span>
            {link ? (
              <button type="button" className={controls.button} onClick={() => host.openLink(link)}>
                Open link
              </button>
            ) : null}
          </li>
        ))}
      </ul>
    </Panel>
  );
};
