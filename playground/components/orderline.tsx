/*
 * Shows the basket's order lines and deposit lists with fixed data: a single line, a cancelled
 * bundle, a substitution and two accordions. Nothing here holds state; the bundle and the
 * substitution draw on the same two view models, built by one helper.
 */
import {
  BundleOrderline,
  DepositAccordion,
  Orderline,
  type OrderlineViewModel,
  ReturnedContainerAccordion,
  SubstitutionOrderline,
} from 'lumtor-store-basket';
import { State } from './State';

/**
 * Fills in the view model fields the examples don't vary. The article id doubles as the image id,
 * and `orderLineId` is the same for each row, so only `articleId` tells two rows apart.
 */
const row = (articleId: string, title: string): OrderlineViewModel => ({
  analyticsContexts: [],
  articleId,
  hasAlternatives: false,
  imageId: articleId,
  isQuantityMutable: false,
  isUnavailable: false,
  orderLineId: 'line',
  quantity: 2,
  subtitle: '',
  title,
});

/**
 * The substitution example spreads this object again to add `isPriceNegative`, so the flag stays
 * out of the bundle example.
 */
const milk = { ...row('milk', 'Fettarme Milch'), price: 238 };
const bananas = { ...row('bananas', 'Bananen'), price: 238 };

export default () => (
  <>
    <State name="Orderline: a split count and a long subtitle">
      <Orderline
        counterIsMutable
        counterQuantity={12}
        imageId="milk"
        price={1428}
        splitCountLabel="1 von 2"
        subtitle="#(GREY3)12 Packungen zu je 1 Liter#(GREY3)"
        title="Haltbare laktosefreie Weidemilch"
      />
    </State>
    <State name="BundleOrderline: cancelled">
      <BundleOrderline id="line" isCancelled orderLineViewModels={[milk, bananas]} />
    </State>
    <State name="SubstitutionOrderline">
      <SubstitutionOrderline
        id="milk"
        orderLineViewModels={[{ ...milk, isPriceNegative: true }, bananas]}
      />
    </State>
    <State name="DepositAccordion, ReturnedContainerAccordion">
      <DepositAccordion
        deposits={[
          { type: 'BAG', value: 39, count: 2 },
          { type: 'DEFAULT', value: 25, count: 6 },
          { type: 'CRATE', value: 150, count: 1 },
        ]}
        hasDescriptions
        hasRecycleInfo
      />
      <ReturnedContainerAccordion returnedContainers={[{ localizedName: 'Tüten', price: 78 }]} />
    </State>
  </>
);
