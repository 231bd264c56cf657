import type { CircleLayerSpecification, SymbolLayerSpecification } from '@maplibre/maplibre-gl-style-spec';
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

export const clusterCount: Layer<SymbolLayerSpecification> = {
  id: 'clusterCount',
  type: 'symbol',
  filter: ['has', 'point_count'],
  layout: { 'text-field': '{point_count}', 'text-size': 20 },
  paint: { 'text-color': '#ffffff' },
};

export const singlePoint: Layer<SymbolLayerSpecification> = {
  id: 'singlePoint',
  type: 'symbol',
  filter: ['!', ['has', 'point_count']],
  layout: { 'icon-image': MARKER_IMAGE, 'icon-size': 0.5, 'icon-allow-overlap': true },
};
