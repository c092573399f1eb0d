import * as L from 'leaflet';
import type { LatLng, MapRegion, MapViewProps } from './MapViewProps';
import { drawNeighbourhood } from './neighbourhood.web';

const DEFAULT_ANIMATION_MS = 500;
const EQUATOR_METRES = 40_075_017;
const TILE_SIZE = 256;

/** The rules of leaflet.css that we need. Metro cannot resolve the images in the original. */
const css = `
.leaflet-container { overflow: hidden; user-select: none; -webkit-tap-highlight-color: transparent }
.leaflet-pane, .leaflet-layer, .leaflet-tile, .leaflet-tile-container, .leaflet-pane > svg { position: absolute; left: 0; top: 0 }
.leaflet-pane, .leaflet-tile-container { pointer-events: none }
.leaflet-tile-pane { z-index: 200 }
.leaflet-overlay-pane { z-index: 400 }
.leaflet-zoom-animated { transform-origin: 0 0 }
.leaflet-zoom-anim .leaflet-zoom-animated { transition: transform 0.25s cubic-bezier(0, 0, 0.25, 1) }
.leaflet-touch-drag { touch-action: none }
.leaflet-grab { cursor: grab }
.leaflet-dragging .leaflet-grab { cursor: grabbing }`;
document.head.append(Object.assign(document.createElement('style'), { textContent: css }));

const toLeaflet = ({ latitude, longitude }: LatLng) => L.latLng(latitude, longitude);

/**
 * The neighbourhood is laid out around the first point shown in an area, so that an address lies
 * at a front door. Later maps nearby reuse that origin and show the same houses.
 */
const origins: L.LatLng[] = [];
const getOrigin = (center: L.LatLng) => {
  const known = origins.find((origin) => origin.distanceTo(center) < 1000);
  if (!known) origins.push(center);
  return known ?? center;
};

class NeighbourhoodLayer extends L.GridLayer {
  constructor(private readonly origin: L.LatLng) {
    super({ tileSize: TILE_SIZE, updateWhenIdle: false });
  }

  protected override createTile({ x, y, z }: L.Coords) {
    const tile = document.createElement('canvas');
    const size = Math.ceil(TILE_SIZE * Math.max(window.devicePixelRatio, 1.5));
    tile.width = tile.height = size;
    // At fractional zoom levels, hairlines show between tiles unless they overlap.
    tile.style.scale = '1.004';
    const metresPerTile = (EQUATOR_METRES * Math.cos((this.origin.lat * Math.PI) / 180)) / 2 ** z;
    const origin = L.CRS.EPSG3857.latLngToPoint(this.origin, z).divideBy(TILE_SIZE);
    const context = tile.getContext('2d');
    if (context) {
      drawNeighbourhood(context, {
        left: (x - origin.x) * metresPerTile,
        size: metresPerTile,
        top: (y - origin.y) * metresPerTile,
      });
    }
    return tile;
  }
}

interface Options {
  initialRegion: MapRegion;
  isInteractive: boolean;
  onMove: (region: MapRegion) => void;
  onMoveEnd: (region: MapRegion) => void;
  onDrag: () => void;
}

export const createLeafletMap = (container: HTMLElement, options: Options) => {
  const { initialRegion, isInteractive, onDrag, onMove, onMoveEnd } = options;
  // Zooming around the centre keeps the chosen point where it is.
  const zoomMode = isInteractive && 'center';
  const map = L.map(container, {
    attributionControl: false,
    boxZoom: false,
    doubleClickZoom: zoomMode,
    dragging: isInteractive,
    fadeAnimation: false,
    keyboard: isInteractive,
    maxZoom: 21,
    minZoom: 15,
    scrollWheelZoom: zoomMode,
    touchZoom: zoomMode,
    trackResize: false,
    zoomControl: false,
    zoomSnap: 0,
  });

  const getZoom = ({ latitude, latitudeDelta, longitude, longitudeDelta }: MapRegion) =>
    map.getBoundsZoom([
      [latitude - latitudeDelta / 2, longitude - longitudeDelta / 2],
      [latitude + latitudeDelta / 2, longitude + longitudeDelta / 2],
    ]);

  const getRegion = (): MapRegion => {
    const { lat, lng } = map.getCenter();
    const bounds = map.getBounds();
    return {
      latitude: lat,
      latitudeDelta: bounds.getNorth() - bounds.getSouth(),
      longitude: lng,
      longitudeDelta: bounds.getEast() - bounds.getWest(),
    };
  };

  map.setView(toLeaflet(initialRegion), getZoom(initialRegion));
  map.addLayer(new NeighbourhoodLayer(getOrigin(toLeaflet(initialRegion))));
  map.on('move', () => onMove(getRegion()));
  map.on('moveend', () => onMoveEnd(getRegion()));
  map.on('drag', () => onDrag());

  const resizeObserver = new ResizeObserver(() => {
    // A screen under another one can be hidden with `display: none`.
    if (container.clientWidth > 0) map.invalidateSize();
  });
  resizeObserver.observe(container);

  return {
    animateToRegion(region: MapRegion, duration = DEFAULT_ANIMATION_MS) {
      map.flyTo(toLeaflet(region), getZoom(region), { duration: duration / 1000 });
    },

    /** Returns a function that removes the circle. */
    addCircle({ center, radius, strokeColor }: NonNullable<MapViewProps['circle']>) {
      const circle = L.circle(toLeaflet(center), {
        color: strokeColor,
        fill: false,
        interactive: false,
        radius,
        // The outline is redrawn only at rest, so it must reach well beyond the viewport.
        renderer: L.svg({ padding: 3 }),
        weight: 2,
      }).addTo(map);
      return () => void circle.remove();
    },

    remove() {
      resizeObserver.disconnect();
      map.off('move moveend drag');
      map.remove();
    },
  };
};

export type LeafletMap = ReturnType<typeof createLeafletMap>;
