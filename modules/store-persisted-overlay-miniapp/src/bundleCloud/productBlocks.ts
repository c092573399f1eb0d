// The blocks of the cloud's key visual, and how they are ranked from one cart to the next.

export interface PromoProduct {
  id: string;
  imageId: string;
}

export interface PromoProductBlock {
  /** Empty for an empty slot. */
  productId: string;
  /**
   * Positive for a product in the cart, 0 for an empty slot, negative for a bundle's missing
   * product. It moves away from 0 with each cart, so that earlier products stay in front.
   */
  rankingOrder: number;
  /** `disabled` if the product is not in the cart. */
  productBlockImage?: { imageId: string; disabled: boolean };
}

const emptySlot: PromoProductBlock = { productId: '', rankingOrder: 0 };

const toBlock = ({ id, imageId }: PromoProduct, rankingOrder: number): PromoProductBlock => ({
  productId: id,
  rankingOrder,
  productBlockImage: { imageId, disabled: rankingOrder < 0 },
});

/** Removes the first product with that id. Returns the index that it had, or -1. */
const take = (remaining: PromoProduct[], productId: string): number => {
  const index = remaining.findIndex(({ id }) => id === productId);
  if (index >= 0) remaining.splice(index, 1);
  return index;
};

/** `index` is negative if the block's product is not in the cart. */
export const updateProductBlockRanking = (ranking: number, index: number): number =>
  index >= 0 ? Math.max(ranking, 0) + 1 : Math.min(ranking, 0) - 1;

export const createUpdatedProductBlock = (block: PromoProductBlock, index: number) =>
  toBlock(
    { id: block.productId, imageId: block.productBlockImage?.imageId ?? '' },
    updateProductBlockRanking(block.rankingOrder, index),
  );

export const createProductsBlockArray = (total: number, products: PromoProduct[]) =>
  Array.from({ length: total }, (_, index) => {
    const product = products[index];
    return product ? toBlock(product, index + 1) : emptySlot;
  });

/** Only a slot that was already empty takes a new product. */
export const updateProductsBlockArray = (blocks: PromoProductBlock[], products: PromoProduct[]) => {
  const remaining = [...products];
  return blocks.map((block) => {
    const index = take(remaining, block.productId);
    if (index >= 0) return createUpdatedProductBlock(block, index);
    const product = block.productId ? undefined : remaining.shift();
    return product ? toBlock(product, 1) : emptySlot;
  });
};

export const createBundleProductsBlockArray = (
  bundleProducts: PromoProduct[],
  products: PromoProduct[],
) => {
  const remaining = [...products];
  return bundleProducts.map((product, position) => {
    const count = remaining.length;
    return toBlock(product, take(remaining, product.id) >= 0 ? count : -(position + 1));
  });
};

export const updateBundleProductsBlockArray = (
  blocks: PromoProductBlock[],
  products: PromoProduct[],
) => {
  const remaining = [...products];
  return blocks.map((block) => createUpdatedProductBlock(block, take(remaining, block.productId)));
};
