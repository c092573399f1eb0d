/*
 * Fetches the tile wall document and lets it through only if its version and root component have
 * the expected shape; anything else becomes an error for the subscriber.
 */
import { isRecord, RepositoryProviderImpl, type ZMLRoot } from 'lumtor-store-core';
import { map, type Observable } from 'rxjs';

const isDocument = (answer: unknown): answer is ZMLRoot =>
  isRecord(answer) && typeof answer.zmlVersion === 'string' && isRecord(answer.component);

export const fetchWall = (): Observable<ZMLRoot> =>
  RepositoryProviderImpl.getInstance()
    .asyncZMLRepository.fetchZML('documents/tile-wall')
    .pipe(
      map((answer) => {
        if (isDocument(answer)) return answer;
        throw new Error('The answer is no document');
      }),
    );
