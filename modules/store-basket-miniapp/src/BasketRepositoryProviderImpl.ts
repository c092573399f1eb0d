/*
 * Creates one shared provider on first use, which exposes the cart repository obtained from the
 * core package's own `getInstance`.
 */
import { LegacyCartRepositoryImpl } from 'lumtor-store-core';

export class BasketRepositoryProviderImpl {
  private static instance?: BasketRepositoryProviderImpl;

  static getInstance(): BasketRepositoryProviderImpl {
    BasketRepositoryProviderImpl.instance ??= new BasketRepositoryProviderImpl();
    return BasketRepositoryProviderImpl.instance;
  }

  readonly cartRepository = LegacyCartRepositoryImpl.getInstance();
}
