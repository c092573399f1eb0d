import type { Feature } from '../../http';
import { errors, orderRoutes } from './orders';
import { registerScenarioRoute } from './scenario';
import { tipRoutes } from './tips';

export type { Scenario as CheckoutScenario } from './scenario';

export const checkoutFeature: Feature = {
  errors,
  register: registerScenarioRoute,
  routes: [...orderRoutes, ...tipRoutes],
};
