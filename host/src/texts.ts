/*
 * Holds the words that the host shows by itself, in four languages. English comes first and has no
 * declared type: its shape becomes 'Texts', which the German, French and Dutch objects must fill
 * exactly, so a forgotten or misspelt key doesn't compile. Most entries are plain strings; where
 * an amount or a count belongs inside a sentence, the entry is a function that returns the whole
 * sentence. The record at the end leads from a 'Locale' to its words.
 */
import type { Locale } from './sessions';

// The host's own texts. Terms follow modules/store-core/src/texts/words.*.md.

const en = {
  tabs: { shop: 'Shop', basket: 'Basket', profile: 'Profile' },
  back: 'Back',
  addAccount: 'Add account',
  cart: {
    saveFailed: 'Your basket could not be updated. Please try again.',
    // Both amounts arrive as finished text, so the currency sign and the decimals are up to the
    // caller. With '€35' and '€4' it reads "The minimum order is €35. Add €4 more." The parameter
    // types are written out here because the other languages take them from this function.
    belowMinimum: (minimum: string, missing: string) =>
      `The minimum order is ${minimum}. Add ${missing} more.`,
  },
  slots: {
    free: 'Free',
    full: 'Full',
    ordered: 'Add to your order',
    none: 'There are no delivery times right now. Please try again later.',
  },
  deliveries: {
    DELIVERED: 'Delivered',
    UPCOMING: 'Upcoming',
    rate: 'How was your delivery?',
    // The noun belongs to the fixed five, so one sentence fits each count: 1 gives "1 out of 5
    // stars". The count is put in as it comes, without a check of its range.
    stars: (count: number) => `${count} out of 5 stars`,
    tip: 'Tip the driver',
    deliver: 'Have it delivered now (demo)',
    none: 'You have not ordered yet.',
    unavailable: 'This page could not be loaded. Please try again later.',
  },
  order: { delivery: 'Delivery', total: 'Total', open: 'View your order' },
  giftChosen: 'Good choice! Your gift comes with your next delivery.',
  openExternally: 'Open in a new window',
  nativeOnly: 'This page belongs to the native app, so the demo leaves it out.',
  closed: { title: 'Closed', body: 'This screen was opened on its own and has closed.' },
  checkoutFailed: 'We cannot start the checkout right now. Please try again.',
  details: {
    link: 'Link',
    from: 'From',
    to: 'To',
  },
  code: {
    label: 'Code',
    submit: 'Confirm',
    refused: 'That code is not right.',
    notSent: 'We could not send a code. Please try again later.',
  },
  pages: {
    business: { title: 'Company details', body: 'You edit your company details here.' },
    household: { title: 'Your household', body: 'You tell us who lives with you here.' },
    phoneVerification: {
      title: 'Enter your code',
      body: 'We have sent a code to your new number.',
    },
    privacy: { title: 'Privacy settings', body: 'You choose what we may use here.' },
    reminder: { title: 'Reminder', body: 'You set your shopping reminder here.' },
    order: {
      title: 'Thank you for your order!',
      body: 'We’ll pack it with care and bring it to your door.',
    },
    provider: { title: 'Payment', body: '' },
    slots: { title: 'Delivery slot', body: 'When shall we bring your groceries?' },
    deliveries: { title: 'Your deliveries', body: 'Choose a delivery to view or rate it.' },
    delivery: { title: 'Your delivery', body: 'You track your delivery here.' },
    calendar: { title: 'Calendar', body: 'Your phone adds the delivery to your calendar here.' },
    link: { title: 'Link', body: 'The app opens this link.' },
  },
};

/**
 * Taken from the English object, so that is the place to add a key; the other three then fail to
 * compile until they have it too. The strings count as plain 'string', not as their English
 * wording, which lets a translation say anything. An untranslated or empty text passes as well, so
 * the compiler won't point it out.
 */
export type Texts = typeof en;

