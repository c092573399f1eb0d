export { Checkbox } from './Checkbox';
export { CheckmarkItem } from './CheckmarkItem';
export { CodeInput, type CodeInputHandle } from './CodeInput';
export { ErrorMessage } from './ErrorMessage';
export { pressOnSpace, useLiveRegion } from './inputProps';
export { RadioButton, type RadioButtonProps } from './RadioButton';
export {
  SearchTextInput,
  SearchTextInputWithRef,
} from './SearchTextInput';
export { TextInput, type TextInputProps } from './TextInput';
export {
  colorFor,
  PlatformColorType,
  TEXT_INPUT_HEIGHT,
  TEXT_INPUT_PADDING_HORIZONTAL,
} from './textInputTheme';
