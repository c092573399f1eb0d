import { arrayOf, format, type NetworkClient, parseResponse } from 'lumtor-store-core';
import type { GiftId } from 'lumtor-store-gifts';
import { map, type Observable } from 'rxjs';
import {
  type WaitlistIntro,
  WaitlistIntroSchema,
  type WaitlistPosition,
  WaitlistPositionSchema,
  type Wave,
  WaveSchema,
} from './waitlist';

const WaitlistPath = {
  Intro: 'waitlist/intro',
  Position: 'waitlist/position',
  SetWaitsoftener: 'waitlist/waves/%s/waitsofteners',
  Waves: 'waitlist/waves',
} as const;

const WaitlistParams = { ArticleId: 'article_id' } as const;

export class WaitlistRepositoryImpl {
  constructor(private readonly client: NetworkClient) {}

  intro(): Observable<WaitlistIntro> {
    return this.client
      .get(WaitlistPath.Intro)
      .pipe(parseResponse(WaitlistIntroSchema, 'GET waitlist/intro'));
  }

  /** Oldest first. */
  waves(): Observable<Wave[]> {
    return this.client
      .get(WaitlistPath.Waves)
      .pipe(parseResponse(arrayOf(WaveSchema), 'GET waitlist/waves'));
  }

  position(): Observable<WaitlistPosition> {
    return this.client
      .get(WaitlistPath.Position)
      .pipe(parseResponse(WaitlistPositionSchema, 'GET waitlist/position'));
  }

  setWaitsoftener(waveId: string, articleId: GiftId): Observable<void> {
    return this.client
      .post(format(WaitlistPath.SetWaitsoftener, waveId), {
        [WaitlistParams.ArticleId]: articleId,
      })
      .pipe(map(() => undefined));
  }
}
