import * as v from 'valibot';
import { type Customer, findCustomerByEmail, getAccounts } from '../../accounts';
import { type ApiRequest, type Feature, invalidData, nonBlank, route, validate } from '../../http';
import { getUploads } from '../../images/uploads';
import { defineCustomerState } from '../../state';
import { getOngoingDeliveries } from '../cart';
import { avatars } from './avatars';
import { menuHighlights } from './highlights';
import { menuPages } from './pages';

const AvatarChoice = v.object({
  image_id: nonBlank,
  type: v.picklist(['USER_DEFINED', 'STANDARD_SELECTED']),
});

const imageId = (name: string) => `avatar-${name}`;

const images = Object.fromEntries(
  Object.entries(avatars).map(([name, drawing]) => [imageId(name), drawing]),
);

/** What a customer has who never chose an avatar, or removed their photo. */
const defaultAvatar = { imageId: imageId('kolvi'), type: 'STANDARD_DEFAULT' };

const getAvatar = defineCustomerState(() => ({ ...defaultAvatar }));

const imageUrl = ({ baseUrl }: ApiRequest, id: string) =>
  `${baseUrl}/images/${id}/<DERIVATIVE>.png`;

function avatarResponse(request: ApiRequest) {
  const avatar = getAvatar(request);
  return { ...avatar, imageUrl: imageUrl(request, avatar.imageId) };
}

function chooseAvatar(request: ApiRequest<v.InferOutput<typeof AvatarChoice>>) {
  const { image_id: id, type } = request.body;
  const exists = type === 'USER_DEFINED' ? getUploads(request).has(id) : Object.hasOwn(images, id);
  if (!exists) throw invalidData(['image_id'], 'No such image');
  Object.assign(getAvatar(request), { imageId: id, type });
  return avatarResponse(request);
}

/** Only consumers who have had a delivery can invite friends. */
function invitation(customer: Customer) {
  if (customer.customerType !== 'CONSUMER' || customer.totalDeliveries === 0) return undefined;
  const mgmCode = `${customer.id.replace('customer-', '').slice(0, 4).toUpperCase()}4821`;
  const shareUrl = `https://example.com/invite/${mgmCode}`;
  return { mgmCode, inviterValue: 1000, inviteeValue: 1000, shareUrl };
}

/** What a friend's invitation code takes off the customer's first order, in cents. */
export function inviteeSavings(request: ApiRequest, code: string): number {
  const hasOrdered =
    request.customer.totalDeliveries > 0 || getOngoingDeliveries(request).length > 0;
  if (hasOrdered) return 0;
  const invitations = getAccounts(request).customers.map(invitation);
  const friends = invitations.find((candidate) => candidate?.mgmCode === code.toUpperCase());
  return friends?.inviteeValue ?? 0;
}

const FlagsRequest = v.object({ email: nonBlank, flags: v.record(v.string(), v.boolean()) });

export const profileFeature: Feature = {
  images,
  routes: [
    route(
      'GET api/profile-menu',
      { query: v.object({ fetch_mgm: v.optional(v.string()) }) },
      (request) => ({
        user: {
          name: request.customer.firstname,
          avatar: avatarResponse(request),
          mgm: request.query.fetch_mgm === 'true' ? invitation(request.customer) : undefined,
        },
        highlights: menuHighlights(request.language),
      }),
    ),
    route('GET api/profile-menu/avatars', {}, (request) =>
      Object.keys(avatars).map((name) => ({
        name,
        imageId: imageId(name),
        imageUrl: imageUrl(request, imageId(name)),
      })),
    ),
    route('GET api/profile-menu/avatar', {}, avatarResponse),
    route('PUT api/profile-menu/avatar', { body: AvatarChoice }, chooseAvatar),
    route('DELETE api/profile-menu/avatar', {}, (request) => {
      Object.assign(getAvatar(request), defaultAvatar);
      return avatarResponse(request);
    }),
    ...menuPages,
  ],
  register(app, context) {
    // Switches a customer's feature flags on or off.
    app.post('/_control/flags', async ({ body }) => {
      const { email, flags } = validate(FlagsRequest, body);
      const customer = findCustomerByEmail(context, email);
      if (!customer) throw invalidData(['email'], 'No such customer');
      customer.featureToggles = [
        ...customer.featureToggles.filter(({ name }) => !Object.hasOwn(flags, name)),
        ...Object.keys(flags).flatMap((name) => (flags[name] ? [{ name }] : [])),
      ];
      return {};
    });
  },
};
