/*
 * Provides the sections for the building name and the apartment number, which share one component
 * and differ in their flag, limit and capitalization. The section first asks whether the detail
 * exists. No stores "there is none" at once, while Yes stores an empty text, and that stored
 * answer is what switches the card from the question to the input. `save` then validates the text
 * and stores it through `saveSection`.
 */
import { useLocalization } from 'lumtor-store-core';
import { APARTMENT_NUMBER_MAX_LENGTH, BUILDING_NAME_MAX_LENGTH } from '../../model/constants';
import {
  type AddressSpecificationFormData,
  AddressSpecificationSectionName as Section,
} from '../../model/types';
import { AddressSpecificationFormTestIDs as TestIDs } from '../../testIDs';
import { SectionCard, TextInput } from '../controls';
import { cardPropsFor, type SectionProps, saveSection } from './section';
import { useSectionText } from './useSectionInput';
import { YesNoSelector } from './YesNoSelector';

type OptionalText = Section.ApartmentNumber | Section.BuildingName;

interface Props<Name extends OptionalText> extends SectionProps<Name> {
  section: Name;
  /**
   * The flag from the saved answer: undefined before the question is answered, false after No.
   * Both show the question.
   */
  hasText: boolean | undefined;
  maxLength: number;
  autoCapitalize: 'characters' | 'words';
  /** Builds the answer; without a text, the answer "there is none". */
  toAnswer: (text?: string) => NonNullable<AddressSpecificationFormData[Name]>;
}

/** Asks whether a detail exists and, after Yes, for its text. */
const OptionalTextSection = <Name extends OptionalText>({
  autoCapitalize,
  hasText,
  maxLength,
  section,
  toAnswer,
  ...props
}: Props<Name>) => {
  const { l10n } = useLocalization();
  // The cast replaces the generic name with the two literal ones, so the compiler can check the
  // copy keys and `TestIDs[name]` built from it.
  const name = `${section as OptionalText}Section` as const;
  const input = useSectionText(props.value?.value, {
    isEditing: props.isEditing,
    maxLength,
    requiredMessage: `AddressSpecificationForm.${name}.TextInput.HelperEmpty.COPY`,
  });
  // A section that is edited alone goes straight to the input, even if the saved answer was No.
  const isQuestion = !props.isEditing && !hasText;
  const title = l10n(`AddressSpecificationForm.${name}.Card.Title.COPY`);

  const askForText = () => {
    // Text typed before an earlier skip can still be in this state, so the input starts afresh.
    input.setValue('');
    // An empty string is not undefined, so this stores the flag as true with no text yet.
    // `isSectionComplete` treats that as unfinished.
    props.onUpdateValue(toAnswer(''));
  };
  // Serves both the No button and the card's skip button, which appears after a failed validation.
  const skip = () => saveSection(props, toAnswer());
  const save = () => {
    if (input.validate()) saveSection(props, toAnswer(input.value));
  };

  return (
    <SectionCard
      {...cardPropsFor(section, props)}
      inactiveTitle={title}
      onPrimaryButtonPress={isQuestion ? undefined : save}
      onSecondaryButtonPress={input.canSkip ? skip : undefined}
      testID={TestIDs[name].Card}
      title={
        isQuestion ? l10n(`AddressSpecificationForm.${name}.Card.ConfirmationTitle.COPY`) : title
      }
    >
      {isQuestion ? (
        <YesNoSelector onAnswer={(isYes) => (isYes ? askForText() : skip())} />
      ) : (
        <TextInput
          accessibilityLabel={l10n(
            `AddressSpecificationForm.${name}.TextInput.Value.ACCESSIBILITY.LABEL`,
          )}
          autoCapitalize={autoCapitalize}
          errors={input.errors}
          onChangeText={input.setValue}
          onSubmitPress={save}
          placeholder={l10n(`AddressSpecificationForm.${name}.TextInput.Placeholder.COPY`)}
          testID={TestIDs[name].TextInput}
          value={input.value}
        />
      )}
    </SectionCard>
  );
};

/**
 * The flag depends on undefined and not on truthiness: `toAnswer('')` must give `hasName: true`,
 * or the question would come back right after Yes.
 */
export const BuildingNameSection = (props: SectionProps<Section.BuildingName>) => (
  <OptionalTextSection
    {...props}
    autoCapitalize="words"
    hasText={props.value?.hasName}
    maxLength={BUILDING_NAME_MAX_LENGTH}
    section={Section.BuildingName}
    toAnswer={(value) => ({ hasName: value !== undefined, value })}
  />
);

/**
 * Keeps the same rule for `hasNumber`, with a limit of 8 characters where the building name has
 * 35.
 */
export const ApartmentNumberSection = (props: SectionProps<Section.ApartmentNumber>) => (
  <OptionalTextSection
    {...props}
    autoCapitalize="characters"
    hasText={props.value?.hasNumber}
    maxLength={APARTMENT_NUMBER_MAX_LENGTH}
    section={Section.ApartmentNumber}
    toAnswer={(value) => ({ hasNumber: value !== undefined, value })}
  />
);
