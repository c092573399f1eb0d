import {
  AddressSpecificationAccessCodeApartmentType as ApartmentCode,
  AddressSpecificationAccessCodeHouseType as HouseCode,
  useLocalization,
} from 'lumtor-store-core';
import { buildAccessibilityLabel } from 'lumtor-store-design-system';
import { StyleSheet, View } from 'react-native';
import { ACCESS_CODE_MAX_LENGTH, APARTMENT_ACCESS_CODE_TYPE_ORDER } from '../../model/constants';
import { accessCodeLocations } from '../../model/formatting';
import { type AccessCodeType, AddressSpecificationSectionName as Section } from '../../model/types';
import { AddressSpecificationFormTestIDs as TestIDs } from '../../testIDs';
import { CheckboxTextInput, SectionCard, TextInput } from '../controls';
import { cardPropsFor, type SectionProps, saveSection } from './section';
import { useSectionText } from './useSectionInput';

type Props = SectionProps<Section.AccessCode>;

const useCodeInput = (type: AccessCodeType, { isEditing, value }: Props) =>
  useSectionText(value?.[type]?.value, {
    isEditing,
    maxLength: ACCESS_CODE_MAX_LENGTH,
    requiredMessage: 'AddressSpecificationForm.AccessCodeSection.TextInput.HelperEmpty.COPY',
  });

const HouseAccessCode = (props: Props) => {
  const { l10n } = useLocalization();
  const input = useCodeInput(HouseCode.House, props);

  const skip = () => saveSection(props, { [HouseCode.House]: { hasCode: false } });
  const save = () => {
    if (input.validate())
      saveSection(props, { [HouseCode.House]: { hasCode: true, value: input.value } });
  };

  return (
    <SectionCard
      {...cardPropsFor(Section.AccessCode, props)}
      onPrimaryButtonPress={save}
      onSecondaryButtonPress={input.canSkip ? skip : undefined}
      testID={TestIDs.AccessCodeSection.Card}
      title={l10n('AddressSpecificationForm.AccessCodeSection.Card.House.Title.COPY')}
    >
      <TextInput
        autoCapitalize="none"
        errors={input.errors}
        onChangeText={input.setValue}
        onSubmitPress={save}
        placeholder={l10n('AddressSpecificationForm.AccessCodeSection.TextInput.Placeholder.COPY')}
        testID={TestIDs.AccessCodeSection.House.TextInput}
        value={input.value}
      />
    </SectionCard>
  );
};

const ApartmentAccessCodes = (props: Props) => {
  const { config, onUpdateValue, value } = props;
  const { l10n } = useLocalization();
  const inputs = {
    [ApartmentCode.Gate]: useCodeInput(ApartmentCode.Gate, props),
    [ApartmentCode.FirstDoor]: useCodeInput(ApartmentCode.FirstDoor, props),
    [ApartmentCode.SecondDoor]: useCodeInput(ApartmentCode.SecondDoor, props),
    [ApartmentCode.Elevator]: useCodeInput(ApartmentCode.Elevator, props),
  };
  const types = APARTMENT_ACCESS_CODE_TYPE_ORDER.filter((type) =>
    config.visibleAccessCodeTypes.includes(type),
  );
  const isChecked = (type: ApartmentCode) => value?.[type]?.hasCode ?? false;

  const toggle = (type: ApartmentCode, hasCode: boolean) => {
    inputs[type].setValue('');
    onUpdateValue({ ...value, [type]: hasCode ? { hasCode, value: '' } : { hasCode } });
  };
  const save = () => {
    const checked = types.filter(isChecked);
    // Not `every`, which would stop at the first row with an error.
    if (checked.map((type) => inputs[type].validate()).includes(false)) return;
    const codes = checked.map((type) => [type, { hasCode: true, value: inputs[type].value }]);
    saveSection(props, { ...value, ...Object.fromEntries(codes) });
  };

  return (
    <SectionCard
      {...cardPropsFor(Section.AccessCode, props)}
      onPrimaryButtonPress={save}
      subtitle={l10n('AddressSpecificationForm.AccessCodeSection.Card.Apartment.Subtitle.COPY')}
      testID={TestIDs.AccessCodeSection.Card}
      title={l10n('AddressSpecificationForm.AccessCodeSection.Card.Apartment.Title.COPY')}
    >
      <View style={styles.rows}>
        {types.map((type) => (
          <CheckboxTextInput
            checkbox={{
              label: l10n(accessCodeLocations[type]),
              isChecked: isChecked(type),
              testID: TestIDs.AccessCodeSection.Apartment.checkbox(type),
              onToggle: (hasCode) => toggle(type, hasCode),
            }}
            errors={inputs[type].errors}
            key={type}
            textInput={{
              accessibilityLabel: buildAccessibilityLabel([
                l10n(accessCodeLocations[type]),
                l10n(
                  'AddressSpecificationForm.AccessCodeSection.TextInput.Value.ACCESSIBILITY.LABEL',
                ),
              ]),
              label: l10n('AddressSpecificationForm.AccessCodeSection.TextInput.Label.COPY'),
              placeholder: l10n(
                'AddressSpecificationForm.AccessCodeSection.TextInput.Placeholder.COPY',
              ),
              testID: TestIDs.AccessCodeSection.Apartment.textInput(type),
              value: inputs[type].value,
              onChange: inputs[type].setValue,
              onSubmitPress: save,
            }}
          />
        ))}
      </View>
    </SectionCard>
  );
};

export const AccessCodeSection = (props: Props) =>
  props.config.visibleAccessCodeTypes.includes(HouseCode.House) ? (
    <HouseAccessCode {...props} />
  ) : (
    <ApartmentAccessCodes {...props} />
  );

const styles = StyleSheet.create({ rows: { gap: 8 } });
