/*
 * Turns each account, registration and address operation into one HTTP request and returns its
 * response as an observable. A method builds the body from the shared parameter names and sends it
 * through one of two clients. Many responses then pass through parseResponse with a schema and a
 * label that names the endpoint; the others are handed on as they arrive. Requests that carry
 * client or device fields go through withDevice, which fails them before anything is sent if there
 * is no device session.
 */
import { md5 } from 'js-md5';
import { type Observable, throwError } from 'rxjs';
import { type AnyAddress, isAddressAutoComplete } from '../address';
import { countryHeader, format, Header, type NetworkClient } from '../rest';
import { parseResponse } from '../schema';
import type { DeviceSession } from '../session';
import type { BusinessDetails, CustomerType, TwoFactorAuthenticationChannel } from './customer';
import { UserRepositoryParams as Params, UserRepositoryPath as Path } from './endpoints';
import * as schemas from './schemas';

/** The API expects passwords as an MD5 hex digest. */
const generateSecret = (password: string): string => md5(password);

/**
 * Sent with the registration under the tracking key. The keys are converted like the rest of the
 * body, so adjustId goes out as adjust_id.
 */
export interface RegistrationTracking {
  adjustId?: string;
  advertiserId?: string;
  trackingEnabled?: boolean;
}

/**
 * The smaller set of fields, used alone where the request carries no device id or name.
 */
const clientFields = ({ clientId, appVersion }: DeviceSession) => ({
  [Params.ClientId]: clientId,
  [Params.ClientVersion]: appVersion,
});

/**
 * Adds the device itself to the client fields. The device model is what the service receives as
 * the device name.
 */
const deviceFields = (device: DeviceSession) => ({
  ...clientFields(device),
  [Params.DeviceId]: device.deviceId,
  [Params.DeviceName]: device.deviceModel,
});

/** The account endpoints. Request bodies may be camelCase; they are sent as snake_case. */
export class UserRepositoryImpl {
  /**
   * The session comes from a function, not as a value, so one repository keeps working when the
   * session is set or cleared later. The public client serves the address lookups and
   * registration; the other methods, login included, use the first client.
   */
  constructor(
    private readonly networkClient: NetworkClient,
    private readonly publicNetworkClient: NetworkClient,
    private readonly getDeviceSession: () => DeviceSession | undefined,
  ) {}

  /**
   * Makes the hash available to holders of a repository. It does not use the instance, so it can
   * be passed around on its own.
   */
  generateSecret = generateSecret;

  // Sign-in

  login(email: string, password: string) {
    // The e-mail address is sent twice: as the key in the body and in a header.
    return this.withDevice('log in', (device) =>
      this.networkClient.post(
        Path.Login,
        {
          ...deviceFields(device),
          [Params.Key]: email,
          [Params.Secret]: generateSecret(password),
        },
        { [Header.LumtorEmail]: email },
      ),
    ).pipe(parseResponse(schemas.LoginSchema, `POST ${Path.Login}`));
  }

  forgotPassword(email: string) {
    return this.networkClient.post(
      Path.ForgotPassword,
      { [Params.Email]: email },
      { [Header.LumtorEmail]: email },
    );
  }

  /**
   * The password must be hashed exactly as in login, or the new one would not be accepted at the
   * next sign-in. The token ties the request to the account, since no e-mail address is sent.
   */
  updateForgottenPassword(password: string, token: string, country: string) {
    return this.networkClient.post(
      Path.ForgotPasswordUpdate,
      { [Params.NewSecret]: generateSecret(password), [Params.Token]: token },
      countryHeader(country),
    );
  }

  /**
   * First of two steps: this requests a code, and verifyTwoFactorAuthenticationCode sends back
   * what the user entered.
   */
  generateTwoFactorAuthenticationCode(channel: TwoFactorAuthenticationChannel) {
    return this.networkClient.post(Path.Generate2faCode, { [Params.Channel]: channel });
  }

  verifyTwoFactorAuthenticationCode(code: string) {
    return this.networkClient.post(Path.Verify2faCode, { [Params.Otp]: code });
  }

  // Phone number

