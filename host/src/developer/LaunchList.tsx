/*
 * Lists the sample launches and opens the one that is tapped. The selected launch gets a form in
 * which its props are edited as JSON text and opened again. Both ways go through `open`, which
 * records the selection, clears the last error and shows a new one if the host rejects the launch.
 * Roots without a sample are listed too, so that they can still be opened.
 */
import { useState } from 'react';
import { JsonObject, jsonString, tryParse } from '../bridge';
import { type Host, launches, miniApps } from '../host';
import { type Launch, launchProps } from '../MiniApp';
import { focusedViewId, type Props } from '../navigation';
import { isLoopback } from '../settings';
import { useStore } from '../useStore';
import controls from './controls.module.css';
import styles from './LaunchList.module.css';
import { Panel } from './Panel';

/** The launches of the registered roots, by mini-app. A root without any gets one with no props. */
const groupLaunches = (roots: readonly string[]) => {
  // With roots A and B and a launch for A alone, B ends up here and is shown under "Other" with
  // its root as title.
  const unlisted = roots.filter((root) => !launches.some((launch) => launch.root === root));
  const other = unlisted.map((root): Launch => ({ root, title: root, props: {} }));
  // Launches whose root is not registered are left out, and so are groups that end up empty.
  return [...miniApps, { title: 'Other', launches: other }]
    .map(({ title, launches }) => ({
      title,
      launches: launches.filter(({ root }) => roots.includes(root)),
    }))
    .filter((group) => group.launches.length > 0);
};

/**
 * The form passes on just the parsed props; the parent adds the launch they belong to.
 */
interface PropsFormProps {
  host: Host;
  launch: Launch;
  onOpen: (props: Props) => void;
}

const PropsForm = ({ host, launch, onOpen }: PropsFormProps) => {
  const state = useStore(host.shown);
  // Calculated on the first render only. The parent's `key` mounts a new form for another title,
  // which is what resets the text. Tapping the same launch again keeps the edited text but opens
  // the launch without it.
  const [json, setJson] = useState(() => JSON.stringify(launchProps(launch, host), null, 2));
  // Stays falsy while the text is not a JSON object, which marks the field invalid and disables
  // Open.
  const props = tryParse(jsonString(JsonObject), json);

  // The link opens this page for one root in a new tab, with the text as it is being edited.
  // `launch` is removed, as `root` and `props` describe the screen instead. The link is shown only
  // if the page itself is on a loopback address.
  const singleRootUrl = new URL(window.location.href);
  singleRootUrl.searchParams.delete('launch');
  singleRootUrl.searchParams.set('root', launch.root);
  singleRootUrl.searchParams.set('props', json);

  return (
    <form
      className={styles.form}
      onSubmit={(event) => {
        // Otherwise the browser would submit the form and reload the page, and the phone with it.
        event.preventDefault();
        if (props) onOpen(props);
      }}
    >
      <label className={styles.props}>
        Props
        <textarea
          spellCheck={false}
          value={json}
          aria-invalid={!props}
          onChange={({ target }) => setJson(target.value)}
        />
      </label>
      <div className={styles.actions}>
        <button
          type="submit"
          className={`${controls.button} ${controls.primary}`}
          disabled={!props}
        >
          Open
        </button>
        {state.screens.length > 0 ? (
          <button
            type="button"
            className={controls.button}
            onClick={() => host.closeView(focusedViewId(state))}
          >
            Close
          </button>
        ) : null}
        {isLoopback(singleRootUrl) ? (
          <a href={singleRootUrl.href} target="_blank" rel="noreferrer">
            Open alone
          </a>
        ) : null}
      </div>
    </form>
  );
};

/** A tap opens a sample launch. Its props can then be edited and opened again. */
export const LaunchList = ({ host, roots }: { host: Host; roots: readonly string[] }) => {
  const [selected, setSelected] = useState<Launch>();
  const [error, setError] = useState<string>();

  // A tap in the list passes no props, leaving them to `host.launch`; the form passes the edited
  // ones.
  const open = (launch: Launch, props?: Props) => {
    setSelected(launch);
    setError(undefined);
    host.launch(launch, props).catch((reason) => setError(`Could not open it: ${reason}`));
  };

  return (
    <Panel title="Screens">
      <div className={styles.list}>
        {groupLaunches(roots).map((group) => (
          <div key={group.title}>
            <h3 className={styles.group}>{group.title}</h3>
            {group.launches.map((launch) => (
              <button
                key={launch.title}
                type="button"
                className={styles.launch}
                aria-pressed={launch.title === selected?.title}
                onClick={() => open(launch)}
              >
                {launch.title}
                <small>{launch.root.replace(/^VezoveZezud/, '')}</small>
              </button>
            ))}
          </div>
        ))}
      </div>
      {error ? (
        <p className={styles.error} role="alert">
          {error}
        </p>
      ) : null}
      {selected ? (
        <PropsForm
          key={selected.title}
          host={host}
          launch={selected}
          onOpen={(props) => open(selected, props)}
        />
      ) : null}
    </Panel>
  );
};
