import type { Epic } from 'lumtor-store-app-kit';
import { ShoppingApi } from 'lumtor-store-basket';
import type { CartSliceState } from 'lumtor-store-core';
import { PageAnalyticsHelper } from '../analytics';
import {
  type LumtorPageRepositoryProvider,
  LumtorPageRepositoryProviderImpl,
} from '../repositories';
import { defaultStateStorage, type ObservableStateStorage } from '../stores';
import type { PagePlatformState } from './pagePlatformSlice';

/** What the state of a store that hosts pages must include. */
export interface PageHostState {
  cartState: CartSliceState;
  pagePlatformState: PagePlatformState;
}

export interface PagePlatformDependencies {
  lumtorPageRepositoryProvider: LumtorPageRepositoryProvider;
  analyticsHelper: Pick<PageAnalyticsHelper, 'trackStructuredEvent'>;
  stateStorage: ObservableStateStorage;
}

export type PageEpic = Epic<PageHostState, PagePlatformDependencies>;

const cacheArticlesInPage = (articles: string) => ShoppingApi.events().emitCacheArticles(articles);

/** The singletons that the page epics depend on, for every store that hosts pages. */
export const pagePlatformDependencies = () => ({
  lumtorPageRepositoryProvider: LumtorPageRepositoryProviderImpl.getInstance(cacheArticlesInPage),
  analyticsHelper: PageAnalyticsHelper.getInstance(),
  stateStorage: defaultStateStorage,
});
