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
  /** Moves the middle of the picture; without a zoom the present one stays. */
  moveTo(place: Coordinates, options: { readonly zoom?: number; readonly duration: number }): void;
}

export interface MapViewProps {
  readonly ref?: Ref<MapHandle>;
  /** What screen readers call the map, and the mark where the customer is. */
  readonly label: string;
  readonly positionLabel: string;
  /** Address of the vector style. */
  readonly styleUrl: string;
  readonly centre: Coordinates;
  readonly zoom: number;
  readonly markers: readonly MapMarker[];
  readonly markerImage: ImageSourcePropType;
  /** Where the customer is, once he has let the app know. */
  readonly position?: Coordinates;
  /** From nought to nine, as the numbers of places that stand together are written. */
  readonly digits: string;
  /** What the phone's own bar covers at the top. */
  readonly topInset: number;
  readonly clusterColor: string;
  readonly clusterRingColor: string;
  /** A press on a single marker; one on a cluster does nothing. */
  readonly onMarkerPress: (id: string) => void;
  readonly onPress?: () => void;
  /** The style did not arrive. */
  readonly onError?: () => void;
}
