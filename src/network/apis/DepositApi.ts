import { api } from '../ApiManager';
import { ApiMapping } from '../ApiMapping';
import type { Fields } from '../fields';

const { deposit } = ApiMapping;

interface Deposits {
  readonly depositList: unknown[];
}

export const DepositApi = {
  liteList: api<Deposits>(deposit.liteList).empty(),
  list: api<Deposits>(deposit.list).record(),
  favorite: api<{ depositNumber?: string }>(deposit.favorite).empty(),
  saveFavorite: api(deposit.save).record<Fields<'depositNumber'>>(),
};
