import type { Ref } from 'react';
import type { ImageSourcePropType } from 'react-native';

export interface Coordinates {
  readonly latitude: number;
  readonly longitude: number;
}

export interface MapMarker extends Coordinates {
  readonly id: string;
}

export interface MapHandle {
  /** Moves the centre of the map. Without `zoom` the current zoom stays. */
  moveTo(place: Coordinates, options: { readonly zoom?: number; readonly duration: number }): void;
}

export interface MapViewProps {
  readonly ref?: Ref<MapHandle>;
  /** What screen readers call the map. `positionLabel` is the name of the customer's position on it. */
  readonly label: string;
  readonly positionLabel: string;
  /** Address of the map's vector style. */
  readonly styleUrl: string;
  readonly centre: Coordinates;
  readonly zoom: number;
  readonly markers: readonly MapMarker[];
  readonly markerImage: ImageSourcePropType;
  /** The customer's position, once he has allowed the app to know it. */
  readonly position?: Coordinates;
  /** The digits from 0 to 9 in the customer's language, for the number on a cluster. */
  readonly digits: string;
  readonly clusterColor: string;
  readonly clusterRingColor: string;
  /** Called for a press on a single marker, not on a cluster. */
  readonly onMarkerPress: (id: string) => void;
  readonly onPress?: () => void;
  /** Called when the map's style can't be loaded. */
  readonly onError?: () => void;
}
