/*
 * Shows short and long toasts inside a frame. The buttons call a shared toaster, and the provider
 * rendered after them in the same frame is where the messages appear.
 */
import { FilledButton, Stack, ToastLength, ToastProvider } from 'lumtor-store-design-system';
import { ScreenFrame } from './ScreenFrame';
import { State } from './State';

/**
 * Fetched at module load, before the provider is mounted, but used only on a press, when the
 * provider is already rendered.
 */
const toaster = ToastProvider.getInstance();
const longMessage =
  'Deine Benachrichtigungseinstellungen konnten wegen einer Verbindungsunterbrechung nicht gespeichert werden.';

export default () => (
  <State name="Toast">
    <ScreenFrame height={400}>
      <Stack alignment="FILL" paddingHorizontal={16} paddingVertical={16} spacing={16}>
        <FilledButton onPress={() => toaster.show('Keine Verbindung')} title="Meldung zeigen" />
        <FilledButton
          onPress={() => toaster.show(longMessage, ToastLength.Short)}
          title="Lange Meldung zeigen"
        />
      </Stack>
      <ToastProvider />
    </ScreenFrame>
  </State>
);
