/**
 * Names the screens and nested flows of the entry navigation, one enum per navigation level or
 * flow. The string values are the route names, and they can differ from the member names:
 * `EntryRoute.Login` is 'LoginFlow', which keeps it apart from the 'Login' screen in `LoginRoute`.
 */
export enum EntryRoute {
  ActivateAccount = 'ActivateAccount',
  Login = 'LoginFlow',
  Registration = 'Registration',
  SelectCountry = 'SelectCountry',
  SelectCountryModal = 'SelectCountryModal',
  Welcome = 'Welcome',
}

export enum LoginRoute {
  ForgotPassword = 'ForgotPassword',
  ForgotPasswordConfirmation = 'ForgotPasswordConfirmation',
  Login = 'Login',
  PhoneResetFlow = 'PhoneResetFlow',
  PhoneVerificationFlow = 'PhoneVerificationFlow',
  ResetPhoneNumber = 'ResetPhoneNumber',
  ResetPhoneNumberVerification = 'ResetPhoneNumberVerification',
  UpdatePassword = 'UpdatePassword',
}

export enum PhoneVerificationRoute {
  PhoneVerification = 'PhoneVerification',
  PhoneVerificationIntro = 'PhoneVerificationIntro',
  ResetPhoneNumberEmailSentFlow = 'ResetPhoneNumberEmailSentFlow',
}

export enum RegistrationRoute {
  AddressCheck = 'AddressCheck',
  AddressScreen = 'AddressScreen',
  AddressSpecification = 'AddressSpecification',
  /** Only an analytics name: the suggestions are shown inside `AddressScreen`. */
  AddressSuggestions = 'AddressSuggestions',
  BusinessDetails = 'BusinessDetails',
  CommercialConsent = 'CommercialConsent',
  ConsentConfirmation = 'ConsentConfirmation',
  CustomerType = 'CustomerType',
  Email = 'Email',
  InsideDeliveryAreaCelebration = 'InsideDeliveryAreaCelebration',
  LocationPicker = 'LocationPicker',
  Password = 'Password',
  PhoneNumber = 'PhoneNumber',
  RegistrationBusinessDetails = 'RegistrationBusinessDetails',
}

/**
 * The members that `RegistrationRoute` also has carry an 'Activation' prefix in their values, so
 * `Password` is 'ActivationPassword' here and 'Password' there.
 */
export enum ActivationRoute {
  BusinessDetails = 'ActivationBusinessDetails',
  CustomerType = 'ActivationCustomerType',
  Entry = 'ActivationEntry',
  Password = 'ActivationPassword',
  PhoneNumber = 'ActivationPhoneNumber',
  /**
   * The same string as `LoginRoute.PhoneVerificationFlow`, so the name alone does not tell which
   * flow the customer is in.
   */
  PhoneVerificationFlow = 'PhoneVerificationFlow',
}

/** The OS may kill the app while the customer looks up their code, so these survive a restart. */
export const codeEntryRoutes = [
  PhoneVerificationRoute.PhoneVerification,
  LoginRoute.ResetPhoneNumberVerification,
];
