/*
 * Serves gift campaigns to a customer: one route renders a campaign and its gifts in the request's
 * language, the other records which gift was picked or that the customer wants none. Both find the
 * campaign through requireCampaign in the customer's own state. The POST writes the choice into
 * that state, where the GET reads it to mark the chosen gift.
 */
import * as v from 'valibot';
import { commonErrors, defineErrors, type Feature, invalidData, nonBlank, route } from '../../http';
import type { Localized } from '../../language';
import { defineCustomerState } from '../../state';
import { type GiftId, toGiftArticle } from './gifts';
import { giftImages } from './images';

export { type GiftId, toGiftArticle };

interface Campaign {
  id: string;
  gifts: GiftId[];
  /**
   * Without a header the GET leaves displayStyle undefined.
   */
  header?: { title: Localized; subtitle: Localized };
  isInactive?: boolean;
  /**
   * Unset until the customer decides. A refusal is stored here too, so it blocks a later choice
   * just as a gift does.
   */
  choice?: GiftId | 'REJECTED';
}

const welcomeHeader = {
  title: {
    de: 'Schön, dass du da bist!',
    en: 'Glad to have you!',
    fr: 'Bienvenue chez nous !',
    nl: 'Fijn dat je er bent!',
  },
  subtitle: {
    de: 'Such dir ein Geschenk aus. Es kommt mit deiner nächsten Lieferung.',
    en: 'Pick a present, and we will bring it with your next delivery.',
    fr: 'Choisissez un cadeau, il arrivera avec votre prochaine livraison.',
    nl: 'Kies een kadootje. We nemen het mee met je volgende bezorging.',
  },
};

/** Every customer has these campaigns. The last two load, but refuse any choice. */
const getCampaigns = defineCustomerState((): Campaign[] => [
  {
    id: 'welcome',
    gifts: ['gift-tote-bag', 'gift-pralines', 'gift-tulips', 'gift-mug', 'gift-basil'],
    header: welcomeHeader,
  },
  { id: 'single-gift', gifts: ['gift-pralines'] },
  { id: 'inactive', gifts: ['gift-basil', 'gift-tulips'], isInactive: true },
  {
    id: 'already-chosen',
    gifts: ['gift-tote-bag', 'gift-mug', 'gift-basil'],
    choice: 'gift-basil',
  },
]);

const errors = defineErrors({ GIFT_ALREADY_SELECTED: 409, GIFT_CAMPAIGN_INACTIVE: 410 });

const messages = {
  alreadySelected: {
    de: 'Du hast dich schon entschieden.',
    en: 'You have already made your choice.',
    fr: 'Vous avez déjà fait votre choix.',
    nl: 'Je hebt al een keuze gemaakt.',
  },
  inactive: {
    de: 'Diese Aktion ist leider vorbei.',
    en: 'Sorry, this offer has ended.',
    fr: 'Désolé, cette offre est terminée.',
    nl: 'Deze actie is helaas afgelopen.',
  },
} satisfies Record<string, Localized>;

/**
 * The article is optional because a refusal needs none. An acceptance without one passes this
 * schema and is turned down in the handler.
 */
const Selection = v.object({
  user_campaign_id: nonBlank,
  status: v.picklist(['ACCEPTED', 'REJECTED']),
  selected_article_id: v.optional(nonBlank),
});

/**
 * Returns the campaign object itself, not a copy: the POST route relies on this when it assigns
 * the choice. An undefined id matches nothing and ends in NOT_FOUND.
 */
function requireCampaign(campaigns: Campaign[], id: string | undefined): Campaign {
  const campaign = campaigns.find((candidate) => candidate.id === id);
  if (!campaign) throw commonErrors.NOT_FOUND('No such campaign');
  return campaign;
}

export const campaignsFeature: Feature = {
  errors,
  images: giftImages,
  routes: [
    route('GET api/user-gift-campaigns/:id', {}, (request) => {
      const { language, params } = request;
      // After a refusal the choice is 'REJECTED', which equals no gift, so no article is marked.
      const { choice, gifts, header, id } = requireCampaign(getCampaigns(request), params.id);
      return {
        userCampaignId: id,
        articles: gifts.map((gift) => toGiftArticle(gift, language, gift === choice)),
        displayStyle: header && {
          giftSelectorHeader: {
            title: header.title[language],
            subtitle: header.subtitle[language],
          },
        },
      };
    }),

    route('POST api/user-gift-campaigns/selection', { body: Selection }, (request) => {
      const { body, language } = request;
      const campaign = requireCampaign(getCampaigns(request), body.user_campaign_id);
      // Checked before the choice, so a campaign that is both over and decided reports that it is
      // over.
      if (campaign.isInactive) {
        throw errors.GIFT_CAMPAIGN_INACTIVE('The campaign has ended', {
          localized_message: messages.inactive[language],
        });
      }
      if (campaign.choice) {
        throw errors.GIFT_ALREADY_SELECTED('The customer has already chosen', {
          localized_message: messages.alreadySelected[language],
        });
      }

      // Searching the campaign's own gifts limits the choice to what it offers: 'gift-mug' is not
      // found in 'single-gift'. A refusal ignores any article that was sent along.
      const choice =
        body.status === 'REJECTED'
          ? body.status
          : campaign.gifts.find((gift) => gift === body.selected_article_id);
      if (!choice) throw invalidData(['selected_article_id']);
      campaign.choice = choice;
    }),
  ],
};
