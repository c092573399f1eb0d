/*
 * Renders the button for each channel and checks its background, its label and that one press
 * calls `onPress` once.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { SupportContactItemType } from 'lumtor-store-core';
import { Color } from '../theme';
import { SupportContactItemView } from '.';

// The second column is both the expected test ID and the stem of the localization keys, so
// renaming a key breaks these rows.
it.each([
  [SupportContactItemType.Email, 'Generic.Contact.EmailButton', false, Color.Red1],
  [SupportContactItemType.Phone, 'Generic.Contact.PhoneButton', false, Color.Red1],
  [SupportContactItemType.Whatsapp, 'Generic.Contact.WhatsAppButton', true, Color.Grey1],
])('renders the button for channel %s', (type, testID, hasGreyColors, backgroundColor) => {
  const onPress = jest.fn();
  render(
    <SupportContactItemView hasGreyColors={hasGreyColors} item={{ type }} onPress={onPress} />,
  );
  const button = screen.getByTestId(testID);
  expect(button).toHaveStyle({ backgroundColor });
  expect(button.props.accessibilityLabel).toBeTruthy();
  fireEvent.press(button);
  expect(onPress).toHaveBeenCalledTimes(1);
});
