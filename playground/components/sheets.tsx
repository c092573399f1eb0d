/*
 * Shows bottom sheets and a menu that leads to a confirmation dialog. The sheet variants sit in a
 * table of props; each gets a button that stores its name, and a single modal renders whichever
 * entry that name selects. The menu part uses two modal controllers, one for the menu and one for
 * the dialog. Both parts count closings on the page, so that a test or a reader can see that the
 * callbacks ran.
 */
import {
  Body1,
  BottomSheet,
  ConfirmationDialogModal,
  FilledButton,
  Header3,
  MenuOptionSheetContent,
  MenuOptionType,
  Modal,
  OutlinedButton,
  Stack,
  TextInput,
  ToggleBottomSheet,
  useModalController,
} from 'lumtor-store-design-system';
import { type ComponentProps, useState } from 'react';
import { StyleSheet } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { State } from './State';

/**
 * `count` sets how many identical paragraphs are drawn, 1 for short content and 16 for long. The
 * closing line marks the end, so one can tell whether the content can be scrolled all the way.
 */
const Text = ({ count }: { count: number }) => (
  <Stack padding={{ bottom: 16, left: 16, right: 16, top: 0 }} spacing={12}>
    <Header3>{'Lieferzeitfensteränderung'}</Header3>
    {Array.from({ length: count }, (_, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: identical paragraphs
      <Body1 key={index}>
        {
          'Wegen des Feiertags liefern wir in dieser Woche am Donnerstagnachmittag statt am Freitagvormittag.'
        }
      </Body1>
    ))}
    <Body1>{'Ende der Nachricht'}</Body1>
  </Stack>
);

const footer = () => (
  <Stack alignment="FILL" padding={{ bottom: 16, left: 16, right: 16, top: 16 }}>
    <FilledButton title="Lieferzeitfenster bestätigen" />
  </Stack>
);

/**
 * The key appears in the state's name and is also what `Sheets` stores to remember the open sheet.
 * `ref` is left out of the type because the entries hold only plain props to spread.
 */
const sheets: Record<string, Omit<ComponentProps<typeof BottomSheet>, 'ref'>> = {
  'short content': { renderContent: () => <Text count={1} /> },
  'footer and long content': { renderContent: () => <Text count={16} />, renderFooter: footer },
  'full height': {
    renderContent: () => <Text count={1} />,
    renderFooter: footer,
    sizingMode: 'fill_height',
  },
  'no dismissal': {
    enableDismiss: false,
    renderContent: () => <Text count={1} />,
    renderFooter: footer,
  },
  field: {
    avoidKeyboard: true,
    // The only entry with an input, which is why it is also the one that sets `avoidKeyboard`.
    renderContent: () => (
      <Stack alignment="FILL" paddingHorizontal={16} paddingVertical={16} spacing={16}>
        <Header3>{'Trinkgeld für den Runner'}</Header3>
        <TextInput keyboardType="decimal-pad" label="Betrag" />
      </Stack>
    ),
    renderFooter: footer,
  },
  'no backdrop': { renderContent: () => <Text count={1} />, showBackdrop: false },
};

const Sheets = () => {
  // Holds a key of `sheets`, or undefined when none is open, so at most one sheet can be open at a
  // time.
  const [open, setOpen] = useState<string>();
  const [ends, setEnds] = useState(0);
  // Undefined while nothing is open, and both the modal's visibility and the sheet's rendering
  // follow from it.
  const sheet = open && sheets[open];
  return (
    <>
      {Object.keys(sheets).map((name) => (
        <State key={name} name={`Sheet: ${name}`}>
          <OutlinedButton onPress={() => setOpen(name)} title="Öffnen" />
        </State>
      ))}
      <State name="Sheet: closed">
        <Body1 testID="Sheet: closed: count">{ends}</Body1>
      </State>
      <Modal isVisible={sheet !== undefined}>
        <GestureHandlerRootView style={styles.layer}>
          {sheet && (
            <BottomSheet
              {...sheet}
              onClose={() => {
                // Clears the selection, which hides the modal and removes the sheet in the same
                // update. Without it the modal would stay visible after the sheet had closed.
                setOpen(undefined);
                setEnds((count) => count + 1);
              }}
            />
          )}
        </GestureHandlerRootView>
      </Modal>
    </>
  );
};

const Menu = () => {
  // Each controller keeps its own open state. The destructive option joins them: `closeAndThen` is
  // called while rendering and returns the press handler, to which opening the question is passed
  // as the follow-up.
  const menu = useModalController();
  const question = useModalController();
  const [ends, setEnds] = useState(0);
  return (
    <State name="ToggleBottomSheet: menu">
      <FilledButton onPress={menu.onOpen} title="Profilbild ändern" />
      <Body1 testID="Menu: closed">{ends}</Body1>
      <ToggleBottomSheet
        onDismiss={() => {
          // `show` follows `menu.isOpen`, so a dismissal has to be written back here; otherwise
          // the state would still say open, and the next press on the button would change nothing.
          menu.onClose();
          setEnds((count) => count + 1);
        }}
        renderContent={() => (
          <MenuOptionSheetContent
            menuOptions={[
              {
                onPress: menu.onClose,
                title: 'Aus der Galerie wählen',
                type: MenuOptionType.Normal,
              },
              { onPress: menu.onClose, title: 'Foto aufnehmen', type: MenuOptionType.Normal },
              {
                onPress: menu.closeAndThen(question.onOpen),
                title: 'Profilbild entfernen',
                type: MenuOptionType.Destructive,
              },
              { onPress: menu.onClose, title: 'Abbrechen', type: MenuOptionType.Cancel },
            ]}
          />
        )}
        show={menu.isOpen}
      />
      <ConfirmationDialogModal
        isVisible={question.isOpen}
        model={{
          title: 'Bist du dir sicher?',
          body: 'Dein jetziges Profilfoto wird gelöscht.',
          buttons: [
            { onPress: question.onClose, title: 'Zurück' },
            { onPress: question.onClose, title: 'Löschen' },
          ],
        }}
        onDismiss={question.onClose}
      />
    </State>
  );
};

export default () => (
  <>
    <Menu />
    <Sheets />
  </>
);

/**
 * Lets the gesture root fill the modal, so the sheet inside it has the full area to lay itself out
 * and receive gestures.
 */
const styles = StyleSheet.create({ layer: { flex: 1 } });
