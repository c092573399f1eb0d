import { RepositoryProviderImpl } from 'lumtor-store-core';
import {
  type CacheArticles,
  type LumtorPageRepository,
  LumtorPageRepositoryImpl,
} from './LumtorPageRepositoryImpl';

export interface LumtorPageRepositoryProvider {
  readonly lumtorPageRepository: LumtorPageRepository;
}

export class LumtorPageRepositoryProviderImpl implements LumtorPageRepositoryProvider {
  private static instance?: LumtorPageRepositoryProviderImpl;

  /** Only the first call's callback is used. */
  static getInstance(cacheArticles: CacheArticles): LumtorPageRepositoryProviderImpl {
    LumtorPageRepositoryProviderImpl.instance ??= new LumtorPageRepositoryProviderImpl(
      cacheArticles,
    );
    return LumtorPageRepositoryProviderImpl.instance;
  }

  private repository?: LumtorPageRepository;

  private constructor(private readonly cacheArticles: CacheArticles) {}

  /** Created at first use: stores ask for the provider at start-up. */
  get lumtorPageRepository(): LumtorPageRepository {
    this.repository ??= RepositoryProviderImpl.getInstance().createRepository(
      (networkClient) => new LumtorPageRepositoryImpl(networkClient, this.cacheArticles),
    );
    return this.repository;
  }
}
