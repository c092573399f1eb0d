/** One of the host's own pages; here it only names what it was asked for. */
export interface HostPage {
  title: string;
  about: string;
  details: readonly (readonly [name: string, value: string])[];
  /** Opens outside of the app. */
  link?: string;
}

/**
 * The first call fixes the texts, the second adds what one request brings. Details without a value
 * are left out: { From: '9:00', To: undefined } keeps only From.
 */
const page =
  (title: string, about: string) =>
  (details: Record<string, string | undefined>, link?: string): HostPage => ({
    title,
    about,
    details: Object.entries(details).flatMap(([name, value]) => (value ? [[name, value]] : [])),
    link,
  });

export const hostPages = {
  product: page('Product', 'The app shows everything about this product here.'),
  alternatives: page('Alternatives', 'The app shows here what can replace this product.'),
  slots: page('Delivery time', 'The customer picks a time for the delivery here.'),
  delivery: page('Your delivery', 'The app follows this delivery here.'),
  serverPage: page('Page', 'This page comes with the shopping mini-app.'),
  calendar: page('Calendar', 'The phone adds the delivery to the calendar here.'),
  link: page('Link', 'The app opens this link.'),
};

/**
 * The first match from the top wins, and a pattern may match anywhere in the target:
 * 'delivery-slots' misses /delivery-detail/ and gets the delivery time page through /slot/.
 */
const pageByPath = [
  [/delivery-detail/, hostPages.delivery],
  [/slot/, hostPages.slots],
  [/alternatives/, hostPages.alternatives],
  [/product|article/, hostPages.product],
] as const;

export const pageForLink = (target: string): HostPage => {
  if (/^https?:/i.test(target)) return hostPages.link({ Address: target }, target);
  // A target that fits no pattern still opens a page, the general one for links, which shows the
  // target.
  const [, named] = pageByPath.find(([path]) => path.test(target)) ?? [undefined, hostPages.link];
  return named({ Link: target });
};
