import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { CustomButton } from '#/ui/CustomButton';
import { CustomButtonStyles } from '#/ui/CustomButtonStyles';

interface SheetButtonsProps {
  readonly confirm: string;
  readonly cancel: string;
  readonly onConfirm: () => void;
  readonly onCancel: () => void;
}

export const SheetButtons = ({ confirm, cancel, onConfirm, onCancel }: SheetButtonsProps): ReactNode => (
  <View style={styles.row}>
    <CustomButton
      title={confirm}
      backgroundStyles={[CustomButtonStyles.primary, styles.button]}
      onPress={onConfirm}
    />
    <CustomButton
      title={cancel}
      backgroundStyles={[CustomButtonStyles.secondary, styles.button]}
      textStyles={CustomButtonStyles.textSecondary}
      onPress={onCancel}
    />
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 10 },
  button: { flexGrow: 1, flexBasis: 0, height: 50, margin: 0 },
});
