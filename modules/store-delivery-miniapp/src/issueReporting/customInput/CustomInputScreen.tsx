/*
 * Shows a form for free text, whose title, placeholder and initial text depend on `inputMode`.
 * Typing stays in local state until `save` passes it to `onSubmit`. The back button calls
 * `onNavigateBack` instead, which does not receive the typed text.
 */
import { useFocusedBackButton } from 'lumtor-store-app-kit';
import { type TextKey, useLocalization } from 'lumtor-store-core';
import { FilledButton, Header1 } from 'lumtor-store-design-system';
import { useState } from 'react';
import { Keyboard, StyleSheet } from 'react-native';
import { AppIcon } from '../../assets';
import { FormScreen, KeyboardDismissArea } from '../../components/FormScreen';
import { relativeSize } from '../../components/layout';
import { MultilineTextInput } from '../../components/textBoxes';
import { InputMode } from '../../routes';

/**
 * `satisfies` demands an entry for each `InputMode` and checks the keys against `TextKey`, while
 * the entries keep their literal types.
 */
const texts = {
  [InputMode.Comment]: {
    title: 'IssueReporting.IssuesOverview.AddComment.COPY',
    placeholder: 'IssueReporting.Choices.ScreenDescription.COPY',
  },
  [InputMode.CustomIssue]: {
    title: 'IssueReporting.ArticleIssueSelection.CustomOption.Title.COPY',
    placeholder: 'IssueReporting.Choices.ScreenDescription.COPY',
  },
  [InputMode.EmptyClassifications]: {
    title: 'IssueReporting.ArticleIssueSelection.Heading.Title.COPY',
    placeholder: 'IssueReporting.ArticleIssueSelection.EmptyClassification.Placeholder.COPY',
  },
} satisfies Record<InputMode, { title: TextKey; placeholder: TextKey }>;

interface Props {
  inputMode: InputMode;
  comment?: string;
  customIssue?: string;
  onNavigateBack: () => void;
  onSubmit: (text: string) => void;
}

export const CustomInputScreen = ({
  comment,
  customIssue,
  inputMode,
  onNavigateBack,
  onSubmit,
}: Props) => {
  const { l10n } = useLocalization();
  // The initial text is taken on the first render, so a later change of `comment` or `customIssue`
  // does not overwrite what is being typed. Modes other than `Comment` start from `customIssue`.
  const [text, setText] = useState((inputMode === InputMode.Comment ? comment : customIssue) ?? '');
  useFocusedBackButton(onNavigateBack);
  const title = l10n(texts[inputMode].title);

  // Passes the text on as typed, without trimming it. An empty field yields `""` rather than
  // `undefined`, so an emptied comment can be told from one that was never given.
  const save = () => {
    Keyboard.dismiss();
    onSubmit(text);
  };

  return (
    <FormScreen title={title}>
      <Header1 accessibilityRole="header" style={styles.title}>
        {title}
      </Header1>
      <AppIcon
        iconKey="thinkingPumpkin"
        style={[styles.picture, { height: relativeSize(220, 'height') }]}
      />
      <KeyboardDismissArea />
      <MultilineTextInput
        autoFocus
        onChangeText={setText}
        placeholder={l10n(texts[inputMode].placeholder)}
        value={text}
      />
      <FilledButton
        accessibilityHint={l10n('Generic.Action.Save.ACCESSIBILITY.HINT')}
        onPress={save}
        style={styles.button}
        title={l10n('Generic.Action.SaveButton.Value.COPY')}
      />
    </FormScreen>
  );
};

/**
 * The picture's width follows from its height through the aspect ratio: at a height of 145 it is
 * 184 wide.
 */
const styles = StyleSheet.create({
  button: { marginTop: 16 },
  picture: { alignSelf: 'center', aspectRatio: 184 / 145, marginTop: 24 },
  title: { marginTop: 8, textAlign: 'center' },
});
