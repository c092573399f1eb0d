import { reportError, SessionManager } from 'lumtor-store-core';
import { MAX_CHAINED_REQUESTS } from 'lumtor-store-design-system';
import { isRunningAutomatically } from '../hooks';

/** A slot that waits this long, for example until the customer has scrolled on, starts anew. */
const PAUSE_MS = 1000;

interface Chain {
  /** Not counting the first one. */
  reloads: number;
  lastEventAt: number;
  /** The latest reload that has to wait. */
  next?: () => void;
}

/**
 * Slows down slots whose content, or whose callback, reloads them again as soon as they have loaded.
 * They may be part of an endless list, so they must not stop.
 */
export const createReloadLimit = () => {
  const chains = new Map<string, Chain>();

  const reloadLater = (suspenseId: string, chain: Chain) => {
    const isSameCustomer = SessionManager.getInstance().captureCustomer();
    setTimeout(() => {
      const { next } = chain;
      chain.next = undefined;
      if (chains.get(suspenseId) === chain && isSameCustomer()) next?.();
    }, PAUSE_MS);
  };

  return {
    run: (suspenseId: string, reload: () => void): void => {
      const now = Date.now();
      const last = chains.get(suspenseId);
      const isChained = isRunningAutomatically() && last && now - last.lastEventAt < PAUSE_MS;
      const chain: Chain = isChained ? last : { reloads: 0, lastEventAt: now };
      if (isChained) chain.reloads++;
      chain.lastEventAt = now;
      chains.set(suspenseId, chain);
      if (chain.reloads <= MAX_CHAINED_REQUESTS) {
        reload();
        return;
      }
      if (chain.reloads === MAX_CHAINED_REQUESTS + 1) {
        reportError(
          new Error(`Slot "${suspenseId}" reloaded itself ${MAX_CHAINED_REQUESTS} times`),
        );
      }
      if (!chain.next) reloadLater(suspenseId, chain);
      chain.next = reload;
    },
    onLoaded: (suspenseId: string): void => {
      const chain = chains.get(suspenseId);
      if (chain) chain.lastEventAt = Date.now();
    },
  };
};
