import type { ReactNode } from 'react';
import { i18n } from '#/i18n';
import { CustomTextInput } from '#/kit/ui';
import { AppConstants } from '#/kit/utils';
import { Icons } from '#/theme/Icons';

interface OwnNumberFieldProps {
  readonly value: string;
  readonly onChange: (mobileNumber: string) => void;
  readonly required?: boolean;
}

/** The customer's own mobile number, which the phone may fill in. */
export const OwnNumberField = ({ value, onChange, required }: OwnNumberFieldProps): ReactNode => (
  <CustomTextInput
    value={value}
    onChangeText={(text) => onChange(text)}
    placeholder={i18n.general.mobileNumber}
    required={required}
    icon={Icons.mobile}
    type={AppConstants.textInputTypes.PHONE}
    keyboardType="numeric"
    number
    maxLength={11}
    autoComplete="tel"
  />
);
