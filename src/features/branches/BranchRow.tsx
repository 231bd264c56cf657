import { memo, type ReactNode } from 'react';
import { View } from 'react-native';
import { i18n } from '#/i18n';
import { CustomText, Icon, ListRowContainer } from '#/kit/ui';
import { CustomerColors } from '#/theme/CustomerColors';
import { Icons } from '#/theme/Icons';
import { themedStyles } from '#/ui/styles/themedStyles';

interface Props<Branch> {
  /** Passed to `onPress`. */
  readonly branch: Branch;
  readonly name?: string;
  readonly code?: string;
  readonly address?: string;
  readonly onPress: (branch: Branch) => void;
}

function Row<Branch>({ branch, name, code, address, onPress }: Props<Branch>): ReactNode {
  return (
    <ListRowContainer onPress={() => onPress(branch)}>
      <View style={styles.row}>
        <Icon icon={Icons.bpms.simpleBranch} size={24} color={CustomerColors.primaryShade} />
        <View style={styles.texts}>
          {name ? <CustomText fontWeight="bold">{name}</CustomText> : null}
          {code ? <CustomText kind="note" quiet>{`${i18n.branch.code}: ${code}`}</CustomText> : null}
          {address ? (
            <CustomText kind="note" quiet>
              {address}
            </CustomText>
          ) : null}
        </View>
      </View>
    </ListRowContainer>
  );
}

/** A row in a list of thousands, so it is only rendered again when its properties change. */
export const BranchRow = memo(Row) as typeof Row;

const styles = themedStyles(() => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  texts: { flex: 1 },
}));
