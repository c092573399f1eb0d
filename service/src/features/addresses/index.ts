/*
 * Gathers the address code behind one entry point and offers its routes and errors as a feature.
 */
import type { Feature } from '../../http';
import { addressErrors } from './locate';
import { specificationRoutes } from './specifications';

export * from './locate';
export { retrieveAddress, suggestAddresses } from './search';
export { streets } from './streets';

export const addressesFeature: Feature = { routes: specificationRoutes, errors: addressErrors };
