/*
 * Asks what to ring at the intercom: one of the suggested texts from the config, shown as buttons,
 * or a text typed by the customer. The selected button and the typed text are separate local
 * states, and a selected button wins when `save` builds the answer. Choosing a button blurs the
 * input, while typing in the input, or focusing it other than by Tab, drops the choice. After a
 * failed validation the card can also offer to skip the section.
 */
import { useLocalization } from 'lumtor-store-core';
import { useRef, useState } from 'react';
import { type TextInput as NativeTextInput, Platform, StyleSheet, View } from 'react-native';
import { INTERCOM_MAX_LENGTH } from '../../model/constants';
import { AddressSpecificationSectionName as Section } from '../../model/types';
import { AddressSpecificationFormTestIDs as TestIDs } from '../../testIDs';
import { Button, FirstError, SectionCard, TextInput } from '../controls';
import { cardPropsFor, type SectionProps, saveSection } from './section';
import { useSectionText } from './useSectionInput';

export const IntercomSection = (props: SectionProps<Section.Intercom>) => {
  const { config, isEditing, onSubmit, value } = props;
  const { l10n } = useLocalization();
  // The Set removes a duplicate, since each text serves as a React key, and `flatMap` removes a
  // missing or empty text. A last name "Smith" without an apartment number gives one button.
  const choices = [...new Set([config.lastname, config.apartmentNumber])].flatMap(
    (text) => text || [],
  );
  const hasChoices = choices.length > 0;
  const savedText = value?.hasIntercom ? value.value : undefined;
  // A saved text that matches no button belongs in the input. With the buttons "Smith" and "12A",
  // a saved "Reception" leaves this undefined.
  const savedChoice = choices.find((text) => text === savedText);

  const [lastChoice, setLastChoice] = useState(savedChoice);
  // The apartment number can change while this section waits collapsed.
  const choice = choices.find((text) => text === lastChoice);
  // When there are buttons, the input is marked as wrong only while it has the focus; `FirstError`
  // shows the message in either case.
  const [isFocused, setIsFocused] = useState(false);
  const field = useRef<NativeTextInput>(null);
  // The only way from a choice to Save by keyboard leads through the input, and must keep the choice.
  const isTabbing = useRef(false);
  const keyProps = Platform.OS === 'web' && {
    onKeyDown: ({ key }: { key: string }) => {
      isTabbing.current = key === 'Tab';
    },
  };
  // A saved choice already shows as a selected button, so the input starts empty and does not
  // repeat it.
  const input = useSectionText(savedChoice ? '' : savedText, {
    isEditing,
    maxLength: INTERCOM_MAX_LENGTH,
    requiredMessage: 'AddressSpecificationForm.IntercomSection.TextInput.HelperEmpty.COPY',
  });

  const choose = (text: string) => {
    setLastChoice(text);
    // Clears the errors and keeps the text.
    input.setValue(input.value);
    // If the input kept the focus, tapping it again would fire no `onFocus`, and the button would
    // stay selected.
    field.current?.blur();
  };
  const skip = () => saveSection(props, { hasIntercom: false });
  const save = () => {
    // A choice needs no validation, so a leftover text in the input cannot block it.
    if (!choice && !input.validate()) return;
    const answer = { hasIntercom: true, value: choice ?? input.value };
    if (isEditing) onSubmit(answer);
    else saveSection(props, answer);
  };

  return (
    <SectionCard
      {...cardPropsFor(Section.Intercom, props)}
      onPrimaryButtonPress={save}
      onSecondaryButtonPress={input.canSkip ? skip : undefined}
      subtitle={l10n('AddressSpecificationForm.IntercomSection.Card.Subtitle.COPY')}
      testID={TestIDs.IntercomSection.Card}
      title={l10n('AddressSpecificationForm.IntercomSection.Card.Title.COPY')}
    >
      <View {...keyProps} style={styles.row}>
        {choices.map((text) => (
          <Button
            borderRadius={29}
            key={text}
            onPress={() => choose(text)}
            paddingVertical={12}
            selected={text === choice}
            title={text}
            width="auto"
          />
        ))}
        <TextInput
          accessibilityLabel={l10n(
            'AddressSpecificationForm.IntercomSection.TextInput.Value.ACCESSIBILITY.LABEL',
          )}
          autoCapitalize="words"
          autoFocus={!hasChoices}
          errors={!hasChoices || isFocused ? input.errors : undefined}
          onBlur={() => setIsFocused(false)}
          onChangeText={(text) => {
            // Covers focus that came by Tab, where the choice was kept: from the first typed
            // character the text is the answer.
            setLastChoice(undefined);
            input.setValue(text);
          }}
          onFocus={() => {
            setIsFocused(true);
            // Off the web no key handler is attached, so the flag stays false and focusing the
            // input drops the choice.
            if (!isTabbing.current) setLastChoice(undefined);
            isTabbing.current = false;
          }}
          onSubmitPress={save}
          placeholder={l10n(
            `AddressSpecificationForm.IntercomSection.${hasChoices ? 'TextInput' : 'TextInputNoButtons'}.Placeholder.COPY`,
          )}
          ref={field}
          showErrorMessage={!hasChoices}
          testID={TestIDs.IntercomSection.TextInput}
          value={input.value}
        />
        {hasChoices && <FirstError errors={input.errors} />}
      </View>
    </SectionCard>
  );
};

const styles = StyleSheet.create({ row: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 } });
