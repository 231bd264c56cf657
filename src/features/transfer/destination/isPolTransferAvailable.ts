import { Bank } from '#/app/Bank';
import { BanksInfo } from '#/kit/utils';
import { TransferApi } from '#/network/apis/TransferApi';

/** Whether instant transfers (pol) to this IBAN are possible today. Both banks must take part in them. */
export async function isPolTransferAvailable(iban: string): Promise<boolean> {
  try {
    const { data } = await TransferApi.activeBanks();
    const codes = data.activeBanks.map(({ code }) => code);
    const ownCode = BanksInfo.getByBankName(Bank.getInstance().bankId).iban;
    return ownCode !== '' && codes.includes(ownCode) && codes.includes(iban.slice(4, 7));
  } catch {
    return false;
  }
}
