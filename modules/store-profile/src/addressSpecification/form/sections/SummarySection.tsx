/*
 * Closes the form with the answers given so far and a free text for extra instructions. `Answers`
 * reads the collected specification from the config and turns each detail into a pressable tag
 * that makes its section active again. `SummarySection` owns the instruction text and its
 * validation, and its `save` stores the text and submits the form. When the section is edited
 * alone, the answers are left out and only the instruction remains.
 */
import { useOnChange } from 'lumtor-store-app-kit';
import { AddressFormatter, useLocalization } from 'lumtor-store-core';
import {
  Body2,
  Caption1,
  Color,
  DimmingTouchable,
  Icon,
  Subtitle1,
  TEXT_INPUT_HEIGHT,
  TextInput,
  useAccessibilityFocus,
} from 'lumtor-store-design-system';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { BuildingTypeIcons, EXTRA_INSTRUCTION_MAX_LENGTH } from '../../model/constants';
import { accessCodeLocations, getSectionCellData, localizeFloor } from '../../model/formatting';
import { type BuildingType, AddressSpecificationSectionName as Section } from '../../model/types';
import { AddressSpecificationFormTestIDs as TestIDs } from '../../testIDs';
import { SectionCard } from '../controls';
import type { SectionProps } from './section';
import { useSectionText } from './useSectionInput';

type Props = SectionProps<Section.Summary>;

interface SectionTagProps {
  section: Section;
  text: string;
  onPress: (section: Section) => void;
}

/**
 * Widens the touch area by 4 on each side. The tags are at least 8 apart, so the areas of two
 * neighbours meet without overlapping; keep that in mind when changing the gaps in the styles.
 */
const tagHitSlop = { bottom: 4, left: 4, right: 4, top: 4 };

/**
 * Shows one answer and reports its own `section` when pressed, so a parent can pass
 * `onUpdateActiveSection` as the handler without wrapping it.
 */
const SectionTag = ({ onPress, section, text }: SectionTagProps) => {
  const { l10n } = useLocalization();
  return (
    <DimmingTouchable
      // A bare "12A" does not say what it is.
      accessibilityHint={getSectionCellData(section, l10n)?.title}
      hitSlop={tagHitSlop}
      onPress={() => onPress(section)}
      style={styles.tag}
      testID={TestIDs.SummarySection.sectionTag(section)}
    >
      <Body2>{text}</Body2>
    </DimmingTouchable>
  );
};

/** The answers so far; each leads back to its section. */
const Answers = ({ config, isActive, onUpdateActiveSection }: Props) => {
  const { l10n } = useLocalization();
  // The answers come from the config, because `value` holds only the summary's own instruction
  // text.
  const building = config.addressSpecification;
  const { accessCodes, floor, intercom } = building;
  // The cast lets a building type that is not yet known serve as the key. The lookup then gives
  // undefined, and the icon is left out.
  const typeIcon = BuildingTypeIcons[building.buildingType as BuildingType];
  // The icon has no text of its own, so the title and value of this cell become its spoken hint
  // and label.
  const typeCell = getSectionCellData(Section.BuildingType, l10n, building);

  // This card has no heading that would take the focus when it becomes the active one.
  const [address, focusAddress] = useAccessibilityFocus<View>();
  // Moves the accessibility focus to the address each time the card becomes active, not just on
  // the first render. The result of `focusAddress` is returned, so React takes it as the effect's
  // cleanup.
  useEffect(() => (isActive ? focusAddress() : undefined), [focusAddress, isActive]);

  // Keeps the details that have a text, in this order. The floor is compared with undefined
  // because a truthiness test would lose floor 0. Without a building name, floor 3 and apartment
  // "12A" leave two tags with one dash between them, as the last tag gets none.
  const addressTags = [
    { section: Section.BuildingName, text: building.buildingIdentifier },
    { section: Section.FloorNumber, text: floor === undefined ? '' : localizeFloor(floor, l10n) },
    { section: Section.ApartmentNumber, text: building.apartmentNumber },
  ].flatMap(({ section, text }) => (text ? { section, text } : []));

  return (
    <>
      <View style={styles.block}>
        <View style={styles.addressRow}>
          {typeIcon && (
            <DimmingTouchable
              accessibilityHint={typeCell?.title}
              accessibilityLabel={typeCell?.value}
              onPress={() => onUpdateActiveSection(Section.BuildingType)}
              style={styles.icon}
            >
              <Icon iconKey={typeIcon} style={styles.icon} />
            </DimmingTouchable>
          )}
          <View accessible ref={address} style={styles.address}>
            <Caption1 style={styles.caption}>
              {l10n('AddressSpecificationForm.SummarySection.Address.Title.COPY')}
            </Caption1>
            <Subtitle1>{AddressFormatter.getInstance().format(config.address)}</Subtitle1>
          </View>
        </View>
        {addressTags.length > 0 && (
          <View style={styles.tags}>
            {addressTags.map((tag, index) => (
              // The dash stays beside its tag when the next one wraps.
              <View key={tag.section} style={styles.tagWithBar}>
                <SectionTag {...tag} onPress={onUpdateActiveSection} />
                {index < addressTags.length - 1 && <View style={styles.bar} />}
              </View>
            ))}
          </View>
        )}
      </View>
      {(accessCodes.length > 0 || !!intercom) && (
        <View style={styles.features}>
          {accessCodes.length > 0 && (
            <View style={styles.block}>
              <Caption1 style={styles.caption}>
                {l10n('AddressSpecificationForm.AccessCodeSection.Card.House.Title.COPY')}
              </Caption1>
              {accessCodes.map(({ code, type }) => (
                <SectionTag
                  key={type}
                  onPress={onUpdateActiveSection}
                  section={Section.AccessCode}
                  text={
                    accessCodeLocations[type] ? `${l10n(accessCodeLocations[type])}: ${code}` : code
                  }
                />
              ))}
            </View>
          )}
          {!!intercom && (
            <View style={styles.block}>
              <Caption1 style={styles.caption}>
                {l10n('AddressSpecificationForm.IntercomSection.Card.Title.COPY')}
              </Caption1>
              <SectionTag
                onPress={onUpdateActiveSection}
                section={Section.Intercom}
                text={intercom}
              />
            </View>
          )}
        </View>
      )}
    </>
  );
};

