import { act, waitFor } from '@testing-library/react-native';
import { RepositoryProviderImpl } from 'lumtor-store-core';
import { delayWhen, dematerialize, materialize, ReplaySubject } from 'rxjs';

/**
 * Sends the next request to `path`, and keeps its response from the app until `release`. Unlike a
 * fault's `delay`, this does not depend on the machine's speed.
 */
export const holdResponse = (method: 'delete' | 'get' | 'post' | 'put', path: string) => {
  const clients = RepositoryProviderImpl.getInstance().createRepository(
    (api, _upload, publicApi) => [api, publicApi],
  );
  const released = new ReplaySubject<void>();
  const hold = jest.fn(() => released);
  const spies = clients.map((client) => {
    const send: typeof client.get = client[method].bind(client);
    return jest.spyOn(client, method).mockImplementation((...args: Parameters<typeof send>) => {
      if (args[0] !== path) return send(...args);
      for (const spy of spies) spy.mockRestore();
      // Errors too, which `delayWhen` alone would pass on.
      return send(...args).pipe(materialize(), delayWhen(hold), dematerialize());
    });
  });
  return {
    waitUntilHeld: () => waitFor(() => expect(hold).toHaveBeenCalled()),
    release: () => act(async () => released.next()),
  };
};
