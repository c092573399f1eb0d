export { MapView } from './MapView';
export type { LatLng, MapRegion, MapViewHandle, MapViewProps } from './MapViewProps';
