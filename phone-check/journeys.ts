import { doublePress, dragMap, press, typeText } from './input';
import type { NativeView } from './runtime/NativeView';
import type { Phone } from './runtime/Phone';

/** A view is named by its test id, accessibility label, text or native type. */
export type Step =
  | { press: string }
  | { doublePress: string }
  | { typeInto: string; text: string }
  | { dragMap: string; metres: number }
  | { see: string }
  | { doNotSee: string };

/** A fixed way to screens that exploring does not reach. Exploring goes on from where it ends. */
export interface Journey {
  title: string;
  /** The title of the launch that it starts from. */
  launch: string;
  steps: Step[];
}

const save = { press: 'SectionCard.Action.SaveButton' };
const yes = { press: 'Generic.Confirmation.YesButton' };

export const journeys: readonly Journey[] = [
  {
    title: 'Address search and maps',
    launch: 'My profile with address details',
    steps: [
      { press: 'Profile.MyProfile.AddressButton' },
      { typeInto: 'Entry.AddressSuggestion.SearchField', text: 'Tulpstraat 8' },
      { press: 'Entry.AddressSuggestion.AddressSuggestionItem.1018 GX' },
      { see: 'Entry.AddressSpecification.Pin' },
      { press: 'Entry.AddressSpecification.FloatContainer.Button' },
      { dragMap: 'Entry.AddressEntranceAdjust.MapView', metres: 150 },
      { dragMap: 'Entry.AddressEntranceAdjust.MapView', metres: 40 },
      { press: 'Entry.AddressEntranceAdjust.MovePinModal.NextButton' },
      { press: 'Entry.Generic.SaveButton' },
      { see: 'Tulpstraat 8' },
    ],
  },
  {
    title: 'Building details of a flat',
    launch: 'Checkout without building details',
    steps: [
      { press: 'BuildingTypeSection.ApartmentButton' },
      yes,
      { typeInto: 'BuildingNameSection.TextInput', text: 'De Molen' },
      save,
      { press: 'FloorNumberSection.FloorButton.2' },
      save,
      { press: 'Generic.Confirmation.NoButton' },
      { press: 'BuildingFeaturesSection.Toggle.ACCESS_CODE' },
      { press: 'BuildingFeaturesSection.Toggle.INTERCOM' },
      save,
      { press: 'AccessCodeSection.Apartment.Checkbox.GATE.Label' },
      { typeInto: 'AccessCodeSection.Apartment.TextInput.GATE', text: '1234' },
      save,
      { typeInto: 'IntercomSection.TextInput', text: 'Visser' },
      save,
      { typeInto: 'SummarySection.ExtraInstruction.TextInput', text: 'Knock twice' },
      save,
      { see: 'De Molen - 2nd floor' },
    ],
  },
  {
    title: 'A double tap on Next sends no claim',
    launch: 'Missing article',
    steps: [
      { press: 'Semi' },
      { press: 'QuantitySelection.Button.2' },
      { doublePress: 'Next' },
      { see: 'Send' },
      { doNotSee: 'Refund' },
    ],
  },
  {
    title: 'Wallet: a new card',
    launch: 'Wallet',
    steps: [
      { press: 'Wallet.PaymentMethods' },
      { press: 'PaymentSettingsScreen.AvailablePaymentMethod.CARD' },
      { typeInto: 'VaultField.cardNumber', text: '5555555555554444' },
      { typeInto: 'VaultField.expDate', text: `12${(new Date().getFullYear() + 2) % 100}` },
      { typeInto: 'VaultField.cvc', text: '737' },
      { press: 'Generic.Action.SaveButton' },
      { see: '•••• 4444' },
    ],
  },
];

/** The last match, which is on the top screen. */
const searchView = ({ fabric }: Phone, name: string): NativeView | undefined =>
  fabric.views.findLast(
    ({ props, text, type }) =>
      [props.testID, props.accessibilityLabel, type].includes(name) ||
      (type === 'RCTText' && text.includes(name)),
  );

export const findView = (phone: Phone, name: string): NativeView => {
  const view = searchView(phone, name);
  if (!view) throw new Error(`"${name}" is not on the screen`);
  return view;
};

export const performStep = async (phone: Phone, step: Step) => {
  if ('press' in step) await press(phone, findView(phone, step.press));
  else if ('doublePress' in step) await doublePress(phone, findView(phone, step.doublePress));
  else if ('typeInto' in step) await typeText(phone, findView(phone, step.typeInto), step.text);
  else if ('dragMap' in step) await dragMap(phone, findView(phone, step.dragMap), step.metres);
  else if ('see' in step) findView(phone, step.see);
  else if (searchView(phone, step.doNotSee)) throw new Error(`"${step.doNotSee}" is on the screen`);
};
