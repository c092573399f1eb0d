import * as v from 'valibot';
import { dateString } from '../bridge';
import { formatDay, formatTimes } from '../formatDate';
import { formatPrice } from '../formatPrice';
import { texts } from '../texts';
import styles from './OrderPage.module.css';
import mascot from './orderPaid.svg';
import { Placeholder } from './Placeholder';
import { TitleBar } from './TitleBar';
import { type PageProps, useResponse } from './useResponse';

const Order = v.object({
  deliveryId: v.string(),
  deliverySlot: v.object({ windowStart: dateString, windowEnd: dateString }),
  totalPrice: v.number(),
});

/** Thanks for a paid order. */
export const OrderPage = ({ orderId = '', ...props }: PageProps & { orderId?: string }) => {
  const { host, viewId } = props;
  const { locale } = host.sessions.get();
  const { back, order: labels, pages } = texts[locale];
  const [order] = useResponse(props, `cart/checkout/order/${encodeURIComponent(orderId)}`, Order);
  const isLoaded = order && order !== 'failed';

  return (
    <article className={styles.page}>
      <TitleBar back={{ label: back, onClick: () => host.closeView(viewId) }} />
      <div className={styles.content}>
        <img className={styles.mascot} src={mascot} alt="" />
        <h1 className={styles.title}>{pages.order.title}</h1>
        <p className={styles.text}>{pages.order.body}</p>
        {order === 'failed' ? null : (
          <dl className={styles.details}>
            <dt>{labels.delivery}</dt>
            <dd>
              {isLoaded ? (
                <>
                  <div>{formatDay(order.deliverySlot.windowStart, locale)}</div>
                  <div>
                    {formatTimes(
                      order.deliverySlot.windowStart,
                      order.deliverySlot.windowEnd,
                      locale,
                    )}
                  </div>
                </>
              ) : (
                <>
                  <Placeholder width={140} />
                  <br />
                  <Placeholder width={90} />
                </>
              )}
            </dd>
            <dt>{labels.total}</dt>
            <dd>{isLoaded ? formatPrice(order.totalPrice, locale) : <Placeholder width={60} />}</dd>
          </dl>
        )}
      </div>
      <button
        type="button"
        className={styles.open}
        onClick={() => {
          host.closeView(viewId);
          host.openLink(
            isLoaded ? `deliveries-list/delivery-detail;id=${order.deliveryId}` : 'deliveries-list',
          );
        }}
      >
        {labels.open}
      </button>
    </article>
  );
};
