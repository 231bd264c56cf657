import { Colors } from '#/theme/Colors';
import { themedStyles } from '#/ui/styles/themedStyles';
import { Tones } from '#/ui/styles/tones';

/** Shared by the screens of plain gift cards. */
export const GiftCardStyles = themedStyles(() => ({
  box: { width: 240, height: 160, alignSelf: 'center', marginBottom: 10 },
  title: { fontSize: 16, lineHeight: 26, textAlign: 'center' },
  guide: {
    marginBottom: 10,
    paddingBottom: 15,
    fontSize: 14,
    lineHeight: 24,
    textAlign: 'center',
    color: Tones.quiet,
    borderBottomWidth: 1,
    borderBottomColor: Colors.divider,
  },
  /** Around a card that is handed on as a picture. */
  paper: { paddingVertical: 25 },
  waiting: { flex: 1, alignItems: 'center', justifyContent: 'center' },
}));
