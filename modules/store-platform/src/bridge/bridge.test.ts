/*
 * Exercises the message bridge in two settings: two ends joined by a line in memory, and a single
 * end on a native line whose host is played by the test. In the paired tests the messages start at
 * the system end, and the host end listens or answers. Delivery is asynchronous, so a test awaits
 * the answer or calls `settled` before it checks the outcome.
 */
import { createBridgeEnd } from './createBridgeEnd';
import { createMemoryLine } from './createMemoryLine';
import { createNativeLine } from './createNativeLine';

/**
 * Creates a new line for each test, so that no listener or handler carries over.
 */
const pair = () => {
  const line = createMemoryLine();
  return { system: createBridgeEnd(line.system), host: createBridgeEnd(line.host) };
};

/**
 * Resolves in a later turn of the event loop, after the promise callbacks that are already queued
 * and those that they queue in turn.
 */
const settled = () => new Promise((resolve) => setImmediate(resolve));

describe('events', () => {
  it('reach every listener as copies, also when one of them throws', async () => {
    const { system, host } = pair();
    const heard: unknown[] = [];
    const complaint = jest.spyOn(console, 'error').mockImplementation(() => undefined);
    host.listen('price', () => {
      throw new Error('broken');
    });
    host.listen('price', (payload) => heard.push(payload));
    const sent = { cents: 250 };
    system.emit('price', { data: sent });
    // Changed after the sending: the host must still hear 250, so the payload has to be copied by
    // the time `emit` returns.
    sent.cents = 0;
    system.emit('price');
    await settled();
    expect(heard).toEqual([{ cents: 250 }, undefined]);
    // One report for each of the two events, since the broken listener throws both times.
    expect(complaint).toHaveBeenCalledTimes(2);
    complaint.mockRestore();
  });

  it('pass a listener that has stopped, and nobody minds a missing handle', async () => {
    const { system, host } = pair();
    const listener = jest.fn();
    host.stopListening(host.listen('price', listener));
    host.stopListening(undefined);
    system.emit('price', { data: 1 });
    await settled();
    expect(listener).not.toHaveBeenCalled();
  });

  it('pass a listener that the one before it has stopped, and one that it has started', async () => {
    const { system, host } = pair();
    const other = jest.fn();
    // While the event is being delivered, this listener removes the second one and adds a third.
    // `other` plays both of them, so a single assertion covers the two cases. `second` may be
    // named before its declaration because the listener first runs after the `emit` below.
    host.listen('price', () => {
      host.stopListening(second);
      host.listen('price', other);
    });
    const second = host.listen('price', other);
    system.emit('price');
    await settled();
    expect(other).not.toHaveBeenCalled();
  });
});

describe('requests', () => {
  it('bring back the answer of the other side', async () => {
    const { system, host } = pair();
    host.handle('double', async (payload) => Number(payload) * 2);
    await expect(system.send('double', { data: 21 })).resolves.toBe(42);
  });

  it('fail at once without a handler, and with the words of a failing one', async () => {
    const { system, host } = pair();
    host.handle('fails', () => Promise.reject(new Error('no session')));
    // Throws before there is a promise, unlike the handler above. The sender must see a rejection
    // either way.
    host.handle('throws', () => {
      throw new Error('no way');
    });
    await expect(system.send('unknown', { data: 1 })).rejects.toThrow('Nobody handles');
    await expect(system.send('fails', { data: 1 })).rejects.toThrow('no session');
    await expect(system.send('throws', { data: 1 })).rejects.toThrow('no way');
  });

  it('may fail unheard', async () => {
    const { system } = pair();
    void system.send('unknown', { data: 1 });
    // An unhandled rejection would fail the run.
    await settled();
  });

  it('end after their time-out when the host stays silent', async () => {
    jest.useFakeTimers();
    const { system, host } = pair();
    host.handle('silent', () => new Promise(() => undefined));
    // The expectations are attached before the clock moves, so the rejections are already handled
    // when they occur. Without a `timeout` the limit is 10000 ms.
    const usual = expect(system.send('silent', { data: 1 })).rejects.toThrow('10000 ms');
    const short = expect(system.send('silent', { data: 1, timeout: 50 })).rejects.toThrow('50 ms');
    await jest.advanceTimersByTimeAsync(50);
    await short;
    // 50 + 9950 reaches the default limit of 10000 ms.
    await jest.advanceTimersByTimeAsync(9950);
    await usual;
    // `settled` depends on the real `setImmediate` in the tests that follow.
    jest.useRealTimers();
  });
});

describe('on a phone', () => {
  it('speaks JSON texts with the native module', async () => {
    const posted: unknown[] = [];
    // Replaced by the listener that the line registers; calling it then plays a message from the
    // host.
    let fromHost = (_text: string): void => undefined;
    const system = createBridgeEnd(
      createNativeLine(
        { post: (text) => posted.push(JSON.parse(text)) },
        {
          addListener: (_event, listener) => {
            fromHost = listener;
          },
        },
      ),
    );
    // An event that happens to be named "ready" must travel as an ordinary event, not as the
    // message of kind "ready".
    system.emit('ready');
    const answer = system.send('name', { data: 'x' });
    // Read from the posted request at index 1, after the event, because the answer must carry the
    // same ID to be matched.
    const { id } = posted[1] as { id: number };
    expect(posted).toEqual([
      { kind: 'event', name: 'ready' },
      { kind: 'request', id, name: 'name', data: 'x' },
    ]);
    fromHost(JSON.stringify({ kind: 'answer', id, data: 'Ada' }));
    await expect(answer).resolves.toBe('Ada');

    system.handle('locale', async (payload) => `${payload}!`);
    // The opposite direction: the answer has to repeat the host's own ID, 7.
    fromHost(JSON.stringify({ kind: 'request', id: 7, name: 'locale', data: 'de' }));
    await settled();
    expect(posted[2]).toEqual({ kind: 'answer', id: 7, data: 'de!' });
  });
});
