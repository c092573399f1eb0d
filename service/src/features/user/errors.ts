/*
 * Names the failures of the account flows with their HTTP status, and holds translated sentences
 * that can go along with an error. The flows throw the first kind by name, as in
 * `userErrors.INVALID_TOKEN(...)`, and pick a sentence from the second by the language of the
 * request. `satisfies` checks the sentences against `Localized` while the compiler still knows
 * their exact keys.
 */
import { defineErrors } from '../../http';
import type { Localized } from '../../language';

/**
 * The two 429 entries limit different things: one-time codes, and links for setting a new phone
 * number.
 */
export const userErrors = defineErrors({
  AUTH_BLOCKED: 403,
  AUTH_INVALID_CRED: 403,
  INVALID_TOKEN: 400,
  OTP_GENERATION_RATE_LIMIT_EXCEEDED: 429,
  PHONE_RESET_TOKEN_GENERATION_RATE_LIMIT_EXCEEDED: 429,
});

/** The `localized_message` of error responses. */
export const messages = {
  blankName: {
    de: 'Ein Name braucht mindestens einen Buchstaben.',
    en: 'A name needs at least one letter.',
    fr: 'Un nom contient au moins une lettre.',
    nl: 'Een naam heeft minstens één letter.',
  },
  orderStillOpen: {
    de: 'Deine Bestellung ist noch unterwegs. Danach kannst du deinen Account löschen.',
    en: 'Your order is still on its way. You can delete your account after that.',
    fr: 'Votre commande est encore en route. Vous pourrez ensuite supprimer votre compte.',
    nl: 'Je bestelling is nog onderweg. Daarna kun je je account verwijderen.',
  },
  wrongPassword: {
    de: 'Das Passwort stimmt nicht.',
    en: 'That password is not right.',
    fr: 'Ce mot de passe est incorrect.',
    nl: 'Dit wachtwoord klopt niet.',
  },
  wrongCode: {
    de: 'Dieser Code stimmt nicht. Schau nochmal nach.',
    en: "That code isn't right. Have another look.",
    fr: 'Ce code n’est pas correct. Vérifiez-le encore une fois.',
    nl: 'Deze code klopt niet. Kijk nog een keer.',
  },
} satisfies Record<string, Localized>;
