import type { Localized } from './language';

/** Texts for the customer that come with a refusal. */
export const messages = {
  orderStillOpen: {
    de: 'Deine Bestellung ist noch unterwegs. Danach kannst du dein Konto löschen.',
    en: 'Your order is still on its way. You can delete your account after that.',
    fr: 'Votre commande est encore en route. Vous pourrez ensuite supprimer votre compte.',
    nl: 'Je bestelling is nog onderweg. Daarna kun je je account verwijderen.',
  },
  wrongCode: {
    de: 'Dieser Code stimmt nicht. Schau noch einmal nach.',
    en: "That code isn't right. Have another look.",
    fr: "Ce code n'est pas correct. Vérifiez-le encore une fois.",
    nl: 'Deze code klopt niet. Kijk nog een keer.',
  },
} satisfies Record<string, Localized>;
