/** Identifies a mini-app to the host, for example as the consumer of a checkout. */
export enum Module {
  Delivery = 'DELIVERY',
}
