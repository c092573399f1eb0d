/*
 * Asks for a one-time code, hands it to `submitCode` and shows an error if that rejects, after
 * which the customer can try again.
 */
import { type FormEvent, useState } from 'react';
import type { Texts } from '../texts';
import styles from './CodeForm.module.css';

interface CodeFormProps {
  texts: Texts['code'];
  /** Rejects if the code was refused. */
  submitCode: (code: string) => Promise<void>;
  onAccepted: () => void;
}

export const CodeForm = ({ texts, submitCode, onAccepted }: CodeFormProps) => {
  const [code, setCode] = useState('');
  // Stays at `checking` after a success, so the button remains disabled and the code can't be sent
  // twice.
  const [status, setStatus] = useState<'idle' | 'checking' | 'refused'>('idle');

  const submit = (event: FormEvent) => {
    event.preventDefault();
    setStatus('checking');
    // Spaces are removed, so `123 456` is sent as `123456`. Passing both callbacks to one `then`
    // keeps an error in `onAccepted` from showing up as a refused code.
    submitCode(code.replace(/\s/g, '')).then(onAccepted, () => setStatus('refused'));
  };

  return (
    <form className={styles.form} onSubmit={submit}>
      <input
        aria-label={texts.label}
        autoComplete="one-time-code"
        className={styles.input}
        inputMode="numeric"
        onChange={({ target }) => setCode(target.value)}
        placeholder={texts.label}
        required
        value={code}
      />
      {status === 'refused' ? (
        <p className={styles.error} role="alert">
          {texts.refused}
        </p>
      ) : null}
      <button type="submit" className={styles.submit} disabled={status === 'checking'}>
        {texts.submit}
      </button>
    </form>
  );
};
