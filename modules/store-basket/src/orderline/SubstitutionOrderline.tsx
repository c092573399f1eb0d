/*
 * Stacks a refunded article and the articles that replaced it as rows in one column. Position
 * decides how a row looks: the first is greyed out and has the price, the later ones take the
 * substitute colours and title and go without a price. An arrow cut in two halves joins the first
 * two rows, so the array has to start with the refunded article.
 */
import { useLocalization } from 'lumtor-store-core';
import { Color, Icon } from 'lumtor-store-design-system';
import { StyleSheet, View } from 'react-native';
import { type OrderlineViewModel, resolveOrderLineAccessibilityProps } from '../orderlineModels';
import { Orderline, type OrderlineProps } from './Orderline';

const styles = StyleSheet.create({
  arrowHalf: { height: 12, width: 24 },
  atBottom: { flex: 1, justifyContent: 'flex-end' },
  placeholder: { height: 12 },
});

/**
 * As high as an arrow half, so that both affixes of a row have content 12 high.
 */
const placeholder = <View style={styles.placeholder} />;

/** The two halves of the arrow meet at the border between the first two rows. */
const affixesByPosition: Pick<OrderlineProps, 'BottomCounterAffix' | 'TopCounterAffix'>[] = [
  {
    TopCounterAffix: placeholder,
    BottomCounterAffix: (
      <View style={styles.atBottom}>
        <Icon iconKey="arrowDownTopHalf" style={styles.arrowHalf} />
      </View>
    ),
  },
  {
    TopCounterAffix: <Icon iconKey="arrowDownBottomHalf" style={styles.arrowHalf} />,
    BottomCounterAffix: placeholder,
  },
];

interface SubstitutionOrderlineProps {
  /**
   * Goes to each row as `orderLineId`; the `orderLineId` of the view models is not read here.
   */
  id: string;
  /** The refunded article, then its substitutes. */
  orderLineViewModels: readonly OrderlineViewModel[];
}

export const SubstitutionOrderline = ({ id, orderLineViewModels }: SubstitutionOrderlineProps) => {
  const { l10n } = useLocalization();
  const substitutionTitle = l10n(
    'DeliveryOverview.DeliveryDetail.ArticleIssueResolutionSection.SubstitutionTitle.COPY',
  );

  return (
    <View>
      {orderLineViewModels.map((article, index) => {
        // `affixesByPosition` has two entries, so from the third row on its spread adds nothing: a
        // second substitute gets no arrow.
        const isRefunded = index === 0;
        // Replaces the subtitle of the view model in the spoken label as well as on screen.
        const subtitle = isRefunded ? '' : `#(GREEN1)${substitutionTitle}#(GREEN1)`;
        return (
          <Orderline
            key={article.articleId}
            {...resolveOrderLineAccessibilityProps({ ...article, subtitle }, false)}
            {...affixesByPosition[index]}
            articleId={article.articleId}
            counterColor={isRefunded ? Color.Grey2 : Color.Green1}
            counterQuantity={article.quantity}
            imageId={article.imageId}
            isImageOpaque={isRefunded}
            isPriceNegative={article.isPriceNegative}
            orderLineId={id}
            price={isRefunded ? article.price : undefined}
            priceColor={Color.Grey3}
            subtitle={subtitle}
            title={article.title}
            titleColor={isRefunded ? Color.Grey3 : Color.Grey5}
          />
        );
      })}
    </View>
  );
};
