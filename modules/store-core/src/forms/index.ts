export { useAutoFocus } from './useAutoFocus';
export {
  type FormInputError,
  type FormInputRule,
  type FormInputState,
  useFormInput,
} from './useFormInput';
export {
  isEmail,
  isValidHouseNumber,
  MAX_DELIVERY_INSTRUCTION_LENGTH,
  ValidationStatus,
  validators,
} from './validators';
