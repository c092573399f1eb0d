import type { Feature } from '../../http';
import { accountRoutes } from './account';
import { userErrors } from './errors';
import { passwordRoutes } from './passwords';
import { verificationRoutes } from './verification';

export const userFeature: Feature = {
  routes: [...accountRoutes, ...passwordRoutes, ...verificationRoutes],
  errors: userErrors,
};