  generateVerifyPhoneNumberCode(phoneNumber: string) {
    return this.networkClient.post(Path.GenerateVerifyPhoneNumberCode, {
      [Params.PhoneNumber]: phoneNumber,
    });
  }

  /**
   * Takes the same phone number that was passed to generateVerifyPhoneNumberCode, since the
   * request carries the number along with the code.
   */
  verifyPhoneNumber(code: string, phoneNumber: string) {
    return this.networkClient.post(Path.VerifyPhoneNumber, {
      [Params.PhoneNumber]: phoneNumber,
      [Params.Otp]: code,
    });
  }

  resetPhoneNumber() {
    return this.networkClient.post(Path.ResetPhoneNumber);
  }

  /**
   * Needs the token of the reset as well as a device session, but sends only the client fields.
   * The verification that follows sends the full device fields with the same phone number and
   * token.
   */
  generateResetPhoneNumberCode(country: string, phoneNumber: string, token: string) {
    return this.withDevice('reset the phone number', (device) =>
      this.networkClient.post(
        Path.GenerateResetPhoneNumberCode,
        {
          [Params.PhoneNumber]: phoneNumber,
          [Params.Token]: token,
          ...clientFields(device),
        },
        countryHeader(country),
      ),
    );
  }

  verifyResetPhoneNumberCode(code: string, country: string, phoneNumber: string, token: string) {
    return this.withDevice('verify the reset phone number code', (device) =>
      this.networkClient.post(
        Path.VerifyResetPhoneNumberCode,
        {
          ...deviceFields(device),
          [Params.Otp]: code,
          [Params.PhoneNumber]: phoneNumber,
          [Params.Token]: token,
        },
        countryHeader(country),
      ),
    );
  }

  // Registration

  checkAddress(country: string, address: AnyAddress) {
    // The address is itself the body here, while getRegistrationProperties nests it under a key.
    // Both responses have the same shape and share a schema.
    return this.publicNetworkClient
      .post(Path.CheckAddress, address, countryHeader(country))
      .pipe(parseResponse(schemas.RegistrationPropertiesSchema, `POST ${Path.CheckAddress}`));
  }

  getRegistrationProperties(country: string, address: AnyAddress) {
    return this.publicNetworkClient
      .post(Path.RegistrationProperties, { [Params.Address]: address }, countryHeader(country))
      .pipe(
        parseResponse(schemas.RegistrationPropertiesSchema, `POST ${Path.RegistrationProperties}`),
      );
  }

  /**
   * Each suggestion carries an addressId, which getAddress takes to fetch the address with its
   * coordinates.
   */
  getAddressSuggestions(country: string, input: string) {
    return this.withDevice('fetch address suggestions', (device) =>
      this.publicNetworkClient.post(
        Path.SuggestAddress,
        { ...deviceFields(device), [Params.Input]: input },
        countryHeader(country),
      ),
    ).pipe(parseResponse(schemas.AddressSuggestionsSchema, `POST ${Path.SuggestAddress}`));
  }

  getAddress(country: string, addressId: string) {
    return this.withDevice('fetch address information', (device) =>
      this.publicNetworkClient.post(
        Path.RetrieveAddress,
        { ...deviceFields(device), [Params.AddressId]: addressId },
        countryHeader(country),
      ),
    ).pipe(parseResponse(schemas.RetrievedAddressSchema, `POST ${Path.RetrieveAddress}`));
  }

  validate(country: string, email: string) {
    return this.publicNetworkClient.post(
      Path.Validate,
      { [Params.Email]: email },
      countryHeader(country),
    );
  }

  /**
   * The kind of address decides its place in the body. One with an id and coordinates, picked from
   * a search, goes under the registration address key, wrapped in an address object; one typed in
   * by street and number goes directly under the address key. The body never holds both. Business
   * details are added only if given, because spreading undefined adds nothing.
   */
  registerUser(
    country: string,
    address: AnyAddress,
    email: string,
    phone: string,
    customerType: CustomerType,
    password: string,
    tracking: RegistrationTracking | undefined,
    businessDetails?: BusinessDetails,
  ) {
    return this.withDevice('register a new user', (device) =>
      this.publicNetworkClient.post(
        Path.RegisterUser,
        {
          ...deviceFields(device),
          [Params.CustomerType]: customerType,
          [Params.Email]: email,
          [Params.Phone]: phone,
          [Params.Secret]: generateSecret(password),
          [Params.Tracking]: tracking,
          ...(isAddressAutoComplete(address)
            ? { [Params.RegistrationAddress]: { [Params.Address]: address } }
            : { [Params.Address]: address }),
          ...(businessDetails && { [Params.BusinessDetails]: businessDetails }),
        },
        countryHeader(country),
      ),
    ).pipe(parseResponse(schemas.RegistrationSchema, `POST ${Path.RegisterUser}`));
  }

