export const commercial_deposit = 'Commercial' as string;
