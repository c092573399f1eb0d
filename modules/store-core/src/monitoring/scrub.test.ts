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

it('stays fast on a message with a large base64 image', () => {
  const start = performance.now();
  scrubSecrets(`No file data:image/png;base64,${'iVBORw0KGgo'.repeat(20_000)}`);
  expect(performance.now() - start).toBeLessThan(1000);
});

it('keeps file, line and column in a stack trace', () => {
  const line = '    at pay (https://shop.test/index-3f2a1bc94d5e6f708192a3b4.js?dev=true:12:34)';
  expect(stripQueries(line)).toBe(line.replace('?dev=true', ''));
  expect(scrubStack(`Error: No a@b.test\n${line}`, 'No a@b.test')).toBe(
    `Error: No …\n${line.replace('?dev=true', '')}`,
  );
});
