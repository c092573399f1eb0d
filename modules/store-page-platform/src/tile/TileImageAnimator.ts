import {
  combineLatest,
  debounceTime,
  distinctUntilChanged,
  EMPTY,
  filter,
  interval,
  map,
  merge,
  type Observable,
  ReplaySubject,
  scan,
  shareReplay,
  startWith,
  switchMap,
  tap,
} from 'rxjs';

/** Throughout this file, `sellingUnitId` is the id of the tile's page component. */
export interface AnimatedImage {
  sellingUnitId: string;
  /** Returns a function that stops the animation. */
  animateImage: () => (() => void) | undefined;
}

interface TileMount {
  sellingUnitId: string;
  isMount: boolean;
}

interface ImageAnimatorOptions {
  visibleSellingUnitIds$: Observable<readonly string[]>;
  tileMount$: Observable<TileMount>;
  animatedImageLoad$: Observable<AnimatedImage>;
  debounceDuration?: number;
  intervalDuration?: number;
}

const haveSameImages = (a: readonly AnimatedImage[], b: readonly AnimatedImage[]) =>
  a.length === b.length && a.every((image, index) => image === b[index]);

/** Cycles through the animated images of the visible tiles, the least played first. */
export const createImageAnimator = ({
  animatedImageLoad$,
  debounceDuration = 100,
  intervalDuration = 5000,
  tileMount$,
  visibleSellingUnitIds$,
}: ImageAnimatorOptions): Observable<AnimatedImage> => {
  const playCounts = new Map<string, number>();
  const playCount = ({ sellingUnitId }: AnimatedImage) => playCounts.get(sellingUnitId) ?? 0;

  const images$ = merge(
    tileMount$.pipe(
      filter(({ isMount }) => !isMount),
      tap(({ sellingUnitId }) => playCounts.delete(sellingUnitId)),
    ),
    animatedImageLoad$,
  ).pipe(
    scan((images, event) => {
      const next = new Map(images);
      if ('animateImage' in event) next.set(event.sellingUnitId, event);
      else next.delete(event.sellingUnitId);
      return next;
    }, new Map<string, AnimatedImage>()),
    // Images load only once, so a page that regains the focus needs those from before.
    shareReplay(1),
  );

  return combineLatest([images$, visibleSellingUnitIds$]).pipe(
    debounceTime(debounceDuration),
    map(([images, ids]) => ids.flatMap((id) => images.get(id) ?? [])),
    distinctUntilChanged(haveSameImages),
    map((images) => [...images].sort((a, b) => playCount(a) - playCount(b))),
    switchMap((playlist) =>
      playlist.length === 0
        ? EMPTY
        : interval(intervalDuration).pipe(
            startWith(-1),
            map((_, turn) => playlist[turn % playlist.length] as AnimatedImage),
          ),
    ),
    tap((image) => playCounts.set(image.sellingUnitId, playCount(image) + 1)),
  );
};

/** Makes sure that only one tile image of a page animates at a time. */
export class TileImageAnimator {
  readonly currentAnimatedImage$: Observable<AnimatedImage>;
  private readonly tileMount$ = new ReplaySubject<TileMount>(1);
  private readonly visibleIds$ = new ReplaySubject<readonly string[]>(1);
  private readonly imageLoad$ = new ReplaySubject<AnimatedImage>(1);

  constructor(intervalDuration = 5000, debounceDuration = 2000) {
    this.currentAnimatedImage$ = createImageAnimator({
      animatedImageLoad$: this.imageLoad$,
      debounceDuration,
      intervalDuration,
      tileMount$: this.tileMount$,
      visibleSellingUnitIds$: this.visibleIds$,
    });
  }

  /** In display order. */
  onVisibleTiles(ids: readonly string[]): void {
    this.visibleIds$.next(ids);
  }

  onImageLoad(image: AnimatedImage): void {
    this.imageLoad$.next(image);
  }

  onTileMount(id: string): void {
    this.tileMount$.next({ sellingUnitId: id, isMount: true });
  }

  onTileUnmount(id: string): void {
    this.tileMount$.next({ sellingUnitId: id, isMount: false });
  }
}
