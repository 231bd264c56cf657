import type { ReactNode } from 'react';
import { View } from 'react-native';
import { i18n } from '#/i18n';
import { CustomText, Icon, PanelContainer } from '#/kit/ui';
import type { ChequeBookRecord } from '#/network/apis/ChequeApi';
import { Colors } from '#/theme/Colors';
import { CustomerColors } from '#/theme/CustomerColors';
import { Icons } from '#/theme/Icons';
import { grown } from '#/ui/styles/grown';
import { themedStyles } from '#/ui/styles/themedStyles';

type Counter = readonly [
  name: keyof ChequeBookRecord & keyof typeof i18n.cheque,
  icon: string,
  color: string,
];

const listCounters = (): readonly (readonly Counter[])[] => {
  const icons = Icons.cheque;
  return [
    [
      ['unUsedSheets', icons.chequeAvailable, Colors.shareButton],
      ['passedSheets', icons.chequePassed, Colors.succeedTextColor],
      ['partialCashedSheets', icons.chequePartPassed, Colors.partCashed],
      ['rejectedSheets', icons.chequeReturned, Colors.logoutButton],
    ],
    [
      ['expiredSheets', icons.chequeCanceled, Colors.darkGray],
      ['permanentBlockedSheets', icons.chequeBlocked, Colors.failedTextColor],
      ['temporaryBlockedSheets', icons.chequeCloseTemporary, Colors.failedTextColor],
      ['registeredSheets', icons.chequeRegister, Colors.shareButton],
    ],
  ];
};

/** Shows how many sheets of a book have which status. */
export const SheetCounters = ({ book }: { readonly book: ChequeBookRecord }): ReactNode => (
  <PanelContainer hasShadow>
    <View style={styles.header}>
      <Icon icon={Icons.cheque.chequeBook} size={25} color={CustomerColors.primaryShade} />
      <CustomText kind="heading" number accessibilityRole="header" fontWeight="bold" style={styles.title}>
        {`${i18n.cheque.chequeBook} ${book.serialNumber}`}
      </CustomText>
    </View>
    <View style={styles.columns}>
      {listCounters().map((column, index) => (
        <View key={index} style={styles.column}>
          {column.map(([name, icon, color]) => (
            <View key={name} style={styles.counter}>
              <Icon icon={icon} size={18} color={color} />
              <CustomText kind="caption" style={styles.label}>
                {String(i18n.cheque[name])}
              </CustomText>
              {Number(book[name]) > 0 && (
                <View style={[styles.badge, { backgroundColor: `${color}22` }]}>
                  <CustomText kind="caption" number fontWeight="bold">
                    {book[name]}
                  </CustomText>
                </View>
              )}
            </View>
          ))}
        </View>
      ))}
    </View>
  </PanelContainer>
);

const styles = themedStyles(() => ({
  header: { flexDirection: 'row', alignItems: 'center', gap: 10, marginBottom: 10 },
  title: { flex: 1 },
  columns: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 15, rowGap: 8 },
  // With large letters, each column takes the whole width.
  column: { flexGrow: 1, flexBasis: grown(120), gap: 8 },
  counter: { minHeight: 24, flexDirection: 'row', alignItems: 'center', gap: 6 },
  label: { flex: 1 },
  badge: {
    minWidth: grown(22),
    height: grown(22),
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 5,
    borderRadius: grown(11),
  },
}));
