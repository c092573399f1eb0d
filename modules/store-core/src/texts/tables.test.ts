/*
 * Checks the translation tables as data, so that a faulty text fails here and not on a screen. The
 * rules on wording run over one flat list of the non-empty texts, substitutes included. The rules
 * on keys read the tables themselves, because they must see empty entries too.
 */
import de from './de.json';
import en from './en.json';
import fr from './fr.json';
import nl from './nl.json';
import substitutes from './substitutes.json';

type Table = Record<string, string>;

const tables: Record<string, Table> = { de, en, fr, nl };
const texts = [
  ...Object.entries(tables).flatMap(([language, table]) =>
    Object.entries(table).map(([key, text]) => ({ language, key, text })),
  ),
  ...Object.entries(substitutes as Record<string, Table>).flatMap(([language, table]) =>
    Object.entries(table).map(([key, text]) => ({ language, key, text })),
  ),
].filter(({ text }) => text !== '');

/**
 * Sorted, because languages may order placeholders differently. Repeats are kept, so a placeholder
 * used twice in one language must appear twice in the others.
 */
const placeholdersOf = (text: string) => [...text.matchAll(/%[1-4]\$s/g)].map(String).sort();
const keyMissingInGerman = 'ParcelReturn.ParcelTracking.RemoveParcelConfirmationDialog.Title.COPY';

it('has the same keys in the same order in every language', () => {
  const keys = Object.keys(nl);
  expect(Object.keys(en)).toEqual(keys);
  expect(Object.keys(fr)).toEqual(keys);
  // German may lack this one key only; adding it there makes this expectation fail.
  expect(Object.keys(de)).toEqual(keys.filter((key) => key !== keyMissingInGerman));
});

it('has the same placeholders in every language', () => {
  const differing = texts.filter(({ key, text }) => {
    const others = texts.filter((other) => other.key === key);
    // The first text with the key is the reference. The list includes the text itself, so a key
    // with a single text passes.
    return String(placeholdersOf(text)) !== String(placeholdersOf(others[0]?.text ?? ''));
  });
  expect(differing).toEqual([]);
});

it('has balanced Markdown and colour markers', () => {
  const open = texts.filter(({ text }) => {
    // Escaped characters go first, so that an escaped asterisk does not count as a marker.
    const plain = text.replace(/\\./g, '');
    const markers = plain.match(/\*\*|__|#\([^\s()]*\)/g) ?? [];
    // The same marker opens and closes, so each must occur an even number of times: "**a** __b" is
    // reported for its single "__".
    const odd = new Set(markers.filter((one) => markers.filter((m) => m === one).length % 2 === 1));
    return odd.size > 0;
  });
  expect(open).toEqual([]);
});

it('has substitutes only for empty translations', () => {
  // A substitute is read only when the translation is an empty string, so one for a filled or
  // absent key would never show.
  const unused = Object.entries(substitutes as Record<string, Table>).flatMap(([language, table]) =>
    Object.keys(table).filter((key) => tables[language]?.[key] !== ''),
  );
  expect(unused).toEqual([]);
});

it.each(Object.keys(tables))('can label the set-up buttons of both nudges in %s', (language) => {
  const buttons = texts.filter(
    (text) => text.language === language && text.key.endsWith('SetupButtonText.COPY'),
  );
  // Empty texts are not in the list, so a blank label without a substitute lowers the count.
  expect(buttons).toHaveLength(2);
});

it('has a no-break space before French punctuation, except in approved copy', () => {
  // The pattern starts with an ordinary space, which a no-break space does not match.
  const breakable = texts.filter(({ language, text }) => language === 'fr' && / [?!:;]/.test(text));
  expect(breakable.map(({ key }) => key)).toEqual([
    'Entry.SelectCountry.Header.Title.COPY',
    'Checkout.PaymentStatus.UnknownStatusDialog.RetryButton.COPY',
  ]);
});
