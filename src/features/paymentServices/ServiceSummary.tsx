import type { ReactNode } from 'react';
import { i18n } from '#/i18n';
import { fact, FactList } from '#/kit/ui';
import { StringUtils } from '#/kit/utils';
import { formatSum, getTypedInputs, nameOf, type ServiceOrder } from './service';

/** The service that is paid for, its price, and what the customer has typed into its form. */
export function ServiceSummary(order: ServiceOrder): ReactNode {
  const { confirmData, formValues } = order;
  const { paymentType, paymentAmount } = i18n.thirdPartyPayments;
  return (
    <FactList
      look="dashes"
      facts={[
        fact(paymentType, StringUtils.separateNumberWithCommas(nameOf(confirmData))),
        fact(paymentAmount, formatSum(confirmData)),
        ...getTypedInputs(order).map((input) => fact(nameOf(input), formValues[input.id])),
      ]}
    />
  );
}
