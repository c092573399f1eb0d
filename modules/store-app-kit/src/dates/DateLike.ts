/** A time stamp in milliseconds, or an ISO 8601 text, is as good as a date. */
export type DateLike = Date | number | string;
