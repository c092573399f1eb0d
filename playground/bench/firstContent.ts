const byTestID = (id: string) => `[data-testid^="${id}"]`;

/** Its dialogs are opened by other roots. By itself it shows nothing. */
export const rootsWithoutContent = ['FullScreenOverlay'];

/** By the title of a sample launch: a selector that its content matches, and its spinner does not. */
export const firstContent: Record<string, string> = {
  'Home page': byTestID('ProductTile.'),
  'Basket with everything': byTestID('Orderline.ArticleName'),
  'Profile menu': byTestID('UserMenu.Overview.ProfilePhotoButton'),
  Wallet: byTestID('Wallet.Transaction.'),
  'Checkout without a name': byTestID('Checkout.Details.TotalPrice'),
  Welcome: byTestID('Entry.SelectCountry.NL'),
  'Waitlist introduction': '[role="heading"]',
  'Five gifts': byTestID('GiftArticleCard.ArticleName'),
  'Missing article': byTestID('Orderline.ArticleName'),
  'Multi-buy in progress': byTestID('BundleCloud.CloseButton'),
  'Markup document': '[role="button"]',
  'Markup document from the service': byTestID('ProductTile.'),
  Snackbar: byTestID('Snackbar.Content.Text'),
};
