import { Apis } from '#/network/Apis';
import type { FirstPinService } from '#/network/apis/CardApi';
import { Services } from '#/network/Services';
import { amount, HOME_ADDRESS, ORDERS, proveCard, SAVINGS } from '../examples';
import { testOperations } from '../testOperations';

/** A card of the customer, and what is printed on it. */
async function readCard() {
  const { pan, cvv2, expirationDate: expDate } = await proveCard();
  return { pan, cvv2, expDate };
}

const setFirstPin = async (serviceType: FirstPinService) =>
  Apis.card.cardFirstPin({ serviceType, ...(await readCard()), pin: '4821' });

testOperations({
  'card/registerDebitCard': ORDERS['card/registerDebitCard'],
  'card/registerCardReplicationRequest': () =>
    Apis.card.registerCardReplicationRequest({
      ...HOME_ADDRESS,
      previousPan: '9900011650146821',
      samePan: true,
    }),
  'card/changeCardMainDeposit': () =>
    Services.changeCardMainDeposit({
      pan: '9900011650146821',
      newDepositNumber: SAVINGS,
      commissionDepositNumber: SAVINGS,
    }),
  'card/chargeCard': () =>
    Apis.card.chargeCard({
      depositNumber: SAVINGS,
      chargeCards: [{ cardPAN: '9900018000000012', amount }],
    }),
  'card/setCardFirstPin/do': () => setFirstPin('SET_CARD_FIRST_PIN'),
  'card/changeCardFirstPin/do': () => setFirstPin('CHANGE_CARD_FIRST_PIN'),
  'card/unblockCard/do': async (app) => {
    const { pan } = await proveCard();
    await app.control('card/block', { pan });
    return setFirstPin('UNBLOCK_CARD');
  },
  'card/setCardSecondPin/do': async () =>
    Services.setCardSecondPin({ ...(await readCard()), pin2: '654321' }),
  'card/changeSecondPassword': async () => {
    const { pan, pin } = await proveCard();
    return Services.changeCardSecondPassword({ pan, pin, newPin: '654321' });
  },
  'card/changeCardSecondPinState': async () =>
    Services.changeCardSecondPinState({
      cardPan: (await proveCard()).pan,
      activateOtp: true,
      activateLimitedStaticPin: true,
    }),
  'card/changeUnlimitedCardSecondPinState': async () =>
    Services.changeUnlimitedCardSecondPinState({
      cardPan: (await proveCard()).pan,
      activateOtp: true,
      activateLimitedStaticPin: false,
      activateStaticPin: false,
    }),
  'card/easyRevoke': async () => Services.revokeCardWithCif({ pan: (await proveCard()).pan }),
  'card/revoke': async () => {
    const { expirationDate, ...card } = await proveCard();
    const [expireYear, expireMonth] = [expirationDate.slice(0, 2), expirationDate.slice(2)];
    return Services.revokeCard({ ...card, expireYear, expireMonth });
  },
});