/**
 * Speaks to the customer as "du", so new texts should keep to "du" and "dein". The declared type
 * checks the keys in both directions: one that is missing is refused, and so is one that English
 * doesn't have.
 */
const de: Texts = {
  tabs: { shop: 'Shop', basket: 'Warenkorb', profile: 'Profil' },
  back: 'Zurück',
  addAccount: 'Account hinzufügen',
  cart: {
    saveFailed: 'Dein Warenkorb konnte nicht geändert werden. Probiere es nochmal.',
    // The parameters get their types from 'Texts'. Both are strings, so the compiler wouldn't
    // notice if they were swapped: the minimum comes first, then what is missing. '35 €' and '4 €'
    // give "Der Mindestbestellwert ist 35 €. Es fehlen noch 4 €."
    belowMinimum: (minimum, missing) =>
      `Der Mindestbestellwert ist ${minimum}. Es fehlen noch ${missing}.`,
  },
  slots: {
    free: 'Gratis',
    full: 'Ausgebucht',
    ordered: 'Zur Bestellung',
    none: 'Gerade sind keine Lieferzeiten verfügbar. Probiere es später nochmal.',
  },
  deliveries: {
    DELIVERED: 'Geliefert',
    UPCOMING: 'Geplant',
    rate: 'Wie war deine Lieferung?',
    // "Sternen" follows "von 5" and not the count, so it also holds for a single star: "1 von 5
    // Sternen".
    stars: (count) => `${count} von 5 Sternen`,
    tip: 'Trinkgeld geben',
    deliver: 'Jetzt liefern lassen (Demo)',
    none: 'Du hast noch nichts bestellt.',
    unavailable: 'Diese Seite konnte nicht geladen werden. Probiere es später nochmal.',
  },
  order: { delivery: 'Lieferung', total: 'Gesamt', open: 'Bestellung ansehen' },
  giftChosen: 'Gute Wahl! Dein Geschenk kommt mit deiner nächsten Lieferung.',
  openExternally: 'In neuem Fenster öffnen',
  nativeOnly: 'Diese Seite gehört zur nativen App und fehlt deshalb in der Demo.',
  closed: {
    title: 'Geschlossen',
    body: 'Diese Seite wurde einzeln geöffnet und ist jetzt geschlossen.',
  },
  checkoutFailed: 'Das Bestellen klappt gerade nicht. Probiere es nochmal.',
  details: {
    link: 'Link',
    from: 'Von',
    to: 'Bis',
  },
  code: {
    label: 'Code',
    submit: 'Bestätigen',
    refused: 'Der Code stimmt nicht.',
    notSent: 'Wir konnten keinen Code senden. Probiere es später nochmal.',
  },
  pages: {
    business: { title: 'Firmendaten', body: 'Hier änderst du deine Firmendaten.' },
    household: { title: 'Dein Haushalt', body: 'Hier gibst du an, wer bei dir wohnt.' },
    phoneVerification: {
      title: 'Gib deinen Code ein',
      body: 'Wir haben einen Code an deine neue Nummer gesendet.',
    },
    privacy: { title: 'Datenschutz', body: 'Hier wählst du, was wir nutzen dürfen.' },
    reminder: { title: 'Lumtor-Wecker', body: 'Hier stellst du deinen Lumtor-Wecker.' },
    order: {
      title: 'Danke für deine Bestellung!',
      body: 'Wir packen alles sorgfältig ein und bringen es dir bis an die Tür.',
    },
    provider: { title: 'Zahlung', body: '' },
    slots: { title: 'Lieferzeit', body: 'Wann sollen wir deinen Einkauf bringen?' },
    deliveries: {
      title: 'Deine Lieferungen',
      body: 'Wähle eine Lieferung, um sie anzusehen oder zu bewerten.',
    },
    delivery: { title: 'Deine Lieferung', body: 'Hier verfolgst du deine Lieferung.' },
    calendar: {
      title: 'Kalender',
      body: 'Hier trägt dein Handy die Lieferung in den Kalender ein.',
    },
    link: { title: 'Link', body: 'Die App öffnet diesen Link.' },
  },
};

