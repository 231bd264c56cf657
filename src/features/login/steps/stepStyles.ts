import { themedStyles } from '#/ui/styles/themedStyles';

/** Styles shared by the steps of a login. */
export const stepStyles = themedStyles(() => ({
  step: { gap: 15 },
  centered: { alignItems: 'center' },
  title: { textAlign: 'center' },
  text: { textAlign: 'center' },
  buttons: { flexDirection: 'row', alignSelf: 'stretch', gap: 10 },
  button: { flexGrow: 1, flexBasis: 0, minHeight: 50, margin: 0 },
}));