/**
 * An inactive card still shows the answers, but has neither the input nor a primary action. The
 * input also needs the delivery instruction to be enabled in the config, while `save` works
 * without it.
 */
export const SummarySection = (props: Props) => {
  const { config, isActive, isEditing, isSubmitting, onSubmit, onUpdateValue, value } = props;
  const { l10n } = useLocalization();
  // No `requiredMessage` is given, so an empty instruction is valid and only the limit of 150
  // characters applies.
  const input = useSectionText(value?.value, {
    isEditing,
    maxLength: EXTRA_INSTRUCTION_MAX_LENGTH,
  });
  // The first details can be saved at the checkout while this form is open in the profile.
  useOnChange(value?.value, (stored) => {
    // A text that arrives late fills the input only while that is empty, so it cannot overwrite
    // what the customer has typed. A stored text that becomes empty changes nothing here.
    if (stored && !input.value) input.setValue(stored);
  });

  // With the instruction disabled, no input is shown to change the text, so the one that was
  // stored, or an empty one, is passed on as it is.
  const save = () => {
    // Without the input, the customer could not shorten a stored text that is too long.
    if (config.isDeliveryInstructionEnabled && !input.validate()) return;
    // `saveSection` would submit only when the section is edited alone and would otherwise move
    // on. The summary submits in both cases, so it makes the two calls itself.
    onUpdateValue({ value: input.value });
    // The text is handed over directly, since the `value` prop of this render still holds the
    // answer from before the update.
    onSubmit({ value: input.value });
  };

  return (
    <SectionCard
      isShadowVisible={!isEditing}
      isSubmitting={isSubmitting}
      onPrimaryButtonPress={isActive ? save : undefined}
      testID={TestIDs.SummarySection.Card}
      title={
        isEditing
          ? l10n('AddressSpecificationForm.SummarySection.Card.InactiveTitle.COPY')
          : undefined
      }
    >
      {!isEditing && <Answers {...props} />}
      {isActive && config.isDeliveryInstructionEnabled && (
        <TextInput
          accessibilityLabel={l10n(
            'AddressSpecificationForm.SummarySection.TextInput.Value.ACCESSIBILITY.LABEL',
          )}
          customStyle={styles.instruction}
          errors={input.errors}
          multiline
          onChangeText={input.setValue}
          placeholder={l10n('AddressSpecificationForm.SummarySection.TextInput.Placeholder.COPY')}
          testID={TestIDs.SummarySection.ExtraInstruction.TextInput}
          value={input.value}
        />
      )}
    </SectionCard>
  );
};

/**
 * `tag` may shrink and is capped at the full width, as is `tagWithBar`, so a long building name
 * wraps inside its tag and does not run past the card. `address` takes the width that the icon
 * leaves over.
 */
const styles = StyleSheet.create({
  address: { flex: 1, gap: 2 },
  addressRow: { alignItems: 'center', alignSelf: 'stretch', flexDirection: 'row', gap: 12 },
  bar: { backgroundColor: Color.Grey2, height: 2, width: 8 },
  block: { alignItems: 'flex-start', flexShrink: 1, gap: 8 },
  caption: { color: Color.Grey3 },
  features: { flexDirection: 'row', gap: 16 },
  icon: { height: 40, width: 40 },
  instruction: { height: 2 * TEXT_INPUT_HEIGHT },
  tag: {
    backgroundColor: Color.Grey1,
    borderRadius: 8,
    flexShrink: 1,
    maxWidth: '100%',
    paddingHorizontal: 8,
    paddingVertical: 4,
  },
  tags: {
    alignItems: 'center',
    alignSelf: 'stretch',
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: 8,
  },
  tagWithBar: { alignItems: 'center', flexDirection: 'row', gap: 8, maxWidth: '100%' },
});
