export { MapView } from './MapView';
export type { MapRegion, MapViewHandle } from './MapViewProps';
