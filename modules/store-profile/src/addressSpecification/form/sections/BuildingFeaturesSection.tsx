import { useLocalization } from 'lumtor-store-core';
import { useState } from 'react';
import { BuildingFeature, AddressSpecificationSectionName as Section } from '../../model/types';
import { AddressSpecificationFormTestIDs as TestIDs } from '../../testIDs';
import { SectionCard, Toggle } from '../controls';
import { cardPropsFor, type SectionProps, saveSection } from './section';

const looks = {
  [BuildingFeature.AccessCode]: {
    iconKey: 'accessCode',
    label: 'AddressSpecificationForm.BuildingFeaturesSection.Feature.AccessCode.COPY',
  },
  [BuildingFeature.Intercom]: {
    iconKey: 'intercom',
    label: 'AddressSpecificationForm.BuildingFeaturesSection.Feature.Intercom.COPY',
  },
  [BuildingFeature.Elevator]: {
    iconKey: 'elevator',
    label: 'AddressSpecificationForm.BuildingFeaturesSection.Feature.Elevator.COPY',
  },
} as const;

export const BuildingFeaturesSection = (props: SectionProps<Section.BuildingFeatures>) => {
  const { config, onUpdateSectionValue, value } = props;
  const { l10n } = useLocalization();
  const [toggles, setToggles] = useState(value);
  const isOn = (feature: BuildingFeature) => toggles?.[feature] ?? false;

  const save = () => {
    // Features that were not offered stay undefined, and their sections untouched.
    const answer: typeof value = Object.fromEntries(
      config.visibleBuildingFeatures.map((feature) => [feature, isOn(feature)]),
    );
    if (answer.ACCESS_CODE === false) onUpdateSectionValue(Section.AccessCode, undefined);
    if (answer.INTERCOM === false) onUpdateSectionValue(Section.Intercom, { hasIntercom: false });
    if (answer.ELEVATOR !== undefined)
      onUpdateSectionValue(Section.Elevator, { value: answer.ELEVATOR });
    saveSection(props, answer);
  };

  return (
    <SectionCard
      {...cardPropsFor(Section.BuildingFeatures, props)}
      onPrimaryButtonPress={save}
      subtitle={l10n('AddressSpecificationForm.BuildingFeaturesSection.Card.Subtitle.COPY')}
      testID={TestIDs.BuildingFeaturesSection.Card}
      title={l10n('AddressSpecificationForm.BuildingFeaturesSection.Card.Title.COPY')}
    >
      {config.visibleBuildingFeatures.map((feature) => (
        <Toggle
          iconKey={looks[feature].iconKey}
          isToggled={isOn(feature)}
          key={feature}
          label={l10n(looks[feature].label)}
          onToggle={(isToggled) => setToggles((current) => ({ ...current, [feature]: isToggled }))}
          testID={TestIDs.BuildingFeaturesSection.toggle(feature)}
        />
      ))}
    </SectionCard>
  );
};
