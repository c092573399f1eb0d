/*
 * Checks that virtual timeouts hold still during tracked I/O, and that untracked Node timers still
 * get real time.
 */
import { setTimeout as sleep } from 'node:timers/promises';
import { Clock } from './Clock';

const createClock = () =>
  new Clock((error) => {
    throw error;
  });

test('a virtual timeout does not fire while tracked I/O is pending', async () => {
  const clock = createClock();
  const timeout = new Promise((resolve) => clock.setTimeout(() => resolve('timeout'), 1));
  const response = clock.waitFor(sleep(50, 'response'));
  expect(await clock.runUntil(Promise.race([timeout, response]))).toBe('response');
});

test('runUntil waits for a Node timer that outlasts the virtual deadline', async () => {
  // Virtual time passes 100 ms almost at once, so the 200 ms sleep settles during the real-time
  // waiting.
  expect(await createClock().runUntil(sleep(200, 'done'), 100)).toBe('done');
});
