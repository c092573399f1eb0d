export { Checkbox, type CheckboxProps } from './Checkbox';
export { CheckmarkItem, type CheckmarkItemProps } from './CheckmarkItem';
export { CodeInput, type CodeInputProps } from './CodeInput';
export { pressOnSpace } from './inputProps';
export { RadioButton, type RadioButtonProps } from './RadioButton';
export {
  SearchTextInput,
  type SearchTextInputProps,
  SearchTextInputWithRef,
} from './SearchTextInput';
export { TextInput, type TextInputProps } from './TextInput';
export {
  colorFor,
  PlatformColorType,
  TEXT_INPUT_HEIGHT,
  TEXT_INPUT_PADDING_HORIZONTAL,
} from './textInputTheme';
