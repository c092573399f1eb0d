/*
 * Renders a panel that lists the build's roots, and a form that opens the chosen one with launch
 * properties edited as JSON. Choosing a root refills the text. The text is parsed again on each
 * render, and the result decides whether the form can be submitted. Submitting goes through
 * `host.openRoot`, while the link carries the same choice in its query to a new tab.
 */
import { useState } from 'react';
import { isRecord, parseJson } from '../bridge';
import type { Host } from '../host';
import { knownRoots } from '../roots';
import { viewInFront } from '../screens';
import { useStore } from '../state';
import controls from './controls.module.css';
import { Panel } from './Panel';
import styles from './RootLauncher.module.css';

interface RootLauncherProps {
  host: Host;
  /**
   * The names in the build. Their order is the order of the list, and the first is chosen unless
   * `settings.root` names another.
   */
  roots: readonly string[];
}

/**
 * 'VezoveZezudBasketMiniApp' becomes 'BasketMiniApp'; a name without the prefix, such as
 * 'FullScreenOverlay', stays whole.
 */
const shortName = (name: string) => name.replace(/^VezoveZezud/, '');

const written = (properties: unknown) => JSON.stringify(properties, null, 2);

/** The roots that the build holds, each with launch properties that can be changed first. */
export const RootLauncher = ({ host, roots }: RootLauncherProps) => {
  const known = knownRoots(host.settings);
  // A root that the settings don't describe is still listed, under its own name and with empty
  // properties.
  const listed = roots.map(
    (name) => known.find((root) => root.name === name) ?? { name, title: name, properties: {} },
  );
  // Known roots that the build lacks are named by title only and can't be chosen.
  const missing = known.filter(({ name }) => !roots.includes(name));
  const shown = useStore(host.shown);
  const { screens } = shown;
  const alone = host.settings.root;
  // Read on the first render only. With no roots at all this is undefined, and the form is left
  // out.
  const [chosen, setChosen] = useState(
    listed.find(({ name }) => name === alone?.name) ?? listed[0],
  );
  // Kept as raw text rather than as an object, so that half-typed JSON survives between
  // keystrokes.
  const [text, setText] = useState(written(alone?.properties ?? chosen?.properties ?? {}));
  const properties = parseJson(text);
  // JSON that parses to something else, such as a list or a number, is not enough: launch
  // properties must be a record.
  const isReady = chosen !== undefined && isRecord(properties);

  // Starts from the current address, so its other query parameters carry over; `set` replaces an
  // earlier root or props.
  const address = new URL(window.location.href);
  address.searchParams.set('root', chosen?.name ?? '');
  address.searchParams.set('props', text);

  return (
    <Panel title="Screens">
      <ul className={styles.roots}>
        {listed.map((root) => (
          <li key={root.name}>
            <button
              type="button"
              className={styles.root}
              aria-pressed={root.name === chosen?.name}
              onClick={() => {
                setChosen(root);
                // Without this, the previous root's properties would be sent to the new one. Edits
                // to the old text are dropped.
                setText(written(root.properties));
              }}
            >
              {root.title}
              <small>{shortName(root.name)}</small>
            </button>
          </li>
        ))}
        {missing.length > 0 ? (
          <li className={styles.missing}>
            <strong>Not installed yet</strong>
            {missing.map(({ title }) => title).join(', ')}
          </li>
        ) : null}
      </ul>
      {chosen ? (
        <form
          className={styles.launch}
          onSubmit={(event) => {
            // The browser would otherwise submit the form itself and load the page anew.
            event.preventDefault();
            if (isReady) host.openRoot(chosen.name, properties);
          }}
        >
          <label className={styles.properties}>
            Launch properties
            <textarea
              spellCheck={false}
              value={text}
              aria-invalid={!isReady}
              onChange={({ target }) => setText(target.value)}
            />
          </label>
          <div className={styles.actions}>
            <button
              type="submit"
              className={`${controls.button} ${controls.primary}`}
              disabled={!isReady}
            >
              Open
            </button>
            {screens.length > 0 ? (
              <button
                type="button"
                className={controls.button}
                onClick={() => host.closeView(viewInFront(shown))}
              >
                Close
              </button>
            ) : null}
            <a href={address.href} target="_blank" rel="noreferrer">
              Open alone
            </a>
          </div>
        </form>
      ) : null}
    </Panel>
  );
};
