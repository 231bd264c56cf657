import type { ReactNode } from 'react';
import { i18n } from '#/i18n';
import { BaseScreen, FilterForm, type FilterScreenProps } from '#/kit/ui';
import { checkDays } from '#/ui/filters/checks';
import { choiceField, dayField, depositField, textField } from '#/ui/filters/filterFields';
import type { KartablFilter } from './kartablFilter';

/** The services that customers use most come first. */
const SERVICES = [
  'NORMAL_TRANSFER',
  'BATCH_TRANSFER',
  'AUTO_TRANSFER',
  'INSTANT_INTERBANK_TRANSFER',
  'ACH_NORMAL_TRANSFER',
  'ACH_BATCH_TRANSFER',
  'ACH_AUTO_TRANSFER',
  'RTGS_TRANSFER',
  'INAUGURATE_DEPOSIT',
  'INSTITUTIONAL_TRANSFER',
  'PAY_LOAN',
  'CREDIT_CARD_PAY_BILL',
  'EXCHANGE_AUTHORIZE',
  'EXCHANGE_AUTHORIZE_WITH_CONTRACT_CREATION',
  'DEPOSIT_BILL_PAYMENT',
  'DEPOSIT_BATCH_BILL_PAYMENT',
  'RECHARGE_CORPORATE_MEMBER',
  'RECHARGE_CORPORATE_GROUP',
  'ADD_CORPORATE_GROUP_SCHEDULE_JOB',
  'ISSUE_SAYAD_CHEQUE',
  'CLOSE_DEPOSIT',
  'CHARGE_CARD',
] as const;

export class KartablListFilterScreen extends BaseScreen<FilterScreenProps<KartablFilter>> {
  override render(): ReactNode {
    const { filterObject, onPassFilterData } = this.props;
    const { placeholders, kartablServices, serviceNames, creationDateFrom, creationDateTo, sourceDeposit } =
      i18n.kartabl;
    const services = Object.fromEntries(SERVICES.map((name) => [name, serviceNames[name]]));
    return (
      <FilterForm
        fields={{
          description: textField(placeholders.description, filterObject.description),
          serviceName: choiceField(kartablServices, services, filterObject.serviceName),
          fromCreationDate: dayField(creationDateFrom, filterObject.fromCreationDate),
          toCreationDate: dayField(creationDateTo, filterObject.toCreationDate),
          sourceDepositNumber: depositField(sourceDeposit, filterObject.sourceDepositNumber),
        }}
        check={({ fromCreationDate, toCreationDate }) => checkDays(fromCreationDate, toCreationDate)}
        onSearch={(filter) => onPassFilterData(filter, () => this.navigationPop())}
      />
    );
  }
}
