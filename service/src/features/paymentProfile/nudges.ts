/*
 * Suggests a payment method that the customer might prefer, as extra fields for the profile
 * response. At most one method is suggested at a time, and direct debit goes first. The result is
 * spread into the response, so an empty object adds nothing to it.
 */
import type { ApiRequest } from '../../http';
import type { Localized } from '../../language';
import { box, document, icon, open, row, sides, text } from '../../markup';
import { banks, getPaymentProfile } from './profile';

const texts = {
  badge: { de: 'Tipp', en: 'Tip', fr: 'Malin', nl: 'Tip' },
  DIRECT_DEBIT: {
    de: 'Erst nach der Lieferung zahlen, **per Lastschrift**',
    en: 'Pay after delivery with **direct debit**',
    fr: 'Payez après la livraison, **par prélèvement**',
    nl: 'Betaal pas na de bezorging, **met incasso**',
  },
  MAESTRO: {
    de: 'Schneller bezahlen mit **Maestro**',
    en: 'Check out faster with **Maestro**',
    fr: 'Payez plus vite avec **Maestro**',
    nl: 'Sneller afrekenen met **Maestro**',
  },
} satisfies Record<string, Localized>;

/**
 * The method serves twice: it picks the text and goes into the link that opens when the banner is
 * touched.
 */
const banner = ({ language }: ApiRequest, method: 'DIRECT_DEBIT' | 'MAESTRO') => ({
  content: document({
    type: 'TOUCHABLE',
    onPress: open(`example.lumtor.app://payments/payment-method-nudging;paymentMethod=${method}`),
    child: row(
      [text(texts[method][language], 'BODY2', { flexShrink: 1 }), icon('rightChevron', 12)],
      {
        backgroundColor: 'GREY1',
        distribution: 'SPACE_BETWEEN',
        padding: sides(16, 12),
        spacing: 8,
        width: '100%',
      },
    ),
  }),
});

/** Direct debit for those who have none; otherwise Maestro for those whose bank offers it. */
export function nudges(request: ApiRequest) {
  const { options, preferredId } = getPaymentProfile(request);
  // Looks at all stored options, not just the preferred one, so a customer with no options at all
  // gets this nudge too.
  if (!options.some(({ paymentMethod }) => paymentMethod === 'DIRECT_DEBIT')) {
    const label = text(`#(WHITE)${texts.badge[request.language]}#(WHITE)`, 'CAPTION1');
    const badge = box(label, { backgroundColor: 'GREEN1', borderRadius: 4, padding: sides(6, 2) });
    // Only this nudge has two parts: a badge beside the method and a banner at the checkout.
    return {
      availablePaymentMethodItem: { targetId: 'DIRECT_DEBIT', content: document(badge) },
      checkoutBanner: banner(request, 'DIRECT_DEBIT'),
    };
  }
  // Without a preferred option, find gives undefined, and the empty object then leaves
  // paymentMethod undefined, so that no banner follows.
  const { brand = '', paymentMethod } = options.find(({ id }) => id === preferredId) ?? {};
  // The optional chaining covers a brand that is not in banks. A customer who has direct debit and
  // prefers iDEAL at a bank with Maestro gets the Maestro banner.
  return paymentMethod === 'IDEAL' && banks[brand]?.hasMaestro
    ? { checkoutBanner: banner(request, 'MAESTRO') }
    : {};
}
