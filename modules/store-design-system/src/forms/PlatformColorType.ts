export enum PlatformColorType {
  TextInputHighlight = 0,
}
