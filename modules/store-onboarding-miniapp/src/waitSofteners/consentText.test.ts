import { decodeConsentText } from './consentText';

const text = 'Grüße, idées **&** 💌';

test.each([
  [{ 'text/plain': Buffer.from(text).toString('base64') }, text],
  [{ 'text/html': 'PGI+PC9iPg==' }, ''],
  [{ 'text/plain': 'not Base64!' }, ''],
  [undefined, ''],
])('%j reads "%s"', (formattedContent, expected) => {
  expect(decodeConsentText({ formattedContent, id: '', textId: '', textLocale: '' })).toBe(
    expected,
  );
});
