/*
 * Lists returned containers as rows of a collapsible section and sums their prices for its header.
 * It keeps no state of its own: rows and total are derived from the same array on each render.
 * Prices of 25 and 15 give a total of 40, and an empty list gives 0.
 */
import { useLocalization } from 'lumtor-store-core';
import { AmountRow, ShoppingAccordion } from './ShoppingAccordion';

export interface ReturnedContainer {
  localizedName: string;
  /** In cents. */
  price: number;
}

export const ReturnedContainerAccordion = ({
  returnedContainers,
}: {
  returnedContainers: readonly ReturnedContainer[];
}) => {
  const { l10n } = useLocalization();
  return (
    <ShoppingAccordion
      body={returnedContainers.map(({ localizedName, price }, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: containers have no id, and names repeat
        <AmountRow amount={price} key={index} title={localizedName} />
      ))}
      headerTitle={l10n('DeliveryOverview.DeliveryDetail.ReturnedSection.DepositTitle.COPY')}
      totalPrice={returnedContainers.reduce((total, { price }) => total + price, 0)}
    />
  );
};
