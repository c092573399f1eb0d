/*
 * Talks to the onboarding endpoints through the public network client and checks the responses
 * against valibot schemas. Activation and lead list sign-up share a helper that adds the device
 * data to the body, while the missing data request goes out without it. The country travels as a
 * header in all three. Requests are returned as observables, and a response that doesn't fit its
 * schema surfaces as an error in them.
 */
import {
  type AnyAddress,
  arrayOrEmpty,
  type BusinessDetails,
  type CustomerType,
  countryHeader,
  type DeviceSession,
  isAddressAutoComplete,
  maybe,
  type NetworkClient,
  UserRepositoryParams as Params,
  parseResponse,
} from 'lumtor-store-core';
import { defer } from 'rxjs';
import * as v from 'valibot';

const UserOnboardingPath = {
  Activate: 'user-onboarding/activate',
  MissingData: 'user-onboarding/missing-data',
  RegisterLeadListUser: 'user-onboarding/register-leadlist',
} as const;

const UserOnboardingRepositoryParams = { Token: 'token' } as const;

/** Each field is absent unless the customer was asked for it. */
export interface ActivateUserData {
  businessDetails?: BusinessDetails;
  customerType?: CustomerType;
  password?: string;
  phoneNumber?: string;
}

/**
 * Loose objects accept unknown keys, so extra fields in a response don't make it fail.
 */
const MissingDataSchema = v.looseObject({ fields: arrayOrEmpty(v.string()) });

/**
 * `userId` must be a string, as the account set-up passes it on to the host after activation.
 */
const ActivationSchema = v.looseObject({
  userId: v.string(),
  secondFactorAuthenticationRequired: maybe(v.boolean()),
  showSecondFactorAuthenticationIntro: maybe(v.boolean()),
});

export type Activation = v.InferOutput<typeof ActivationSchema>;

const LeadListSchema = v.looseObject({ optInToken: v.string() });

/** Account activation and the lead list. The customer is signed out, so all of it is public. */
export class UserOnboardingRepositoryImpl {
  constructor(
    private readonly publicNetworkClient: NetworkClient,
    private readonly getDeviceSession: () => DeviceSession | undefined,
  ) {}

  /**
   * Needs no device session, so it works even where the other two requests would fail for lack of
   * one.
   */
  getUserMissingData(country: string, token: string) {
    return this.publicNetworkClient
      .post(
        UserOnboardingPath.MissingData,
        { [UserOnboardingRepositoryParams.Token]: token },
        countryHeader(country),
      )
      .pipe(parseResponse(MissingDataSchema, `POST ${UserOnboardingPath.MissingData}`));
  }

  activateUser(country: string, token: string, data: ActivateUserData) {
    return this.postWithDevice(UserOnboardingPath.Activate, country, {
      [UserOnboardingRepositoryParams.Token]: token,
      [Params.PhoneNumber]: data.phoneNumber,
      [Params.CustomerType]: data.customerType,
      // Unlike login and registration, this endpoint expects the password unhashed.
      [Params.Secret]: data.password,
      [Params.BusinessDetails]: data.businessDetails,
    }).pipe(parseResponse(ActivationSchema, `POST ${UserOnboardingPath.Activate}`));
  }

  /**
   * The address form decides its place in the body: a picked suggestion is nested as an address
   * inside the registration address, and any other address sits directly under the address key.
   */
  registerLeadListUser(
    country: string,
    email: string,
    address: AnyAddress,
    customerType?: CustomerType,
    phone?: string,
  ) {
    return this.postWithDevice(UserOnboardingPath.RegisterLeadListUser, country, {
      [Params.Email]: email,
      [Params.CustomerType]: customerType,
      [Params.Phone]: phone,
      ...(isAddressAutoComplete(address)
        ? { [Params.RegistrationAddress]: { [Params.Address]: address } }
        : { [Params.Address]: address }),
    }).pipe(parseResponse(LeadListSchema, `POST ${UserOnboardingPath.RegisterLeadListUser}`));
  }

  /** Deferred, so that a missing device session fails the request rather than the calling epic. */
  private postWithDevice(path: string, country: string, body: object) {
    // The session is looked up on subscription, not when the method is called, so subscribing
    // again, as a retry does, uses the session of that moment.
    return defer(() => {
      const device = this.getDeviceSession();
      if (!device) {
        throw new Error('DeviceSession is necessary to activate user, but received undefined');
      }
      // `body` is spread last, so a key it shares with the device fields would replace the device
      // value. Callers should keep their keys distinct from those four.
      return this.publicNetworkClient.post(
        path,
        {
          [Params.ClientId]: device.clientId,
          [Params.ClientVersion]: device.appVersion,
          [Params.DeviceId]: device.deviceId,
          [Params.DeviceName]: device.deviceModel,
          ...body,
        },
        countryHeader(country),
      );
    });
  }
}
