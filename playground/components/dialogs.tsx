/*
 * Renders sample confirmation dialogs in two ways: by handing models to a shared queue, and
 * through a modal whose visibility is held in component state. In the queued half, a button or a
 * submitted field passes a sample model to `queue.show`, and the callbacks attached there append a
 * word to one list. That list is printed on the page, so both the outcome and its order can be
 * read after a dialog ends.
 */
import {
  Body1,
  ConfirmationDialogModal,
  type ConfirmationDialogModel,
  DialogProviderImpl,
  FilledButton,
  OutlinedButton,
  TextInput,
  useModalController,
} from 'lumtor-store-design-system';
import { useState } from 'react';
import { State } from './State';

const ok = { title: 'OK' };
const cancel = { title: 'Abbrechen' };

/**
 * `satisfies` checks the entries against the model but keeps the literal keys, so a misspelt
 * `dialogs['no body']` fails at compile time.
 */
const dialogs = {
  'two buttons': {
    title: 'Abmelden?',
    body: 'Möchtest du dich wirklich abmelden? Dein **Warenkorb** bleibt gespeichert.',
    buttons: [cancel, { title: 'Abmelden' }],
  },
  'no body': { title: 'Dein Gutschein ist eingelöst', buttons: [ok] },
  'three buttons': {
    title: 'Produktbild ändern',
    body: 'Woher soll das Bild kommen?',
    buttons: [cancel, { title: 'Kamera' }, { title: 'Galerie' }],
  },
  'long text': {
    title: 'Benachrichtigungseinstellungen für Lebensmittellieferungen zurücksetzen?',
    body: Array(12)
      .fill(
        'Wir benachrichtigen dich dann nicht mehr über Lieferzeitfensteränderungen und ausverkaufte Frischkäsezubereitungen.',
      )
      .join(' '),
    buttons: [{ title: 'Benachrichtigungen behalten' }, { title: 'Einstellungen zurücksetzen' }],
  },
} satisfies Record<string, ConfirmationDialogModel>;

const queue = DialogProviderImpl.getInstance();

const QueuedDialogs = () => {
  const [ended, setEnded] = useState<string[]>([]);
  // Curried: `end('fertig')` runs during render and returns the handler that appends later. The
  // updater form keeps both words when two callbacks fire before the next render.
  const end = (how: string) => () => setEnded((before) => [...before, how]);
  // Copies the model and its buttons instead of adding `onPress` to the shared samples. Pressing
  // "Kamera" appends "Kamera"; `onDismiss` appends "weggetippt".
  const show = (model: ConfirmationDialogModel, dismissable = true) =>
    queue.show({
      animated: true,
      dialogModel: {
        ...model,
        buttons: model.buttons.map((button) => ({ ...button, onPress: end(button.title) })),
      },
      dismissable,
      onDismiss: end('weggetippt'),
    });
  return (
    <>
      {Object.entries(dialogs).map(([name, model]) => (
        <State key={name} name={`Queue: ${name}`}>
          <OutlinedButton onPress={() => show(model)} title={model.title} />
        </State>
      ))}
      <State name="Queue: from a field">
        <TextInput label="Gutscheincode" onSubmitEditing={() => show(dialogs['no body'])} />
      </State>
      <State name="Queue: two at once, the first not dismissable">
        <OutlinedButton
          onPress={() => {
            // Both requests come from one press, so the second arrives before the first can be
            // answered. `false` applies to the first; the second falls back to the default `true`.
            show(dialogs['two buttons'], false);
            show(dialogs['no body']);
          }}
          title="Zwei Fragen"
        />
      </State>
      <State name="Queue: results">
        <Body1 testID="Queue: results: list">{ended.join(', ')}</Body1>
      </State>
      <DialogProviderImpl onDismiss={end('fertig')} />
    </>
  );
};

/**
 * The typed text lives here and not in the modal, so closing and reopening keeps it. The body is
 * rebuilt from `text` on each render, which is how keystrokes reach the field.
 */
const ControlledDialog = () => {
  const { isOpen, onClose, onOpen } = useModalController();
  const [text, setText] = useState('');
  return (
    <State name="Modal: with a field">
      <FilledButton onPress={onOpen} title="Nachricht schreiben" />
      <ConfirmationDialogModal
        avoidKeyboard
        isVisible={isOpen}
        model={{
          title: 'Grußkarte',
          body: <TextInput label="Text der Grußkarte" onChangeText={setText} value={text} />,
          buttons: [
            { ...cancel, onPress: onClose },
            { title: 'Speichern', onPress: onClose },
          ],
        }}
        onDismiss={onClose}
      />
    </State>
  );
};

export default () => (
  <>
    <ControlledDialog />
    <QueuedDialogs />
  </>
);
