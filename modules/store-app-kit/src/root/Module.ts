/** The parts of the system by which the host knows them. */
export enum Module {
  Delivery = 'DELIVERY',
}
