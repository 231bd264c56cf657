import type { ReactNode } from 'react';
import { View } from 'react-native';
import { ActionList, CustomText, Icon } from '#/kit/ui';
import { Pressable } from '#/platform/pressable';
import { Colors } from '#/theme/Colors';
import { Constants } from '#/theme/Constants';
import { CustomerColors } from '#/theme/CustomerColors';
import { fitWords, type NameFit } from '#/ui/styles/fittingSize';
import { type ActionListItem } from '#/ui/sheets/ActionList';
import { Elevation } from '#/ui/styles/elevation';
import { gradient } from '#/ui/styles/gradient';
import { themedStyles } from '#/ui/styles/themedStyles';

export interface AccountAction extends ActionListItem {
  readonly permitted: boolean;
  /** Shows the action as a tile above the list. For what customers do every day. */
  readonly isTile?: boolean;
}

/** What the customer can do with the card or deposit above. */
export function AccountActions({ actions }: { readonly actions: readonly AccountAction[] }): ReactNode {
  const permitted = actions.filter((action) => action.permitted);
  const tiles = permitted.filter(({ isTile }) => isTile);
  // All tiles use the same font size.
  const fit = fitWords(tiles.map(({ text }) => text).join(' '), TILE_WIDTH, 12, 10);
  const rows = permitted.filter(({ isTile }) => !isTile).map((action) => ({ useArrow: true, ...action }));
  return (
    <ActionSheet>
      <View style={styles.tiles}>
        {tiles.map((action) => (
          <Tile key={action.text} action={action} fit={fit} />
        ))}
      </View>
      {rows.length > 0 && (
        <View style={[styles.list, Elevation.tile]}>
          <ActionList actionList={rows} />
        </View>
      )}
    </ActionSheet>
  );
}

/** The light background below the slider with the cards or deposits, down to the end of the screen. */
export const ActionSheet = ({ children }: { readonly children?: ReactNode }): ReactNode => (
  <View style={styles.sheet}>{children}</View>
);

/** Four tiles fit beside each other. The 2 points are spare, for words with many wide letters. */
const TILE_WIDTH = (Constants.screenWidth - 2 * Constants.viewPadding) / 4 - 2;

interface TileProps {
  readonly action: AccountAction;
  readonly fit: NameFit;
}

const Tile = ({ action: { text, icon, onPress }, fit }: TileProps): ReactNode => (
  <Pressable
    accessibilityRole="button"
    onPress={onPress}
    style={({ pressed }) => [styles.tile, pressed && styles.pressed]}
  >
    <View style={[styles.box, Elevation.tile]}>
      <Icon icon={icon} size={28} color={CustomerColors.primaryShade} resizable={false} />
    </View>
    <CustomText
      kind="caption"
      numberOfLines={2}
      maxFontSizeMultiplier={fit.most}
      style={[styles.label, { fontSize: fit.fontSize }]}
    >
      {text}
    </CustomText>
  </Pressable>
);

const styles = themedStyles(() => ({
  sheet: {
    flexGrow: 1,
    paddingTop: 18,
    paddingHorizontal: Constants.viewPadding,
    paddingBottom: 30,
    borderTopStartRadius: Constants.panelRadius,
    borderTopEndRadius: Constants.panelRadius,
    backgroundColor: Colors.screenBackgroundColor,
  },
  tiles: { flexDirection: 'row', marginBottom: 15 },
  tile: { flex: 1, alignItems: 'center', gap: 5 },
  pressed: { transform: [{ scale: 0.95 }] },
  box: {
    width: 56,
    height: 56,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 18,
    backgroundColor: Colors.panelBackgroundColor,
    ...gradient(`linear-gradient(180deg, ${Colors.light}, ${Colors.panelBackgroundColor})`),
  },
  label: { textAlign: 'center' },
  list: { borderRadius: Constants.panelRadius },
}));
