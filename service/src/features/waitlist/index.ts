/*
 * Serves the waitlist: an intro, the customer's position, and waves of gifts with one choice per
 * wave. Apart from the status, the routes go through `requireWaitlist`, which refuses customers
 * who are not flagged and returns a record that the handlers change in place. The control route
 * sets the flag and overwrites that record, so a situation can be prepared before the app asks for
 * it.
 */
import * as v from 'valibot';
import { type Address, type Customer, findCustomerByEmail } from '../../accounts';
import {
  commonErrors,
  count,
  defineErrors,
  type Feature,
  invalidData,
  nonBlank,
  route,
  validate,
} from '../../http';
import { defineCustomerState, type HasState } from '../../state';
import { type GiftId, toGiftArticle } from '../campaigns';
import { waitlistImages } from './images';

/**
 * A `PENDING` wave is still closed, a `READY` one is open without a choice, and a `SELECTED` one
 * is open with a choice.
 */
const waveStatuses = ['PENDING', 'READY', 'SELECTED'] as const;

/**
 * The status is not stored. The waves route derives it: a choice means `SELECTED`, and without one
 * `isOpen` decides between `READY` and `PENDING`.
 */
interface Wave {
  id: string;
  gifts: GiftId[];
  isOpen: boolean;
  choice?: GiftId;
}

/**
 * The position in this list decides which wave gets which gifts, and its length limits how many
 * waves can be seeded. Give each wave at least two gifts, because a seeded choice takes the
 * second.
 */
const giftsByWave: GiftId[][] = [
  ['gift-tote-bag', 'gift-tulips', 'gift-mug'],
  ['gift-basil', 'gift-pralines', 'gift-mug', 'gift-tote-bag'],
  ['gift-pralines', 'gift-basil'],
];

/**
 * `['SELECTED', 'READY']` gives `wave-1` with `gift-tulips` chosen and `wave-2` open without a
 * choice. The third list of gifts is then unused.
 */
const toWaves = (statuses: (typeof waveStatuses)[number][]): Wave[] =>
  giftsByWave.slice(0, statuses.length).map((gifts, index) => ({
    id: `wave-${index + 1}`,
    gifts,
    isOpen: statuses[index] !== 'PENDING',
    choice: statuses[index] === 'SELECTED' ? gifts[1] : undefined,
  }));

/** Mila has waited for a while. Everybody else has just joined. */
const getWaitlist = defineCustomerState((customerId) =>
  customerId === 'customer-mila'
    ? { waves: toWaves(['SELECTED', 'READY']), hasNext: true, position: 412, previousPosition: 587 }
    : { waves: toWaves(['READY']), hasNext: true, position: 1284, previousPosition: 1284 },
);

/**
 * Names are compared exactly, including upper and lower case.
 */
const waitlistCities = ['Zwolle', 'Hannover', 'Douai'];

/** Whether a customer who registers at this address has to wait. */
export const hasWaitlist = ({ city }: Address): boolean => waitlistCities.includes(city);

/**
 * A missing `isWaitlisted` counts as not being on the list. Handlers write to the returned record,
 * and later requests rely on those changes.
 */
function requireWaitlist(request: HasState & { customer: Customer }) {
  if (!request.customer.isWaitlisted) throw commonErrors.NOT_FOUND('Not on the waitlist');
  return getWaitlist(request);
}

const errors = defineErrors({ WAITSOFTENER_ALREADY_SELECTED: 409 });

/**
 * With just an `email`, the customer gets two open waves, the first already chosen, no jump, no
 * consent and the profile toggle.
 */
const Seed = v.object({
  email: nonBlank,
  waves: v.optional(v.pipe(v.array(v.picklist(waveStatuses)), v.maxLength(giftsByWave.length)), [
    'SELECTED',
    'READY',
  ]),
  has_next: v.optional(v.boolean(), true),
  jump: v.optional(count, 0),
  has_consented: v.optional(v.boolean(), false),
  has_profile: v.optional(v.boolean(), true),
});

