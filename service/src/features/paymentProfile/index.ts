/*
 * Answers with a customer's payment profile: the stored options, the methods that can be added,
 * the preferred option and any nudges. All of it is derived from the state behind
 * getPaymentProfile on each request, with names in the language of the request. Changes to that
 * state are made by the routes from options.ts, and other features import the profile through this
 * module.
 */
import { type ApiRequest, type Feature, route } from '../../http';
import { vaultSettings } from '../vault';
import { bankImageId, images, methodImageId } from './images';
import { nudges } from './nudges';
import { errors, optionRoutes } from './options';
import {
  banks,
  getPaymentProfile,
  methodNames,
  type PaymentMethod,
  type PaymentOption,
} from './profile';

export {
  type Denial,
  denials,
  getPaymentProfile,
  type PaymentMethod,
  type PaymentOption,
  paymentMethods,
  sampleOptions,
} from './profile';

/**
 * The id has to be a key of images, which is why callers get it from methodImageId or bankImageId.
 */
const imageUrl = ({ baseUrl }: ApiRequest, id: string) => `${baseUrl}/images/${id}/small.png`;

/** An option as the app sees it. */
export function optionResponse(request: ApiRequest, { denial: _, ...option }: PaymentOption) {
  // The denial is split off in the parameter list, so it does not reach the app. An option whose
  // brand is not a key of banks gets the image of its method.
  const { brand = '', paymentMethod } = option;
  return {
    ...option,
    displayName: methodNames[paymentMethod][request.language],
    iconUrl: imageUrl(request, brand in banks ? bankImageId(brand) : methodImageId(paymentMethod)),
  };
}

function methodResponse(request: ApiRequest, paymentMethod: PaymentMethod) {
  // iDEAL lists every bank and Maestro only those that have it; for other methods the filter
  // leaves an empty list.
  const brands = Object.entries(banks)
    .filter(
      ([, bank]) => paymentMethod === 'IDEAL' || (paymentMethod === 'MAESTRO' && bank.hasMaestro),
    )
    .map(([brand, { name }]) => ({
      brand,
      displayName: name,
      iconUrl: imageUrl(request, bankImageId(brand)),
      visibility: 'SHOWN',
    }));
  // Only a card gets data: the vault settings and the host of this service, including a port if
  // the URL has one.
  return {
    paymentMethod,
    brands,
    data:
      paymentMethod === 'CARD'
        ? { ...vaultSettings, vaultHostName: new URL(request.baseUrl).host }
        : {},
    displayName: methodNames[paymentMethod][request.language],
    iconUrl: imageUrl(request, methodImageId(paymentMethod)),
    visibility: 'SHOWN',
    visibilityReason: '',
  };
}

function profileResponse(request: ApiRequest) {
  const { options, preferredId } = getPaymentProfile(request);
  const isStored = (method: PaymentMethod) =>
    options.some(({ paymentMethod }) => paymentMethod === method);
  // The last three have no brand or account, so adding one again would only replace it. The first
  // four stay on offer because a customer can store several, such as two cards.
  const offered: PaymentMethod[] = [
    'IDEAL',
    'MAESTRO',
    'CARD',
    'DIRECT_DEBIT',
    ...(['PAYPAL', 'APPLE_PAY', 'SOFORT'] as const).filter((method) => !isStored(method)),
  ];
  return {
    storedPaymentOptions: options.map((option) => optionResponse(request, option)),
    paymentMethods: offered.map((method) => methodResponse(request, method)),
    preferredPaymentOptionId: preferredId,
    ...nudges(request),
  };
}

export const paymentProfileFeature: Feature = {
  errors,
  images,
  routes: [route('GET api/payment-profile', {}, profileResponse), ...optionRoutes],
};
