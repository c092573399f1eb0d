import { type ApiRequest, commonErrors, type Feature, route } from '../../http';
import { bankImageId, images, methodImageId } from './images';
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

const imageUrl = ({ baseUrl }: ApiRequest, id: string) => `${baseUrl}/images/${id}/small.png`;

/** An option as the app sees it. */
export function optionResponse(request: ApiRequest, { denial: _, ...option }: PaymentOption) {
  const { brand = '', paymentMethod } = option;
  return {
    ...option,
    displayName: methodNames[paymentMethod][request.language],
    iconUrl: imageUrl(request, brand in banks ? bankImageId(brand) : methodImageId(paymentMethod)),
  };
}

function methodResponse(request: ApiRequest, paymentMethod: PaymentMethod) {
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
  return {
    paymentMethod,
    brands,
    data: {},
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
  const offered: PaymentMethod[] = [
    'IDEAL',
    'MAESTRO',
    'CARD',
    'DIRECT_DEBIT',
    ...(['PAYPAL', 'APPLE_PAY'] as const).filter((method) => !isStored(method)),
  ];
  return {
    storedPaymentOptions: options.map((option) => optionResponse(request, option)),
    paymentMethods: offered.map((method) => methodResponse(request, method)),
    preferredPaymentOptionId: preferredId,
  };
}

function setPreferredOption(request: ApiRequest) {
  const profile = getPaymentProfile(request);
  const option = profile.options.find(({ id }) => id === request.params.id);
  if (!option) throw commonErrors.NOT_FOUND('No such payment option');
  profile.preferredId = option.id;
}

export const paymentProfileFeature: Feature = {
  images,
  routes: [
    route('GET api/payment-profile', {}, profileResponse),
    route('PUT api/payment-profile/preferred-payment-option/:id', {}, setPreferredOption),
  ],
};
