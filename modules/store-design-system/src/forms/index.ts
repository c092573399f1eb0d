export { Checkbox, type CheckboxProps } from './Checkbox';
export { CheckmarkItem, type CheckmarkItemProps } from './CheckmarkItem';
export { CodeInput, type CodeInputProps } from './CodeInput';
export { colorFor } from './colorFor';
export { PlatformColorType } from './PlatformColorType';
export { pressOnSpace } from './pressOnSpace';
export { RadioButton, type RadioButtonProps } from './RadioButton';
export {
  SearchTextInput,
  type SearchTextInputProps,
  SearchTextInputWithRef,
} from './SearchTextInput';
export { TextInput, type TextInputProps } from './TextInput';
export { TEXT_INPUT_HEIGHT, TEXT_INPUT_PADDING_HORIZONTAL } from './textInputLook';
