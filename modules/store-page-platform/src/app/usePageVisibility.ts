import { useLatestCallback } from 'lumtor-store-design-system';
import { useEffect, useLayoutEffect, useState } from 'react';
import { useDispatch } from 'react-redux';
import { EMPTY, Observable, Subject, switchMap } from 'rxjs';
import {
  createVisiblePageComponentsObservable,
  type VisibleComponent,
  type VisibleItemsReport,
} from '../analytics';
import type { PageContext } from '../context';
import { isSellingUnitTile } from '../document';
import type { ExpressionsParserContext } from '../expressions';
import { type PageView, pagePlatformSlice } from '../state';
import { type AnimatedImage, TileImageAnimator } from '../tile/TileImageAnimator';

interface Options extends Pick<PageContext, 'pageIsFocused' | 'parentAnalyticsContexts'> {
  view: PageView;
  parserContext: ExpressionsParserContext;
}

/** Plays an image until the subscription ends. */
const playImage = ({ animateImage }: AnimatedImage) => new Observable<never>(() => animateImage());

/** Follows what the page's lists show, for impressions and for the animated tile images. */
export const usePageVisibility = ({
  view,
  pageIsFocused,
  parentAnalyticsContexts,
  parserContext,
}: Options): Pick<PageContext, 'onVisibleItemsChanged' | 'tileImageAnimator'> => {
  const dispatch = useDispatch();
  const [tileImageAnimator] = useState(() => new TileImageAnimator(5000, 2000));
  const [reports$] = useState(() => new Subject<VisibleItemsReport>());

  const handleVisible = useLatestCallback((pageView: PageView, visible: VisibleComponent[]) => {
    const components = visible.map(({ component }) => component);
    tileImageAnimator.onVisibleTiles(components.filter(isSellingUnitTile).map(({ id }) => id));
    dispatch(
      pagePlatformSlice.actions.onVisiblePageComponentsChanged({
        ...pageView,
        visibleItems: visible.flatMap((entry) =>
          entry.wasPreviouslyVisible ? [] : entry.component,
        ),
        parentAnalytics: parentAnalyticsContexts.current,
        expressionsParserContext: parserContext,
      }),
    );
  });

  // A layout effect, so that it subscribes before the effects of the lists report.
  useLayoutEffect(() => {
    const subscription = createVisiblePageComponentsObservable(reports$).subscribe((visible) =>
      handleVisible(view, visible),
    );
    return () => subscription.unsubscribe();
  }, [reports$, handleVisible, view]);

  useEffect(() => {
    const subscription = pageIsFocused
      .pipe(
        switchMap((isFocused) =>
          isFocused ? tileImageAnimator.currentAnimatedImage$.pipe(switchMap(playImage)) : EMPTY,
        ),
      )
      .subscribe();
    return () => subscription.unsubscribe();
  }, [pageIsFocused, tileImageAnimator]);

  const onVisibleItemsChanged = useLatestCallback((report: VisibleItemsReport) =>
    reports$.next(report),
  );
  return { onVisibleItemsChanged, tileImageAnimator };
};