const fr: Texts = {
  tabs: { shop: 'Magasin', basket: 'Panier', profile: 'Profil' },
  back: 'Retour',
  addAccount: 'Ajouter un compte',
  cart: {
    saveFailed: 'Impossible de modifier votre panier. Veuillez réessayer.',
    // "Il manque" stays the same for one euro or many, so the amount needs no second wording. '35
    // €' and '4 €' give "Le minimum de commande est de 35 €. Il manque 4 €."
    belowMinimum: (minimum, missing) =>
      `Le minimum de commande est de ${minimum}. Il manque ${missing}.`,
  },
  slots: {
    free: 'Gratuit',
    full: 'Complet',
    ordered: 'Déjà commandé',
    none: 'Aucun créneau pour le moment. Réessayez plus tard.',
  },
  deliveries: {
    DELIVERED: 'Livrée',
    UPCOMING: 'À venir',
    rate: 'Comment était votre livraison ?',
    // The plural goes with the five, as in the other languages: 1 gives "1 sur 5 étoiles".
    stars: (count) => `${count} sur 5 étoiles`,
    tip: 'Laisser un pourboire',
    deliver: 'Faire livrer maintenant (démo)',
    none: 'Vous n’avez pas encore commandé.',
    unavailable: 'Impossible de charger cette page. Réessayez plus tard.',
  },
  order: { delivery: 'Livraison', total: 'Total', open: 'Voir la commande' },
  giftChosen: 'Excellent choix\u00a0! Votre cadeau arrive avec votre prochaine livraison.',
  openExternally: 'Ouvrir dans une nouvelle fenêtre',
  nativeOnly: 'Cette page fait partie de l’application native et manque donc dans la démo.',
  closed: { title: 'Fermé', body: 'Cet écran a été ouvert seul et s’est fermé.' },
  checkoutFailed: 'Impossible de passer la commande pour le moment. Veuillez réessayer.',
  details: {
    link: 'Lien',
    from: 'Début',
    to: 'Fin',
  },
  code: {
    label: 'Code',
    submit: 'Confirmer',
    refused: 'Ce code est incorrect.',
    notSent: 'Impossible d’envoyer un code. Veuillez réessayer plus tard.',
  },
  pages: {
    business: {
      title: 'Votre entreprise',
      body: 'Vous modifiez ici les données de votre entreprise.',
    },
    household: { title: 'Votre foyer', body: 'Vous indiquez ici qui vit avec vous.' },
    phoneVerification: {
      title: 'Saisissez votre code',
      body: 'Nous avons envoyé un code à votre nouveau numéro.',
    },
    privacy: {
      title: 'Confidentialité',
      body: 'Vous choisissez ici ce que nous pouvons utiliser.',
    },
    reminder: { title: 'Rappel de commande', body: 'Vous réglez ici votre rappel de commande.' },
    order: {
      title: 'Merci pour votre commande\u00a0!',
      body: 'Nous la préparons avec soin et la livrons jusqu’à votre porte.',
    },
    provider: { title: 'Paiement', body: '' },
    slots: { title: 'Créneau', body: 'Choisissez le moment de votre livraison.' },
    deliveries: {
      title: 'Vos livraisons',
      body: 'Choisissez une livraison pour la voir ou la noter.',
    },
    delivery: { title: 'Votre livraison', body: 'Vous suivez ici votre livraison.' },
    calendar: {
      title: 'Calendrier',
      body: 'Votre téléphone ajoute ici la livraison à votre calendrier.',
    },
    link: { title: 'Lien', body: 'L’appli ouvre ce lien.' },
  },
};

/**
 * Speaks to the customer as "je", as the German texts do with "du". The body of the 'provider'
 * page is empty here as in the other three languages: the key has to be there for the type, even
 * though it has no words.
 */
