import { type Cart, chosenSlot, type DeliverySlot } from '../cart';
import { formatDay, formatTimes } from '../formatDate';
import { formatPrice } from '../formatPrice';
import type { Locale } from '../sessions';
import { texts } from '../texts';
import { useStore } from '../useStore';
import styles from './SlotSelector.module.css';

interface SlotSelectorProps {
  cart: Cart;
  locale: Locale;
  onSelected: () => void;
}

export const SlotSelector = ({ cart, locale, onSelected }: SlotSelectorProps) => {
  const hostCart = useStore(cart);
  const { deliverySlots, ongoingDeliveries } = hostCart;
  const chosenId = chosenSlot(hostCart)?.slotId;
  const labels = texts[locale].slots;
  const dayOf = (slot: DeliverySlot) => formatDay(slot.windowStart, locale);

  const noteOf = ({ slotId, isAvailable, fee }: DeliverySlot) => {
    if (!isAvailable) return labels.full;
    if (ongoingDeliveries.some((delivery) => delivery.slotId === slotId)) return labels.ordered;
    return fee > 0 ? formatPrice(fee, locale) : labels.free;
  };

  if (deliverySlots.length === 0) return <p className={styles.days}>{labels.none}</p>;

  return (
    <div className={styles.days}>
      {[...new Set(deliverySlots.map(dayOf))].map((day) => (
        <fieldset key={day} className={styles.day}>
          <legend>{day}</legend>
          {deliverySlots
            .filter((slot) => dayOf(slot) === day)
            .map((slot) => (
              <button
                key={slot.slotId}
                type="button"
                className={styles.slot}
                aria-pressed={slot.slotId === chosenId}
                data-testid={`Host.Slot.${slot.slotId}`}
                disabled={!slot.isAvailable}
                onClick={() => {
                  cart.selectSlot(slot.slotId);
                  onSelected();
                }}
              >
                {formatTimes(slot.windowStart, slot.windowEnd, locale)}
                <span className={styles.note}>{noteOf(slot)}</span>
              </button>
            ))}
        </fieldset>
      ))}
    </div>
  );
};
