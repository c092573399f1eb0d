import { isSectionComplete } from '../../model/formData';
import type {
  AddressSpecificationFormData as FormData,
  AddressSpecificationSectionName as Section,
} from '../../model/types';
import type { AddressSpecificationFormConfig } from '../../store/addressSpecificationFormSelectors';

export interface SectionProps<Name extends Section> {
  config: AddressSpecificationFormConfig[Name];
  /** The saved answer. Input that has not been saved yet is the section's own state. */
  value: FormData[Name];
  isActive: boolean;
  /** The section is edited alone, and its Save submits the form. */
  isEditing: boolean;
  isSubmitting: boolean;
  onUpdateValue: (value: NonNullable<FormData[Name]>) => void;
  /** Writes, or with undefined clears, the answer of another section. */
  onUpdateSectionValue: <Other extends Section>(section: Other, value: FormData[Other]) => void;
  /** Moves on to the next section. */
  onUpdateComplete: () => void;
  onUpdateActiveSection: (section: Section) => void;
  onResetForm: () => void;
  onSubmit: (value: NonNullable<FormData[Name]>) => void;
}

/** The `SectionCard` props that are the same for all collapsible sections. */
export const cardPropsFor = <Name extends Section>(section: Name, props: SectionProps<Name>) => ({
  isActive: props.isActive,
  isPressable: isSectionComplete(section, props.value),
  isShadowVisible: !props.isEditing,
  isSubmitting: props.isSubmitting,
  onCardPress: () => props.onUpdateActiveSection(section),
});

/** Stores the answer, and then submits the form if the section is edited alone, or else moves on. */
export const saveSection = <Name extends Section>(
  props: SectionProps<Name>,
  value: NonNullable<FormData[Name]>,
) => {
  props.onUpdateValue(value);
  if (props.isEditing) props.onSubmit(value);
  else props.onUpdateComplete();
};
