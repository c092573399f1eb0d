import { scrubSecrets, scrubStack, stripQueries } from './scrub';

it.each([
  ['Request failed with status code 401', 'Request failed with status code 401'],
  ['Cannot read property "id" of undefined', 'Cannot read property "id" of undefined'],
  [
    'No page at https://shop.test/reset?token=abc#x, sorry',
    'No page at https://shop.test/reset sorry',
  ],
  ['Unknown customer jan+shop@mail.test', 'Unknown customer …'],
  ['Refused card 4111 1111-1111 1111.', 'Refused card ….'],
  ['Call +31612345678', 'Call +…'],
  ['Bad token eyJhbGciOiJIUzI1NiJ9.eyJzdWIiOiIxMjM0In0', 'Bad token …'],
  ['Uncaught {"password":"secret"}', 'Uncaught …'],
  [
    `Unexpected token 'x', ..."word":"secret"x" is not valid JSON`,
    `Unexpected token 'x', ...… is not valid JSON`,
  ],
  ['Missing updateNetworkSessionNative handler', 'Missing updateNetworkSessionNative handler'],
])('scrubs %j to %j', (message, reported) => {
  expect(scrubSecrets(message)).toBe(reported);
});

it.each([
  ['a base64 image', `data:image/png;base64,${'iVBORw0KGgo'.repeat(40_000)}`],
  ['many numbers', '12 '.repeat(150_000)],
  ['many links', 'a://b?c '.repeat(50_000)],
  ['many brackets', '[ '.repeat(200_000)],
])('stays fast on a message with %s', (_title, text) => {
  const message = `No file ${text}`;
  const start = performance.now();
  scrubSecrets(message);
  scrubStack(`Error: ${message}\n    at pay (index.js:1:2)`, message);
  expect(performance.now() - start).toBeLessThan(300);
});

it.each([
  'jan.jansen@mail.test',
  '4111 1111 1111 1111',
  'eyJhbGciOiJIUzI1NiJ9eyJzdWIiOiIxMjM0In0 3',
  'https://shop.test/reset?token=secret',
  '{ "password": "secret" }',
  `Unexpected token 's', "secret word" is not valid JSON`,
])('a long message keeps no part of %j, wherever it is cut', (secret) => {
  for (let position = 9940; position <= 10_000; position++) {
    const message = `${'ab '.repeat(5000).slice(0, position - 1)} ${secret}${' cd'.repeat(2000)}`;
    const line = '    at pay (index.js:1:2)';
    const texts = [scrubSecrets(message), scrubStack(`Error: ${message}\n${line}`, message)];
    expect(texts.map((text) => /jan|\d{2}|eyJ|secret/.exec(text)?.[0])).toEqual([
      undefined,
      undefined,
    ]);
    expect(texts[1]?.endsWith(line)).toBe(true);
  }
});

it('keeps file, line and column in a stack trace', () => {
  const line = '    at pay (https://shop.test/index-3f2a1bc94d5e6f708192a3b4.js?dev=true:12:34)';
  expect(stripQueries(line)).toBe(line.replace('?dev=true', ''));
  expect(scrubStack(`Error: No a@b.test\n${line}`, 'No a@b.test')).toBe(
    `Error: No …\n${line.replace('?dev=true', '')}`,
  );
});
