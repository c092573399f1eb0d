/**
 * Identifies a vault field: the value selects its rules in `cardFields` and its entry in the
 * session.
 */
export enum VaultFieldType {
  CardNumber = 'cardNumber',
  ExpDate = 'expDate',
  CVC = 'cvc',
}
