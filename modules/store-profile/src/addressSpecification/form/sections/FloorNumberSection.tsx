/*
 * Lets the customer pick a floor from a scrolling row of buttons and, where the config asks for
 * it, say whether there is an elevator. The picked floor and the toggle stay in local state until
 * the card's primary button runs `save`. That validates the floor, writes the elevator answer to
 * its own section and then hands the floor to `saveSection`.
 */
import { useLocalization, validators } from 'lumtor-store-core';
import { useState } from 'react';
import {
  INITIAL_VISIBLE_FLOOR_NUMBER,
  MAX_FLOOR_NUMBER,
  MIN_FLOOR_NUMBER,
} from '../../model/constants';
import { AddressSpecificationSectionName as Section } from '../../model/types';
import { AddressSpecificationFormTestIDs as TestIDs } from '../../testIDs';
import { ButtonSelector, SectionCard, Toggle } from '../controls';
import { cardPropsFor, type SectionProps, saveSection } from './section';
import { useSectionInput } from './useSectionInput';

/**
 * Both ends are included: -4 to 50 gives 50 - (-4) + 1 = 55 entries, with floor -4 at index 0 and
 * floor 0 at index 4.
 */
const floors = Array.from(
  { length: MAX_FLOOR_NUMBER - MIN_FLOOR_NUMBER + 1 },
  (_, index) => MIN_FLOOR_NUMBER + index,
);

export const FloorNumberSection = (props: SectionProps<Section.FloorNumber>) => {
  const { config, isEditing, onUpdateSectionValue, value } = props;
  const { l10n } = useLocalization();
  const [hasElevator, setHasElevator] = useState(value?.hasElevator ?? false);
  const floor = useSectionInput(value?.value, [
    {
      validator: validators.required,
      error: {
        message: l10n('AddressSpecificationForm.FloorNumberSection.FloorSelector.HelperEmpty.COPY'),
        testID: TestIDs.Generic.InputError.Required,
      },
    },
  ]);
  // The toggle stays hidden until a floor is picked and for floor 0; floors such as -1 or 3 show
  // it. `save` reads the same flag, so an elevator answer is written only when the customer could
  // see the question.
  const asksForElevator =
    !isEditing && config.hasElevatorToggle && floor.value !== undefined && floor.value !== 0;

  const save = () => {
    // `validate` returns a plain boolean, so the second test is what narrows the type. It compares
    // with undefined because a truthiness test would refuse floor 0.
    if (!floor.validate() || floor.value === undefined) return;
    // Comes before `saveSection`, which leaves this section for the next one.
    if (asksForElevator) onUpdateSectionValue(Section.Elevator, { value: hasElevator });
    saveSection(props, { value: floor.value });
  };

  return (
    <SectionCard
      {...cardPropsFor(Section.FloorNumber, props)}
      onPrimaryButtonPress={save}
      testID={TestIDs.FloorNumberSection.Card}
      title={l10n('AddressSpecificationForm.FloorNumberSection.Card.Title.COPY')}
    >
      <ButtonSelector
        accessibilityHint={l10n(
          'AddressSpecificationForm.FloorNumberSection.FloorSelector.Value.ACCESSIBILITY.HINT',
        )}
        accessibilityLabel={l10n(
          'AddressSpecificationForm.FloorNumberSection.FloorSelector.Value.ACCESSIBILITY.LABEL',
        )}
        errors={floor.errors}
        options={floors.map((number) => ({
          title: String(number),
          selected: number === floor.value,
          testID: TestIDs.FloorNumberSection.floorButton(number),
          onPress: () => floor.setValue(number),
        }))}
        scrollConfig={{
          enabled: true,
          initialScrollIndex: floors.indexOf(INITIAL_VISIBLE_FLOOR_NUMBER),
        }}
        sharedButtonProps={{
          accessibilityHint: l10n('Generic.Action.Select.ACCESSIBILITY.HINT'),
          borderRadius: 71,
          width: 'fixed',
        }}
      />
      {asksForElevator && (
        <Toggle
          isToggled={hasElevator}
          label={l10n('AddressSpecificationForm.FloorNumberSection.ElevatorToggle.Label.COPY')}
          onToggle={setHasElevator}
          testID={TestIDs.FloorNumberSection.ElevatorToggle}
        />
      )}
    </SectionCard>
  );
};
