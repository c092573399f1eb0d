import { format, isRecord, type NetworkClient } from 'lumtor-store-core';
import { type Observable, tap } from 'rxjs';
import { stringifiedArticlesInPageComponent } from '../data';
import type { PageComponent, PageRequestParams } from '../document';

/** Receives the selling units of a response as JSON. */
export type CacheArticles = (articles: string) => void;

export interface LumtorPageRepository {
  /** Emits a page document, or the bare component of a suspense slot. The caller knows which. */
  retrieveLumtorPageData(pageId: string, requestParams?: PageRequestParams): Observable<unknown>;
}

export class LumtorPageRepositoryImpl implements LumtorPageRepository {
  constructor(
    private readonly networkClient: NetworkClient,
    private readonly cacheArticles: CacheArticles,
  ) {}

  retrieveLumtorPageData(pageId: string, requestParams?: PageRequestParams): Observable<unknown> {
    const path = format('pages/%s', pageId);
    const response =
      typeof requestParams === 'string'
        ? this.networkClient.get(`${path}?${requestParams}`)
        : this.networkClient.get(path, requestParams);
    return response.pipe(
      tap((document) => {
        const tree = isRecord(document) && 'body' in document ? document.body : document;
        this.cacheArticles(stringifiedArticlesInPageComponent(tree as PageComponent));
      }),
    );
  }
}
