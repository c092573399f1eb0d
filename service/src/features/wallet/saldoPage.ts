import type { ApiRequest } from '../../http';
import type { Localized } from '../../language';
import { box, column, sides, text } from '../../markup';
import { block, leaf, size } from '../../pages';

const texts = {
  title: { de: 'Dein Guthaben', en: 'Your saldo', fr: 'Votre solde', nl: 'Je saldo' },
  hint: {
    de: 'Gutschriften erscheinen hier.',
    en: 'Any credit you get shows up here.',
    fr: 'Vos avoirs apparaissent ici.',
    nl: 'Je tegoed verschijnt hier.',
  },
} satisfies Record<string, Localized>;

/** The wallet gives this page a box that is 160 high. */
export function saldoPage({ customer, language }: ApiRequest) {
  // For display only: the checkout neither adds to it nor spends it.
  const euros = customer.id === 'customer-noor' ? '12.50' : '0.00';
  const amount = language === 'de' || language === 'fr' ? `${euros} €` : `€ ${euros}`;
  const content = column(
    [
      text(texts.title[language], 'SUBTITLE1'),
      text(`#(#295813)${amount}#(#295813)`, 'HEADER1'),
      text(texts.hint[language], 'BODY2'),
    ],
    {
      distribution: 'CENTER',
      height: '100%',
      padding: sides(20, 0),
      spacing: 4,
    },
  );
  const card = box(content, {
    backgroundColor: '#f3f6e9',
    borderRadius: 12,
    height: '100%',
    width: '100%',
  });
  return {
    id: 'saldo-balance-page',
    // It is embedded in the wallet, so it does not end at the bottom of the screen.
    presentation: { style: { backgroundColor: 'WHITE', safeAreaEdges: { bottom: 'off' } } },
    body: block('saldo', [leaf('balance', card, size(148))], { overflow: 'HIDDEN' }),
  };
}
