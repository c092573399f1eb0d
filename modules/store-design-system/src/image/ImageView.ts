/** What the reference of an image reaches. */
export interface ImageView {
  playAnimation(): void;
}

export interface ImageLoadEvent {
  nativeEvent: { isAnimated: boolean; width: number; height: number };
}
