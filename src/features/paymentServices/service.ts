import { System } from '#/app/System';
import { StringUtils } from '#/kit/utils';

/** The bank names things in its own language and in the other one. */
export interface Named {
  readonly title?: string;
  readonly foreignTitle?: string;
}

export interface ServiceInput extends Named {
  readonly id: string;
  readonly isAmount?: boolean;
  readonly maxValueLength?: number;
}

/** What can be paid for. */
export interface Service extends Named {
  readonly id: string;
  readonly inputParameters?: readonly ServiceInput[];
}

export interface ServiceGroup extends Named {
  readonly payments?: readonly Service[];
  readonly childGroups?: readonly ServiceGroup[];
}

/** By the inputs' ids; always texts. */
type FormValues = Readonly<Record<string, string>>;

/** What the bank makes of an order before it is paid. */
export interface ServicePreview extends Named {
  readonly amount: string | number;
  readonly currency?: string;
  /** Chooses picture, name and colour. */
  readonly paymentServiceType?: string;
  readonly constraints?: readonly string[];
}

export interface ServiceOrder {
  readonly selectedPayment: Service;
  readonly confirmData: ServicePreview;
  readonly formValues: FormValues;
}

export function nameOf({ title = '', foreignTitle = '' }: Named): string {
  const { currentLocale, defaultLocale } = System.getInstance().themeConfig.localeSetting;
  return (currentLocale ?? defaultLocale) === defaultLocale ? title : foreignTitle || title;
}

/** What the customer has typed, unless he has left the form empty; sums are shown by the bank's own word. */
export function getTypedInputs({ selectedPayment, formValues }: ServiceOrder): readonly ServiceInput[] {
  const { inputParameters = [] } = selectedPayment;
  if (!formValues[inputParameters[0]?.id ?? '']) return [];
  return inputParameters.filter(({ foreignTitle = '' }) => !/amount/i.test(foreignTitle));
}

export const formatSum = ({ amount, currency }: Pick<ServicePreview, 'amount' | 'currency'>): string =>
  StringUtils.formatAmountWithCurrency(amount, currency);
