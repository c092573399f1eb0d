import type { Texts } from '../texts';

/** A placeholder for one of the native host's own pages. It shows what it was opened with. */
export interface HostPage {
  kind: keyof Texts['pages'];
  details: Partial<Record<keyof Texts['details'], string>>;
  /** Of a paid order. */
  orderId?: string;
  /** Offered as a link that opens in a new window. */
  externalUrl?: string;
  /** Makes the page ask for a one-time code. It closes once this resolves. */
  submitCode?: (code: string) => Promise<void>;
  /** A payment provider's page, shown in a frame. */
  embeddedUrl?: string;
}

const pagesByLink = [
  [/delivery-detail/, 'delivery'],
  [/deliveries-list/, 'deliveries'],
  [/slot/, 'slots'],
] as const;

export const pageForLink = (link: string): HostPage => {
  if (/^https?:/i.test(link)) return { kind: 'link', details: { link }, externalUrl: link };
  const kind = pagesByLink.find(([pattern]) => pattern.test(link))?.[1] ?? 'link';
  return { kind, details: { link } };
};
