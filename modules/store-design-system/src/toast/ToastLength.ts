/** How long a toast stays between its fades, in milliseconds. */
export enum ToastLength {
  Short = 1000,
  Long = 2500,
}