/** `POST /_control/waitlist` puts a customer on the waitlist, in the given situation. */
const registerSeedRoute: NonNullable<Feature['register']> = (app, { state }) => {
  app.post('/_control/waitlist', async ({ body }) => {
    const seed = validate(Seed, body);
    const customer = findCustomerByEmail({ state }, seed.email);
    if (!customer) throw invalidData(['email'], 'No such customer');

    customer.isWaitlisted = true;
    // Replaces all earlier decisions of the customer, not just the one on this topic.
    customer.consentDecisions = seed.has_consented ? { MISC_COMMERCIAL_EMAILS: true } : {};
    // Taking the toggle out first keeps it from appearing twice when seeding is repeated, and
    // removes it when `has_profile` is false. Other toggles stay.
    customer.featureToggles = [
      ...customer.featureToggles.filter(({ name }) => name !== 'WAITLIST_PROFILE'),
      ...(seed.has_profile ? [{ name: 'WAITLIST_PROFILE' }] : []),
    ];
    const waitlist = getWaitlist({ state, customer });
    waitlist.waves = toWaves(seed.waves);
    waitlist.hasNext = seed.has_next;
    // The jump is the number of places gained. At position 1284 a jump of 100 gives a previous
    // position of 1384.
    waitlist.previousPosition = waitlist.position + seed.jump;
    return {};
  });
};

export const waitlistFeature: Feature = {
  errors,
  images: waitlistImages,
  register: registerSeedRoute,
  routes: [
    // For the host, which shows either the tabs or the waitlist.
    route('GET api/waitlist/status', { access: 'session' }, ({ customer }) => ({
      isWaitlisted: customer.isWaitlisted ?? false,
    })),

    route('GET api/waitlist/intro', {}, (request) => {
      // Called for its check alone; the intro needs nothing from the record.
      requireWaitlist(request);
      return {
        city: request.customer.address.city,
        runnerImageId: 'runner-sam',
        runnerSignatureImageId: 'runner-sam-signature',
      };
    }),

    route('GET api/waitlist/position', {}, (request) => {
      const waitlist = requireWaitlist(request);
      const { position, previousPosition } = waitlist;
      // Both values were read above, so a jump is reported once. Mila's first request returns 587
      // and 412, the next one 412 twice.
      waitlist.previousPosition = position;
      return { currentPosition: position, previousPosition, city: request.customer.address.city };
    }),

    route('GET api/waitlist/waves', {}, (request) => {
      const { hasNext, waves } = requireWaitlist(request);
      // A closed wave is listed without its gifts. `hasNext` is true for each wave but the last,
      // where the stored flag decides.
      return waves.map(({ choice, gifts, id, isOpen }, index) => ({
        id,
        status: choice ? 'SELECTED' : isOpen ? 'READY' : 'PENDING',
        hasNext: hasNext || index < waves.length - 1,
        articles: isOpen
          ? gifts.map((gift) => toGiftArticle(gift, request.language, gift === choice))
          : [],
      }));
    }),

    route(
      'POST api/waitlist/waves/:id/waitsofteners',
      { body: v.object({ article_id: nonBlank }) },
      (request) => {
        const wave = requireWaitlist(request).waves.find(({ id }) => id === request.params.id);
        // A closed wave gets the same answer as an unknown id.
        if (!wave?.isOpen) throw commonErrors.NOT_FOUND('No such open wave');
        if (wave.choice) {
          throw errors.WAITSOFTENER_ALREADY_SELECTED('The customer has already chosen');
        }
        // Searching within the wave rejects gifts that belong to another one. A failed search
        // assigns `undefined`, which changes nothing, because the check above has ruled out an
        // earlier choice.
        wave.choice = wave.gifts.find((gift) => gift === request.body.article_id);
        if (!wave.choice) throw invalidData(['article_id']);
      },
    ),
  ],
};
