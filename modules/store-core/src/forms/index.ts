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
  ValidationStatus,
  validators,
} from './validators';
