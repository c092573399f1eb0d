import { useLocalization } from 'lumtor-store-core';
import type { AddressSpecificationSectionName as Section } from '../../model/types';
import { AddressSpecificationFormTestIDs as TestIDs } from '../../testIDs';
import { SectionCard } from '../controls';
import { type SectionProps, saveSection } from './section';
import { YesNoSelector } from './YesNoSelector';

/** Only ever edited alone. The full form asks for the elevator with a toggle. */
export const ElevatorSection = (props: SectionProps<Section.Elevator>) => {
  const { l10n } = useLocalization();
  return (
    <SectionCard
      isShadowVisible={false}
      testID={TestIDs.ElevatorSection.Card}
      title={l10n('AddressSpecificationForm.ElevatorSection.Card.Title.COPY')}
    >
      <YesNoSelector
        answer={props.value?.value}
        onAnswer={(value) => saveSection(props, { value })}
      />
    </SectionCard>
  );
};
