import { isRecord } from '../bridge';
import type { NetworkSession, UserSession } from './sessions';

const networkFields = ['baseUrl', 'token', 'openConsentTopic', 'lumtorMetaInfo'] as const;

/** Answers without session headers send an empty record: what is missing stays as it was. */
export const mergeNetworkSession = (session: NetworkSession, update: unknown): NetworkSession => {
  if (!isRecord(update)) return session;
  const present = networkFields.filter((field) => typeof update[field] === 'string');
  return { ...session, ...Object.fromEntries(present.map((field) => [field, update[field]])) };
};

/** A login tells the id alone; the flags belong to the host. */
export const mergeUserSession = (
  session: UserSession | undefined,
  update: unknown,
): UserSession | undefined => {
  if (!isRecord(update) || typeof update.userId !== 'string') return session;
  const { userId, featureFlags } = update;
  return {
    userId,
    featureFlags: Array.isArray(featureFlags)
      ? featureFlags.map(String)
      : (session?.featureFlags ?? []),
  };
};