const nl: Texts = {
  tabs: { shop: 'Winkel', basket: 'Mandje', profile: 'Profiel' },
  back: 'Terug',
  addAccount: 'Account toevoegen',
  cart: {
    saveFailed: 'We konden je mandje niet aanpassen. Probeer het opnieuw.',
    // The verb is split around the amount, "Voeg nog … toe", which shows why the entry is a whole
    // sentence and not a piece to which the caller adds a number. '€ 35' and '€ 4' give "Het
    // minimumbedrag is € 35. Voeg nog € 4 toe."
    belowMinimum: (minimum, missing) => `Het minimumbedrag is ${minimum}. Voeg nog ${missing} toe.`,
  },
  slots: {
    free: 'Gratis',
    full: 'Vol',
    ordered: 'Bij je bestelling',
    none: 'Er zijn nu geen bezorgmomenten. Probeer het later nog eens.',
  },
  deliveries: {
    DELIVERED: 'Bezorgd',
    UPCOMING: 'Komt eraan',
    rate: 'Hoe was je bezorging?',
    // One form is enough here too: 1 gives "1 van de 5 sterren".
    stars: (count) => `${count} van de 5 sterren`,
    tip: 'Extraatje geven',
    deliver: 'Nu laten bezorgen (demo)',
    none: 'Je hebt nog niets besteld.',
    unavailable: 'Deze pagina kon niet worden geladen. Probeer het later nog eens.',
  },
  order: { delivery: 'Bezorging', total: 'Totaal', open: 'Bekijk je bestelling' },
  giftChosen: 'Goede keuze! We nemen je kadootje mee met je volgende bezorging.',
  openExternally: 'Openen in een nieuw venster',
  nativeOnly: 'Deze pagina hoort bij de native app en ontbreekt daarom in de demo.',
  closed: { title: 'Gesloten', body: 'Dit scherm is los geopend en is nu gesloten.' },
  checkoutFailed: 'Afrekenen lukt nu niet. Probeer het nog eens.',
  details: {
    link: 'Link',
    from: 'Van',
    to: 'Tot',
  },
  code: {
    label: 'Code',
    submit: 'Bevestigen',
    refused: 'Deze code klopt niet.',
    notSent: 'We konden geen code sturen. Probeer het later opnieuw.',
  },
  pages: {
    business: { title: 'Bedrijfsgegevens', body: 'Hier pas je je bedrijfsgegevens aan.' },
    household: { title: 'Je huishouden', body: 'Hier geef je aan wie er bij je woont.' },
    phoneVerification: {
      title: 'Vul je code in',
      body: 'We hebben een code naar je nieuwe nummer gestuurd.',
    },
    privacy: { title: 'Privacy', body: 'Hier kies je wat we mogen gebruiken.' },
    reminder: { title: 'Lumtor-wekker', body: 'Hier zet je je Lumtor-wekker.' },
    order: {
      title: 'Bedankt voor je bestelling!',
      body: 'We pakken alles met zorg in en brengen het bij je thuis.',
    },
    provider: { title: 'Betaling', body: '' },
    slots: { title: 'Bezorgmoment', body: 'Wanneer zullen we je boodschappen brengen?' },
    deliveries: {
      title: 'Je bezorgingen',
      body: 'Kies een bezorging om te bekijken of te beoordelen.',
    },
    delivery: { title: 'Je bezorging', body: 'Hier volg je je bezorging.' },
    calendar: { title: 'Agenda', body: 'Hier zet je telefoon de bezorging in je agenda.' },
    link: { title: 'Link', body: 'De app opent deze link.' },
  },
};

/**
 * Has to have an entry for each 'Locale', so a language added to 'locales' doesn't compile until
 * its words are here. That is why a lookup needs no fallback, as long as the key really is a
 * 'Locale'. A raw code such as 'de-AT' isn't a key; 'localeFor' turns it into 'de' first, and
 * gives undefined for a language that isn't in the list.
 */
export const texts: Record<Locale, Texts> = { de, en, fr, nl };
