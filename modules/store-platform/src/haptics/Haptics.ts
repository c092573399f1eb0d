export interface Haptics {
  /** Plays a haptic pattern such as "impactMedium". Unknown names are ignored. */
  trigger(method: string): void;
}
