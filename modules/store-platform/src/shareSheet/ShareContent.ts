export interface ShareContent {
  message: string;
  /** Used when the customer shares by e-mail. */
  subject: string;
}
