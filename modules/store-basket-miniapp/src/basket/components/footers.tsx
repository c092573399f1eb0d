/*
 * Provides two closing rows for the basket list: payment information that depends on the locale,
 * and the deadline for adding articles to a delivery. The payment row takes its note from a table,
 * or shows logos for the French locale. The deadline is worded relative to the current day at the
 * time of rendering. Both rows keep their margins even when they have nothing to show.
 */
import { DateTimeFormatterImpl, isToday, isTomorrow, isWithinWeek } from 'lumtor-store-app-kit';
import { Locale, type TextKey, type Translate, useLocalization } from 'lumtor-store-core';
import { Body1, Body2, Color, Image, Subtitle1 } from 'lumtor-store-design-system';
import { Platform, StyleSheet, View } from 'react-native';
import { type AppAssetKey, Asset } from '../../assets';
import type { DeliverySlot } from '../../viewModel/BasketViewModel';
import { FOOTER_MARGIN } from '../itemHeights';

/**
 * Partial, because a locale may have no note. The lookup then gives `undefined` and the card is
 * left out.
 */
const paymentNotes: Partial<
  Record<Locale, { image: AppAssetKey; subtitle: TextKey; title: TextKey }>
> = {
  [Locale.de_DE]: {
    image: 'lock',
    title: 'Basket.EditBasket.PaymentMethodsSection.SecurePaymentTitle.COPY',
    subtitle: 'Basket.EditBasket.PaymentMethodsSection.SecurePaymentSubtitle.COPY',
  },
  [Locale.nl_NL]: {
    image: 'ideal',
    title: 'Basket.EditBasket.PaymentMethodsSection.IdealPaymentTitle.COPY',
    subtitle: 'Basket.EditBasket.PaymentMethodsSection.IdealPaymentSubtitle.COPY',
  },
};

/** Tells a new customer how payment works in their market. */
export const PaymentMethodsFooter = () => {
  const { l10n, locale } = useLocalization();
  const note = paymentNotes[locale];
  // Depends on the platform, but is drawn for `fr_FR` only.
  const logos = Asset(Platform.OS === 'ios' ? 'paymentMethodsApple' : 'paymentMethods');

  return (
    <View style={styles.footer}>
      {note && (
        <View style={[styles.card, styles.note]}>
          <View style={styles.noteTexts}>
            <Subtitle1>{l10n(note.title)}</Subtitle1>
            <Body2 style={styles.subtitle}>{l10n(note.subtitle)}</Body2>
          </View>
          <Image
            imageConfiguration={{ resizeMode: 'contain', source: Asset(note.image) }}
            style={styles.noteImage}
          />
        </View>
      )}
      {locale === Locale.fr_FR && (
        <View style={[styles.card, styles.methods]}>
          <Subtitle1>
            {l10n('Basket.EditBasket.PaymentMethodsSection.PaymentMethodsTitle.COPY')}
          </Subtitle1>
          <Image
            imageConfiguration={{ resizeMode: 'contain', source: logos }}
            style={styles.logos}
          />
        </View>
      )}
    </View>
  );
};

/**
 * Today and tomorrow have texts of their own, and other dates become a weekday name. That name is
 * ambiguous for distant dates, so the caller shows no text for a delivery beyond the week.
 */
const formatDeliverySlotDate = (date: string, l10n: Translate): string => {
  if (isToday(date)) return l10n('Generic.DateTime.Today.Value.COPY');
  if (isTomorrow(date)) return l10n('Generic.DateTime.Tomorrow.Value.COPY');
  return DateTimeFormatterImpl.getInstance().format(date, 'dddd');
};

/**
 * A delivery tomorrow gets a text with just the cut-off time and the delivery day. A later one
 * also names the cut-off day: on a Monday, a Thursday window with a cut-off on Wednesday at 22:00
 * passes Wednesday, 22:00 and Thursday, in that order. The order must match the placeholders of
 * the text.
 */
const getDeadlineText = ({ cutOffTime, windowStart }: DeliverySlot, l10n: Translate) => {
  const deliveryDay = formatDeliverySlotDate(windowStart, l10n);
  const time = DateTimeFormatterImpl.getInstance().format(cutOffTime, 'HH:mm');
  if (isTomorrow(windowStart)) {
    return l10n('Basket.EditBasket.AddToDeliveryTodaySection.Title.COPY', time, deliveryDay);
  }
  // The tomorrow case has returned by now. Without a text, the footer renders as an empty frame.
  if (!isWithinWeek(windowStart)) return undefined;
  const cutOffDay = formatDeliverySlotDate(cutOffTime, l10n);
  return l10n(
    'Basket.EditBasket.AddToDeliveryLaterSection.Title.COPY',
    cutOffDay,
    time,
    deliveryDay,
  );
};

/** Says until when articles can be added to an ongoing delivery. */
export const AddToDeliveryFooter = ({ slot }: { slot: DeliverySlot }) => {
  const text = getDeadlineText(slot, useLocalization().l10n);
  return (
    <View style={styles.footer}>{!!text && <Body1 style={styles.deadline}>{text}</Body1>}</View>
  );
};

const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    borderColor: Color.Grey1,
    borderRadius: 8,
    borderWidth: 1,
    marginHorizontal: 8,
    padding: 16,
  },
  deadline: { color: Color.Grey4, marginHorizontal: 24, textAlign: 'center' },
  // With the frame of the checkout button, 16 points remain above the button.
  footer: { marginBottom: 8, marginTop: FOOTER_MARGIN },
  logos: { height: 28, width: 200 },
  methods: { gap: 8 },
  note: { flexDirection: 'row', gap: 16 },
  noteImage: { height: 40, width: 40 },
  noteTexts: { flex: 1, gap: 2 },
  subtitle: { color: Color.Grey3 },
});
