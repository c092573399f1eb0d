export {
  type BusinessDetails,
  CustomerType,
  DefaultTwoFactorAuthenticationChannel,
  formattedFullName,
  getNumberOfEmpleesRange,
  isUserWithAddressId,
  TwoFactorAuthenticationChannel,
  trimBusiness,
} from './customer';
export { UserRepositoryParams, UserRepositoryPath } from './endpoints';
export type {
  AddressSpecification,
  AddressSuggestion,
  Login,
  RegistrationProperties,
  User,
  UserInfo,
} from './schemas';
export {
  type RegistrationTracking,
  type UserRepository,
  UserRepositoryImpl,
} from './UserRepositoryImpl';
