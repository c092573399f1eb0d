/*
 * Reads the product list through one record description, which also yields the `Product` type, so
 * the two cannot drift apart.
 */
import { RepositoryProviderImpl, read } from 'lumtor-store-core';

const product = read.recordOf({
  id: read.text,
  imageId: read.text,
  name: read.text,
  unitQuantity: read.text,
  price: read.number,
  deposit: read.number,
});

export type Product = ReturnType<typeof product>;

export const fetchProducts = () =>
  RepositoryProviderImpl.getInstance()
    .networkClient.get('products')
    .pipe(read.answerOf(read.listOf(product)));
