import type {
  CircleLayerSpecification,
  ExpressionSpecification,
  SymbolLayerSpecification,
} from '@maplibre/maplibre-gl-style-spec';
import type { MapMarker } from './mapTypes';

export const SOURCE = 'markers';
export const MARKER_IMAGE = 'marker';
export const CLUSTERS = { cluster: true, clusterRadius: 50, clusterMaxZoom: 8 } as const;

export const toFeatures = (markers: readonly MapMarker[]): GeoJSON.FeatureCollection => ({
  type: 'FeatureCollection',
  features: markers.map(({ id, latitude, longitude }) => ({
    type: 'Feature',
    properties: { id },
    geometry: { type: 'Point', coordinates: [longitude, latitude] },
  })),
});

type Layer<T> = Omit<T, 'source'>;

export const clusteredPoints = (color: string, ring: string): Layer<CircleLayerSpecification> => ({
  id: 'clusteredPoints',
  type: 'circle',
  filter: ['has', 'point_count'],
  paint: {
    'circle-color': color,
    'circle-opacity': 0.8,
    'circle-stroke-color': ring,
    'circle-stroke-width': 2,
    'circle-radius': ['step', ['get', 'point_count'], 18, 10, 25, 50, 30, 100, 35, 500, 40],
  },
});

/** The decimal places of a cluster's number, without the last digit: enough for 999,999 markers. */
const PLACES = [5, 4, 3, 2, 1] as const;

/**
 * Writes a cluster's number in the given digits. Map styles can only format ASCII digits, so each digit is picked by
 * itself.
 */
function writeCount(digits: string): ExpressionSpecification {
  const count: ExpressionSpecification = ['get', 'point_count'];
  const digitAt = (place: number): ExpressionSpecification => [
    'at',
    ['%', ['floor', ['/', count, 10 ** place]], 10],
    ['literal', [...digits]],
  ];
  const higher = PLACES.map((place): ExpressionSpecification => [
    'case',
    ['>=', count, 10 ** place],
    digitAt(place),
    '',
  ]);
  return ['concat', ...higher, digitAt(0)];
}

export const clusterCount = (digits: string): Layer<SymbolLayerSpecification> => ({
  id: 'clusterCount',
  type: 'symbol',
  filter: ['has', 'point_count'],
  layout: {
    'text-field': writeCount(digits),
    'text-size': 20,
    // The font must be one that the map service offers.
    'text-font': ['Noto Sans Regular'],
    'text-allow-overlap': true,
  },
  paint: { 'text-color': '#ffffff' },
});

export const singlePoint: Layer<SymbolLayerSpecification> = {
  id: 'singlePoint',
  type: 'symbol',
  filter: ['!', ['has', 'point_count']],
  layout: { 'icon-image': MARKER_IMAGE, 'icon-size': 0.5, 'icon-allow-overlap': true },
};
