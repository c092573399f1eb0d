export interface Haptics {
  /** Plays a pattern by its name, such as "impactMedium". A name that nobody knows plays nothing. */
  trigger(method: string): void;
}
