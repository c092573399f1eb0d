import { ReplaySubject } from 'rxjs';

/** In window coordinates. */
export interface Position {
  x: number;
  y: number;
}

export interface FlyToBasketRequest {
  /** The top-left corner of the tile's image. */
  fromPosition: Position;
  toPosition: Position;
  imageDimensions: { width: number; height: number };
  imageId: string;
  imageDerivativeType: string;
  imageExtension: string;
}

export interface FlyToBasketItem extends FlyToBasketRequest {
  /** In milliseconds since the epoch. */
  createdTime: number;
  /** "forward" flies into the basket, "backward" out of it. */
  direction: 'forward' | 'backward';
}

/** Connects the product tiles of any root with the overlay root that animates their images. */
export class FlyToBasketProvider {
  private static instance?: FlyToBasketProvider;

  static getInstance(): FlyToBasketProvider {
    FlyToBasketProvider.instance ??= new FlyToBasketProvider();
    return FlyToBasketProvider.instance;
  }

  /** Replays the latest flight, for an overlay that mounts just after it was requested. */
  readonly subject = new ReplaySubject<FlyToBasketItem>(1);
  private basketPosition: Position = { x: 0, y: 0 };

  addArticle(request: FlyToBasketRequest): void {
    this.subject.next({ ...request, createdTime: Date.now(), direction: 'forward' });
  }

  removeArticle(request: FlyToBasketRequest): void {
    this.subject.next({ ...request, createdTime: Date.now(), direction: 'backward' });
  }

  setBasketPosition(position: Position): void {
    this.basketPosition = position;
  }

  getBasketPosition(): Position {
    return this.basketPosition;
  }
}
