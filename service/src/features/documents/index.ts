import { type Feature, route } from '../../http';
import { documents } from './samples';

export const documentsFeature: Feature = {
  routes: Object.entries(documents).map(([name, build]) =>
    route(`GET api/documents/${name}`, { access: 'public' }, ({ language }) => build(language)),
  ),
};
