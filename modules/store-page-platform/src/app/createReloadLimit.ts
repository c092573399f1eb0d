import { reportError } from 'lumtor-store-core';
import { MAX_CHAINED_REQUESTS } from 'lumtor-store-design-system';
import { isRunningAutomatically } from '../hooks';

/** A slot that waits this long, for example until the customer has scrolled on, starts anew. */
const PAUSE_MS = 1000;

/** Stops slots whose content, or whose callback, reloads them again as soon as they have loaded. */
export const createReloadLimit = () => {
  const chains = new Map<string, { reloads: number; lastEventAt: number }>();
  return {
    allowsReload: (suspenseId: string): boolean => {
      const now = Date.now();
      const chain = chains.get(suspenseId);
      const isChained = isRunningAutomatically() && chain && now - chain.lastEventAt < PAUSE_MS;
      const reloads = isChained ? chain.reloads + 1 : 0;
      chains.set(suspenseId, { reloads, lastEventAt: now });
      if (reloads === MAX_CHAINED_REQUESTS + 1) {
        reportError(
          new Error(`Slot "${suspenseId}" reloaded itself ${MAX_CHAINED_REQUESTS} times`),
        );
      }
      return reloads <= MAX_CHAINED_REQUESTS;
    },
    onLoaded: (suspenseId: string): void => {
      const chain = chains.get(suspenseId);
      if (chain) chain.lastEventAt = Date.now();
    },
  };
};