  /**
   * Wraps the details in a key of their own, so callers pass the bare object.
   */
  businessDetails(details: BusinessDetails) {
    return this.networkClient.post(Path.BusinessDetails, { [Params.BusinessDetails]: details });
  }

  // Account

  getUser() {
    return this.networkClient
      .get(Path.User)
      .pipe(parseResponse(schemas.UserSchema, `GET ${Path.User}`));
  }

  getUserInfo() {
    return this.networkClient
      .get(Path.UserInfo)
      .pipe(parseResponse(schemas.UserInfoSchema, `GET ${Path.UserInfo}`));
  }

  /**
   * Sends the changes as they are, so callers include only what should change, such as a first and
   * last name or a selected address.
   */
  updateUser(changes: object) {
    return this.networkClient.post(Path.User, changes);
  }

  /**
   * Needs the current address and password besides the new address. The password is hashed here,
   * unlike in deleteUser.
   */
  updateEmail({ email, newEmail, password }: Record<'email' | 'newEmail' | 'password', string>) {
    return this.networkClient.put(Path.Email, {
      [Params.Email]: email,
      [Params.NewEmail]: newEmail,
      [Params.Secret]: generateSecret(password),
    });
  }

  /** The only endpoint that expects the password unhashed. */
  deleteUser(password: string) {
    return this.networkClient.delete(Path.User, { [Params.Secret]: password });
  }

  // Address specifications (directions for the driver)

  getAddressSpecification(addressId: string) {
    // The id is escaped as it is put into the path, so '../user?x=' becomes '..%2Fuser%3Fx%3D',
    // and '..' is refused. Joining the strings by hand would lose both. The label leaves the id
    // out and is the same for every address.
    return this.networkClient
      .get(format(`${Path.AddressSpecifications}/%s`, addressId))
      .pipe(
        parseResponse(schemas.AddressSpecificationsSchema, `GET ${Path.AddressSpecifications}`),
      );
  }

  getAddressSpecificationEnabledFields() {
    return this.networkClient
      .get(Path.AddressSpecificationsEnabledFields)
      .pipe(
        parseResponse(
          schemas.EnabledFieldsSchema,
          `GET ${Path.AddressSpecificationsEnabledFields}`,
        ),
      );
  }

  /**
   * The path constant has its own placeholder for the id. The label uses the constant unfilled, so
   * no address id appears in it.
   */
  getAddressSpecificationMetadata(addressId: string) {
    return this.networkClient
      .get(format(Path.AddressSpecificationsMetadata, addressId))
      .pipe(
        parseResponse(
          schemas.AddressSpecificationMetadataSchema,
          `GET ${Path.AddressSpecificationsMetadata}`,
        ),
      );
  }

  /**
   * The address id travels inside the specification, not in the path as it does when reading.
   */
  updateAddressSpecification(specification: object) {
    return this.networkClient.post(Path.AddressSpecifications, specification);
  }

  /**
   * Reads the session once, when the method is called and not on subscription, and passes it to
   * the callback. Without a session the callback never runs and the observable fails with a plain
   * string: the purpose 'log in' gives 'Device session is required to log in.' The purpose must
   * therefore read well after 'to'.
   */
  private withDevice(purpose: string, call: (device: DeviceSession) => Observable<unknown>) {
    const device = this.getDeviceSession();
    return device ? call(device) : throwError(() => `Device session is required to ${purpose}.`);
  }
}

/**
 * Picking the public keys drops the private members, so a plain object with the same methods also
 * fits this type. The class type itself would accept only its own instances and subclasses.
 */
export type UserRepository = Pick<UserRepositoryImpl, keyof UserRepositoryImpl>;
