import { type ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { StringUtils } from '#/utils/StringUtils';
import { CustomText } from '../CustomText';

/** A number as it stands on a card, in groups of four. */
export const CardNumber = ({ pan }: { readonly pan: string }): ReactNode => (
  <CustomText number resizable={false} fontWeight="bold" style={styles.number}>
    {StringUtils.formatCardNumber(pan)}
  </CustomText>
);

const styles = StyleSheet.create({ number: { fontSize: 20, lineHeight: 35 } });
