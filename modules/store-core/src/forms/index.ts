export { isEmail } from './isEmail';
export { isValidHouseNumber } from './isValidHouseNumber';
export { useAutoFocus } from './useAutoFocus';
export {
  type FormInputError,
  type FormInputRule,
  type FormInputState,
  useFormInput,
} from './useFormInput';
export { ValidationStatus } from './ValidationStatus';
export { MAX_DELIVERY_INSTRUCTION_LENGTH, validators } from './validators';
