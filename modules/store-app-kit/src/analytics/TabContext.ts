/** The tab that later events belong to. */
export enum TabContext {
  Basket = 'basket',
  Page = 'page',
  Profile = 'profile',
}
