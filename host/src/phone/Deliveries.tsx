/*
 * Shows the customer's deliveries and the details of one of them. Both pages get their data
 * through `useResponse`, and treat undefined as loading and `failed` as an error. A row in the
 * list opens a deep link, and the detail page reads the delivery id back out of that link. From
 * there the customer can rate, tip or complete a delivery, for which the delivery mini-app's
 * functions are called.
 */
import * as v from 'valibot';
import { dateString } from '../bridge';
import { formatDay } from '../formatDate';
import type { Host } from '../host';
import { deliverNow, openDeliveryRoot } from '../miniApps/delivery';
import { texts } from '../texts';
import styles from './Deliveries.module.css';
import { Placeholder } from './Placeholder';
import { type PageProps, useResponse } from './useResponse';

/**
 * The shape that both pages expect from the service. `rating` may be absent, which the stars treat
 * as 0.
 */
const Delivery = v.object({
  deliveryId: v.string(),
  status: v.picklist(['DELIVERED', 'UPCOMING']),
  date: dateString,
  rating: v.optional(v.number()),
  tippingAllowed: v.boolean(),
});
type Delivery = v.InferOutput<typeof Delivery>;

const Deliveries = v.array(Delivery);

/** Each star is two points of the rating. */
const stars = [1, 2, 3, 4, 5];

const Summary = ({ delivery, host }: { delivery: Delivery; host: Host }) => {
  const { locale } = host.sessions.get();
  return (
    <>
      <span className={styles.day}>{formatDay(delivery.date, locale)}</span>
      <span className={styles.note}>{texts[locale].deliveries[delivery.status]}</span>
    </>
  );
};

/** What the page shows until the first response. */
const PlaceholderRows = ({ count }: { count: number }) =>
  Array.from({ length: count }, (_, row) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: the rows are all alike
    <div key={row} className={styles.row}>
      <Placeholder width={150} />
    </div>
  ));

/**
 * Replaces the whole page with one sentence: `none` for an empty list, `unavailable` for a failed
 * request.
 */
const Notice = ({ host, text }: { host: Host; text: 'none' | 'unavailable' }) => (
  <p className={styles.page}>{texts[host.sessions.get().locale].deliveries[text]}</p>
);

export const DeliveryList = (props: PageProps) => {
  const { host } = props;
  const [deliveries] = useResponse(props, 'deliveries', Deliveries);
  if (deliveries === 'failed') return <Notice host={host} text="unavailable" />;
  // An empty list is truthy, so it needs its own check. While loading, `deliveries` is undefined
  // and the placeholder rows appear instead.
  if (deliveries?.length === 0) return <Notice host={host} text="none" />;
  return (
    <div className={styles.page}>
      {deliveries ? null : <PlaceholderRows count={3} />}
      {deliveries?.map((delivery) => (
        <button
          key={delivery.deliveryId}
          type="button"
          className={styles.row}
          data-testid={`Host.Delivery.${delivery.deliveryId}`}
          onClick={() => host.openLink(`deliveries-list/delivery-detail;id=${delivery.deliveryId}`)}
        >
          <Summary delivery={delivery} host={host} />
        </button>
      ))}
    </div>
  );
};

export const DeliveryDetail = ({ link = '', ...props }: PageProps & { link?: string }) => {
  const { host } = props;
  // `deliveries-list/delivery-detail;id=42` gives `42`. The match stops at the next semicolon, and
  // a link without an id gives an empty string.
  const deliveryId = /;id=([^;]*)/.exec(link)?.[1] ?? '';
  // Encoded so that a slash or question mark in the id can't change the path of the request.
  const path = `deliveries/${encodeURIComponent(deliveryId)}`;
  // Must stay above the early returns, because React needs the same hooks in the same order on
  // every render. `reload` runs after `deliverNow` whether that succeeds or fails, so the page
  // shows what the service has in either case.
  const [delivery, reload, setDelivery] = useResponse(props, path, Delivery);
  if (!delivery) {
    return (
      <div className={styles.page}>
        <PlaceholderRows count={2} />
      </div>
    );
  }
  if (delivery === 'failed') return <Notice host={host} text="unavailable" />;

  const labels = texts[host.sessions.get().locale].deliveries;
  // Opens the delivery root for this delivery. The extra props are spread last, so they would
  // override the state or the id.
  const open = (state: string, more = {}) => openDeliveryRoot(host, { state, deliveryId, ...more });

  return (
    <div className={styles.page}>
      <div className={styles.row}>
        <Summary delivery={delivery} host={host} />
      </div>
      {delivery.status === 'DELIVERED' ? (
        <fieldset className={styles.rating}>
          <legend>{labels.rate}</legend>
          {stars.map((star) => (
            <button
              key={star}
              type="button"
              aria-label={labels.stars(star)}
              className={styles.star}
              data-filled={star * 2 <= (delivery.rating ?? 0)}
              onClick={() => {
                // Updates the page's own copy, so that the stars match the choice behind the
                // feedback screen. The fourth star sets the rating to 8, which fills the stars
                // worth 2, 4, 6 and 8 but not the fifth, worth 10.
                setDelivery({ ...delivery, rating: star * 2 });
                // The feedback screen gets the same value on the ten-point scale, not the number
                // of stars.
                open('DELIVERY_FEEDBACK', { rating: star * 2 });
              }}
            >
              <svg viewBox="0 0 24 24" aria-hidden="true">
                <path d="M12 3l2.8 5.8 6.2.9-4.5 4.4 1.1 6.3-5.6-3-5.6 3 1.1-6.3L3 9.7l6.2-.9z" />
              </svg>
            </button>
          ))}
        </fieldset>
      ) : (
        <button
          type="button"
          className={styles.row}
          onClick={() => deliverNow(host, deliveryId).then(reload, reload)}
        >
          {labels.deliver}
        </button>
      )}
      {delivery.tippingAllowed ? (
        <button
          type="button"
          className={styles.row}
          onClick={() => open('RUNNER_TIPPING', { presentationMode: 'NAVIGATION_STACK' })}
        >
          {labels.tip}
        </button>
      ) : null}
    </div>
  );
};
