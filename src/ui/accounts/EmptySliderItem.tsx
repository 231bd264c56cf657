import { type ReactNode } from 'react';
import { type ImageSourcePropType } from 'react-native';
import { ErrorMessage } from '../basics/ErrorMessage';
import { PanelContainer } from '../basics/PanelContainer';
import { themedStyles } from '../styles/themedStyles';
import { FACE_HEIGHT, FACE_WIDTH } from './SliderStyles';

export interface EmptySliderItemProps {
  readonly image?: ImageSourcePropType;
  readonly message: string;
  readonly onTryAgainPress?: () => void;
}

/** Shown in a slider without cards or deposits. */
export const EmptySliderItem = ({ image, message, onTryAgainPress }: EmptySliderItemProps): ReactNode => (
  <PanelContainer hasMargin={false} hasShadow style={styles.panel}>
    <ErrorMessage image={image} message={message} onTrayAgainPress={onTryAgainPress} />
  </PanelContainer>
);

const styles = themedStyles(() => ({
  panel: { width: FACE_WIDTH, minHeight: FACE_HEIGHT, justifyContent: 'center' },
}));
