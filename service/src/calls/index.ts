import { documentCalls } from '../documents';
import type { Call } from '../http/call';
import { addressSpecificationCalls } from './addressSpecifications';
import { cartCalls } from './cart';
import { consentCalls } from './consents';
import { favouriteCalls } from './favourites';
import { onboardingCalls } from './onboarding';
import { passwordCalls } from './passwords';
import { supportCalls } from './support';
import { uploadCalls } from './uploads';
import { userCalls } from './user';
import { verificationCalls } from './verification';

/** Every call that the service answers. A new family adds its line here. */
export const calls: Call[] = [
  ...userCalls,
  ...passwordCalls,
  ...verificationCalls,
  ...onboardingCalls,
  ...addressSpecificationCalls,
  ...consentCalls,
  ...supportCalls,
  ...uploadCalls,
  ...cartCalls,
  ...favouriteCalls,
  ...documentCalls,
];
