import { type ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { StringUtils } from '#/utils/StringUtils';
import { CustomText } from '../CustomText';

/** A number as it stands on a card, in groups of four. */
export const CardNumber = ({ pan, color }: { readonly pan: string; readonly color?: string }): ReactNode => (
  <CustomText number resizable={false} fontWeight="bold" style={[styles.number, color ? { color } : null]}>
    {StringUtils.formatCardNumber(pan)}
  </CustomText>
);

const styles = StyleSheet.create({ number: { fontSize: 20, lineHeight: 35 } });
