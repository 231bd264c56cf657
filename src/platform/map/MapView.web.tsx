import 'maplibre-gl/dist/maplibre-gl.css';
import { type GeoJSONSource, Map } from 'maplibre-gl';
import { useEffect, useImperativeHandle, useRef } from 'react';
import { Image } from 'react-native';
import type { MapHandle, MapViewProps } from './mapTypes';
import {
  clusterCount,
  clusteredPoints,
  CLUSTERS,
  MARKER_IMAGE,
  singlePoint,
  SOURCE,
  toFeatures,
} from './markerLayers';

export type * from './mapTypes';

async function addMarkers(map: Map, props: MapViewProps): Promise<void> {
  const { data } = await map.loadImage(Image.resolveAssetSource(props.markerImage).uri);
  map.addImage(MARKER_IMAGE, data);
  map.addSource(SOURCE, { type: 'geojson', data: toFeatures(props.markers), ...CLUSTERS });
  for (const layer of [
    clusteredPoints(props.clusterColor, props.clusterRingColor),
    clusterCount,
    singlePoint,
  ]) {
    map.addLayer({ ...layer, source: SOURCE });
  }
}

/** A map with the bank's places, gathered into circles where they stand close together. */
export function MapView(props: MapViewProps) {
  const { ref, styleUrl, markers, children } = props;
  const frame = useRef<HTMLDivElement>(null);
  const map = useRef<Map>(null);
  const current = useRef(props);
  current.current = props;

  useImperativeHandle(ref, (): MapHandle => ({
    moveTo: ({ latitude, longitude }, { zoom, duration }) =>
      void map.current?.easeTo({
        center: [longitude, latitude],
        duration,
        ...(zoom !== undefined && { zoom }),
      }),
  }));

  useEffect(() => {
    if (!frame.current) return;
    const { centre, zoom } = current.current;
    const created = new Map({
      container: frame.current,
      style: styleUrl,
      center: [centre.longitude, centre.latitude],
      zoom,
      attributionControl: false,
    });
    map.current = created;
    const fail = () => current.current.onError?.();
    created.once('load', () => void addMarkers(created, current.current).catch(fail));
    created.on('error', fail);
    created.on('click', ({ point }) => {
      const [feature] = created.getLayer(singlePoint.id)
        ? created.queryRenderedFeatures(point, { layers: [singlePoint.id] })
        : [];
      const id: unknown = feature?.properties.id;
      if (typeof id === 'string') current.current.onMarkerPress(id);
      else current.current.onPress?.();
    });
    return () => {
      map.current = null;
      created.remove();
    };
  }, [styleUrl]);

  useEffect(() => {
    map.current?.getSource<GeoJSONSource>(SOURCE)?.setData(toFeatures(markers));
  }, [markers]);

  return (
    <div style={{ position: 'relative', flex: 1, display: 'flex' }}>
      <div ref={frame} style={{ flex: 1 }} />
      {children}
    </div>
  );
}
