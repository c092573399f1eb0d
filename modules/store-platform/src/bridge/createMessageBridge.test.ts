import { createMemoryTransports } from './createMemoryTransports';
import { createMessageBridge } from './createMessageBridge';

const createBridges = () => {
  const transports = createMemoryTransports();
  return {
    system: createMessageBridge(transports.system),
    host: createMessageBridge(transports.host),
  };
};

const flushPromises = () => new Promise((resolve) => setImmediate(resolve));

describe('events', () => {
  it('reach every listener as copies, even if one listener throws', async () => {
    const { system, host } = createBridges();
    const received: unknown[] = [];
    const consoleError = jest.spyOn(console, 'error').mockImplementation(() => undefined);
    host.listen('price', () => {
      throw new Error('broken');
    });
    host.listen('price', (payload) => received.push(payload));
    const sent = { cents: 250 };
    system.emit('price', { data: sent });
    sent.cents = 0;
    system.emit('price');
    await flushPromises();
    expect(received).toEqual([{ cents: 250 }, undefined]);
    expect(consoleError).toHaveBeenCalledTimes(2);
    consoleError.mockRestore();
  });

  it('skip an unsubscribed listener; unsubscribing without a handle is a no-op', async () => {
    const { system, host } = createBridges();
    const listener = jest.fn();
    host.stopListening(host.listen('price', listener));
    host.stopListening(undefined);
    system.emit('price', { data: 1 });
    await flushPromises();
    expect(listener).not.toHaveBeenCalled();
  });

  it('skip listeners that were removed or added during dispatch', async () => {
    const { system, host } = createBridges();
    const other = jest.fn();
    host.listen('price', () => {
      host.stopListening(second);
      host.listen('price', other);
    });
    const second = host.listen('price', other);
    system.emit('price');
    await flushPromises();
    expect(other).not.toHaveBeenCalled();
  });
});

describe('requests', () => {
  it("resolve with the handler's response", async () => {
    const { system, host } = createBridges();
    host.handle('double', async (payload) => Number(payload) * 2);
    await expect(system.send('double', { data: 21 })).resolves.toBe(42);
  });

  it('reject without a handler, and with the message of a handler that fails', async () => {
    const { system, host } = createBridges();
    host.handle('fails', () => Promise.reject(new Error('no session')));
    host.handle('throws', () => {
      throw new Error('no way');
    });
    await expect(system.send('unknown', { data: 1 })).rejects.toThrow('No handler');
    await expect(system.send('fails', { data: 1 })).rejects.toThrow('no session');
    await expect(system.send('throws', { data: 1 })).rejects.toThrow('no way');
  });

  it('cause no unhandled rejection when the caller ignores them', async () => {
    const { system } = createBridges();
    void system.send('unknown', { data: 1 });
    // An unhandled rejection would fail the run.
    await flushPromises();
  });

  it('time out when the host does not respond', async () => {
    jest.useFakeTimers();
    const { system, host } = createBridges();
    host.handle('silent', () => new Promise(() => undefined));
    const usual = expect(system.send('silent', { data: 1 })).rejects.toThrow('10000 ms');
    const short = expect(system.send('silent', { data: 1, timeout: 50 })).rejects.toThrow('50 ms');
    await jest.advanceTimersByTimeAsync(50);
    await short;
    await jest.advanceTimersByTimeAsync(9950);
    await usual;
    jest.useRealTimers();
  });
});

it('tells the other side once when it is ready', async () => {
  const { system, host } = createBridges();
  const listener = jest.fn();
  host.onReady(listener);
  await flushPromises();
  expect(listener).not.toHaveBeenCalled();
  system.sendReady();
  await flushPromises();
  expect(listener).toHaveBeenCalledTimes(1);
});

describe('the wire format', () => {
  it('is JSON in both directions', async () => {
    const posted: unknown[] = [];
    let fromHost = (_json: string): void => undefined;
    const system = createMessageBridge({
      post: (json) => posted.push(JSON.parse(json)),
      onMessage: (listener) => {
        fromHost = listener;
      },
    });
    system.emit('ready');
    const response = system.send('name', { data: 'x' });
    const { id } = posted[1] as { id: number };
    expect(posted).toEqual([
      { kind: 'event', name: 'ready' },
      { kind: 'request', id, name: 'name', data: 'x' },
    ]);
    fromHost(JSON.stringify({ kind: 'answer', id, data: 'Ada' }));
    await expect(response).resolves.toBe('Ada');

    system.handle('locale', async (payload) => `${payload}!`);
    fromHost(JSON.stringify({ kind: 'request', id: 7, name: 'locale', data: 'de' }));
    await flushPromises();
    expect(posted[2]).toEqual({ kind: 'answer', id: 7, data: 'de!' });
  });

  it('drops a malformed message without throwing or logging its content', async () => {
    const consoleError = jest.spyOn(console, 'error').mockImplementation(() => undefined);
    let fromHost = (_json: string): void => undefined;
    createMessageBridge({
      post: jest.fn(),
      onMessage: (listener) => {
        fromHost = listener;
      },
    });
    fromHost('{"token": "secret"');
    fromHost('null');
    expect(consoleError.mock.calls).toEqual([[expect.not.stringContaining('secret')]]);
    consoleError.mockRestore();
  });
});
