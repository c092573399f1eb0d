/*
 * Turns the items of the provider into flights and ends each of them after the animation time. The
 * epics form a chain: the first mount starts the subscription, an item becomes `onArticleAdd`, and
 * that leads to `onArticleAnimationFinished` 450 ms later.
 */
import { combineEpics } from 'lumtor-store-app-kit';
import { delay, exhaustMap, filter, map } from 'rxjs';
import type { AppEpic } from '../store';
import { FLYING_TO_BASKET_ANIMATION_DURATION, flyToBasketSlice } from './flyToBasketSlice';

const { onArticleAdd, onArticleAnimationFinished, onComponentDidMount } = flyToBasketSlice.actions;

/** Subscribes at the first mount only, so that a remount does not replay the last flight. */
export const onComponentDidMountEpic: AppEpic = (action$, _state$, { flyToBasketProvider }) =>
  action$.pipe(
    filter(onComponentDidMount.match),
    exhaustMap(() => flyToBasketProvider.subject),
    map((item) => onArticleAdd(item)),
  );

/**
 * `delay` shifts each action separately, so overlapping flights end in their own time.
 */
export const onArticleAddEpic: AppEpic = (action$) =>
  action$.pipe(
    filter(onArticleAdd.match),
    delay(FLYING_TO_BASKET_ANIMATION_DURATION),
    map(({ payload }) => onArticleAnimationFinished(payload.createdTime)),
  );

export const flyToBasketEpics = combineEpics(onComponentDidMountEpic, onArticleAddEpic);
