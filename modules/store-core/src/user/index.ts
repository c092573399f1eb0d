export type {
  AddressSpecification,
  AddressSuggestion,
  Login,
  RegistrationProperties,
  User,
  UserInfo,
} from './answers';
export {
  type RegistrationTracking,
  type UserRepository,
  UserRepositoryImpl,
} from './UserRepositoryImpl';
export { UserRepositoryParams } from './UserRepositoryParams';
export { UserRepositoryPath } from './UserRepositoryPath';
