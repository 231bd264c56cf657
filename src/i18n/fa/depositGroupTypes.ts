import type { depositGroupTypes as english } from '../en/depositGroupTypes';

export const depositGroupTypes: typeof english = {
  JARI_ACCOUNT: 'سپرده جاری',
  SPECIAL_LONG_ACCOUNT: 'سپرده بلندمدت ویژه',
  OTHERS: 'سایر سپرده‌ها',
  EDARE_SHODE: 'وجوه اداره‌شده',
  ANDOKHTE_ACCOUNT: 'سپرده اندوخته',
  SPECIAL_SHORT_ACCOUNT: 'سپرده سرمایه‌گذاری کوتاه‌مدت ویژه',
  PASANDAZ: 'سپرده پس‌انداز',
  SHORT_ACCOUNT: 'سپرده کوتاه‌مدت',
  LONG_ACCOUNT: 'سپرده بلندمدت',
};
