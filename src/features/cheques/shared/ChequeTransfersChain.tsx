import type { ReactNode } from 'react';
import { View } from 'react-native';
import { i18n, textOf } from '#/i18n';
import { CustomText } from '#/kit/ui';
import type { ChainLink } from '#/network/apis/DigitalChequeApi';
import { Colors } from '#/theme/Colors';
import { CustomerColors } from '#/theme/CustomerColors';
import { themedStyles } from '#/ui/styles/themedStyles';
import { PersonRow } from '#/ui/cheques/PersonRow';
import { knownPeople } from '#/utils/cheques/chequePeople';

interface Props {
  readonly ChequeTransfersChainList: readonly ChainLink[];
}

/** Shows who has held a cheque. Holders who follow each other in the same role share a heading. */
export function ChequeTransfersChain({ ChequeTransfersChainList: links }: Props): ReactNode {
  return links.map(({ roleType, customersInfo }, place) => (
    <View key={place} style={place > 0 && styles.apart}>
      {links[place - 1]?.roleType !== roleType && (
        <CustomText kind="note" accessibilityRole="header" fontWeight="bold" style={styles.role}>
          {textOf(i18n.payCheque.chequeRolls, roleType)}
        </CustomText>
      )}
      {knownPeople(customersInfo).map((person, index) => (
        <PersonRow key={index} person={person} isFirst={index === 0} />
      ))}
    </View>
  ));
}

const styles = themedStyles(() => ({
  apart: { marginTop: 5, paddingTop: 10, borderTopWidth: 1, borderTopColor: Colors.divider },
  role: { color: CustomerColors.primaryShade },
}));
