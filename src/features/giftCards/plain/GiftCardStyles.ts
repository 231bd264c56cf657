import { Colors } from '#/theme/Colors';
import { themedStyles } from '#/ui/styles/themedStyles';

/** Shared by the screens of plain gift cards. */
export const GiftCardStyles = themedStyles(() => ({
  box: { width: 240, height: 160, alignSelf: 'center', marginBottom: 10 },
  title: { textAlign: 'center' },
  guide: {
    marginBottom: 10,
    paddingBottom: 15,
    textAlign: 'center',
    borderBottomWidth: 1,
    borderBottomColor: Colors.divider,
  },
  /** The space around a card in the picture that the customer sends to the receiver. */
  paper: { paddingVertical: 25 },
  waiting: { flex: 1, alignItems: 'center', justifyContent: 'center' },
}));
