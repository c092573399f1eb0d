/*
 * Renders card inputs whose text stays in a `VaultSession`, while the app sees only each field's
 * state. `VaultForm` creates the session, shares it through context and registers it with
 * `cardVault`, which reads the values at submission. A `VaultField` registers itself in the
 * session, sends every edit there and renders the formatted text that comes back. Session changes
 * reach the components through `useSyncExternalStore`, so the text never passes through props or
 * context values.
 */
import { Image } from 'expo-image';
import {
  createContext,
  type PropsWithChildren,
  type Ref,
  use,
  useEffect,
  useImperativeHandle,
  useLayoutEffect,
  useMemo,
  useRef,
  useState,
  useSyncExternalStore,
} from 'react';
import {
  type ImageRequireSource,
  StyleSheet,
  TextInput,
  type TextInputProps,
  View,
} from 'react-native';
import { type CardBrand, cardFields } from './cardFields';
import { registerForm, type VaultSettings } from './cardVault';
import { keepCaret } from './keepCaret';
import type { VaultFieldType } from './VaultFieldType';
import { type VaultFieldState, VaultSession } from './VaultSession';

export type CardIcons = Partial<Record<CardBrand, ImageRequireSource>>;

const VaultContext = createContext<{ cardIcons: CardIcons; session: VaultSession } | null>(null);

/**
 * The context defaults to null, so a field or `useVaultFieldState` outside a form fails at once
 * instead of losing its input.
 */
const useVault = () => {
  const vault = use(VaultContext);
  if (!vault) throw new Error('A vault field needs a VaultForm around it');
  return vault;
};

export interface VaultFormHandle {
  /** Makes every field report its errors. True when there are none. */
  validateFields(): boolean;
  /** Undefined while no such field is mounted. */
  getFieldState(fieldType: VaultFieldType): VaultFieldState | undefined;
}

interface VaultFormProps extends PropsWithChildren, VaultSettings {
  cardIcons: CardIcons;
  ref?: Ref<VaultFormHandle>;
}

/** While it is mounted, `cardVault.submitData` submits the fields inside it. */
export const VaultForm = ({
  cardIcons,
  children,
  environment,
  hostname,
  ref,
  vaultId,
}: VaultFormProps) => {
  // The initialiser runs once per mounted form, so the values survive rerenders and are not shared
  // between forms.
  const [session] = useState(() => new VaultSession());
  useImperativeHandle(
    ref,
    () => ({
      getFieldState: (fieldType) => session.getState(fieldType),
      validateFields: () => session.validate(),
    }),
    [session],
  );
  // The values are read through a callback at submission, so edits need no new registration. A
  // changed setting does register again, which also moves this form to the end of the list, where
  // `submitData` looks.
  useEffect(
    () => registerForm({ environment, hostname, vaultId, getValues: () => session.getValues() }),
    [environment, hostname, session, vaultId],
  );
  // Keeps the context value stable, so a rerender of the form alone does not rerender its fields.
  // This holds only while the caller passes the same `cardIcons` object.
  const vault = useMemo(() => ({ cardIcons, session }), [cardIcons, session]);
  return <VaultContext value={vault}>{children}</VaultContext>;
};

/** Undefined while no such field is mounted. */
export const useVaultFieldState = (fieldType: VaultFieldType): VaultFieldState | undefined => {
  const { session } = useVault();
  // The snapshot is compared by identity. This works because the session replaces the state object
  // on a change and otherwise returns the same one.
  return useSyncExternalStore(session.subscribe, () => session.getState(fieldType));
};

interface VaultFieldProps
  extends Pick<
    TextInputProps,
    'accessibilityLabel' | 'autoFocus' | 'placeholder' | 'placeholderTextColor' | 'style'
  > {
  fieldType: VaultFieldType;
  /** The key under which the value is submitted. */
  fieldName: string;
  /** Shows the card's brand at this size. */
  iconSize?: { width: number; height: number };
  'aria-describedby'?: string;
  'aria-invalid'?: boolean;
  onFocus?: () => void;
  onBlur?: () => void;
}

/**
 * A text input that keeps its value to itself. It forwards no ref, no event and no unknown prop,
 * since each of them would give access to the value.
 */
export const VaultField = (props: VaultFieldProps) => {
  const { fieldName, fieldType, iconSize } = props;
  const { cardIcons, session } = useVault();
  const input = useRef<TextInput>(null);
  // A layout effect, so the field is registered before the form's own effect makes the session
  // available to `submitData`. The session holds one entry per type, and a new `fieldName` or
  // `fieldType` runs the cleanup and so empties the field.
  useLayoutEffect(() => session.register(fieldType, fieldName), [fieldName, fieldType, session]);
  const text = useSyncExternalStore(session.subscribe, () => session.getText(fieldType));
  const brand = useVaultFieldState(fieldType)?.brand ?? 'unknown';
  // A brand without an icon of its own falls back to the `unknown` icon, and so does a field other
  // than the card number, whose state has no brand.
  const icon = cardIcons[brand] ?? cardIcons.unknown;

  return (
    <View style={styles.row}>
      <TextInput
        accessibilityLabel={props.accessibilityLabel}
        allowFontScaling={false}
        aria-describedby={props['aria-describedby']}
        aria-invalid={props['aria-invalid']}
        autoComplete={cardFields[fieldType].autoComplete}
        autoCorrect={false}
        autoFocus={props.autoFocus}
        inputMode="numeric"
        onBlur={() => {
          // The session is updated first, so the caller's handler already finds the new focus in
          // `getFieldState`.
          session.setFocus(fieldType, false);
          props.onBlur?.();
        }}
        onChangeText={(typed) => {
          session.edit(fieldType, typed);
          // Must follow `edit`, because it needs the formatted text: typing `42424` stores `4242
          // 4`, and the caret is placed in that.
          keepCaret(input.current, session.getText(fieldType));
        }}
        onFocus={() => {
          session.setFocus(fieldType, true);
          props.onFocus?.();
        }}
        placeholder={props.placeholder}
        placeholderTextColor={props.placeholderTextColor}
        ref={input}
        spellCheck={false}
        style={[props.style, styles.input]}
        testID={`VaultField.${fieldType}`}
        underlineColorAndroid="transparent"
        value={text}
      />
      {iconSize && icon !== undefined && (
        <Image
          accessibilityLabel=""
          contentFit="contain"
          source={icon}
          style={iconSize}
          testID={`VaultField.Brand.${brand}`}
        />
      )}
    </View>
  );
};

/**
 * `input` comes after the caller's style in the array, so these sizes win over a width passed to
 * the field.
 */
const styles = StyleSheet.create({
  // Without a width, a browser's input does not shrink below 20 characters.
  input: { flex: 1, minWidth: 0, width: 0 },
  row: { alignItems: 'center', flexDirection: 'row' },
});
