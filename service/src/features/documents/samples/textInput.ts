/*
 * Builds text fields from one template, each variant adding only what it demonstrates.
 */
import { variants } from '../../../markup';

const field = (fields = {}) => ({
  type: 'TEXT_INPUT',
  accessibilityLabel: 'Discount code',
  backgroundColor: '#f8f5f2',
  borderColor: '#c9c6c3',
  borderRadius: 8,
  fontSize: 16,
  height: 48,
  paddingHorizontal: 16,
  placeholderColor: 'GREY3',
  textColor: '#333333',
  ...fields,
});

/**
 * The error variant sets the red twice, since the border belongs to the field and the message has
 * a colour of its own. The postcode field pairs the number pad with a limit of 4 characters.
 */
export const textInput = () =>
  variants('Text input', {
    empty: field({ placeholder: 'Discount code' }),
    filled: field({ fontWeight: 'BOLD', value: 'JAM25' }),
    'with an error': field({
      borderColor: '#e1171e',
      error: {
        color: '#e1171e',
        message: 'This code has expired.',
        padding: { left: 16, top: 4 },
        show: true,
      },
      value: 'SUMMER24',
    }),
    'digits only, centred': field({
      keyboardType: 'number-pad',
      maxLength: 4,
      placeholder: 'Postcode',
      textAlign: 'center',
      width: 160,
    }),
  });
