import { Dimensions } from 'react-native';

export const phoneWidth = (): number => Dimensions.get('window').width;
