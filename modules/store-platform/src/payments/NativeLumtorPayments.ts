import { type TurboModule, TurboModuleRegistry } from 'react-native';

export interface DisplayItem {
  /** In the currency's main unit, such as 19.99. */
  amount: number;
  label: string;
}

export interface ApplePayPaymentDetails {
  merchantIdentifier: string;
  supportedNetworks: string[];
  countryCode: string;
  currencyCode: string;
  displayItems: DisplayItem[];
}

/** Codegen spec of an optional Turbo Module of the host; see docs/embedding.md. */
export interface Spec extends TurboModule {
  /** Presents the Apple Pay sheet. Resolves with the payment token, or null if it was cancelled. */
  requestApplePayPayment(details: ApplePayPaymentDetails): Promise<string | null>;
  /** Shows the result on the authorised sheet, and dismisses it. */
  completeApplePayPayment(isSuccess: boolean): void;
  /** Submits the device data to PayPal's live environment. */
  collectPayPalDeviceData(clientMetadataId: string): void;
}

export default TurboModuleRegistry.get<Spec>('LumtorPayments');
