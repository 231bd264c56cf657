import { use, type ReactNode } from 'react';
import { IntegratedReceiptTypes as Types } from '#/models/IntegratedReceiptTypes';
import type { Receipt } from '#/models/ReceiptInfo';
import { billTypeName } from '#/utils/bills/billTypeName';
import { BillReceipt } from './bodies/BillReceipt';
import { CardlessCashReceipt } from './bodies/CardlessCashReceipt';
import { ChangeMainDepositReceipt } from './bodies/ChangeMainDepositReceipt';
import { ChargeGiftCardReceipt } from './bodies/ChargeGiftCardReceipt';
import { ChequeReceipt } from './bodies/ChequeReceipt';
import { CloseDepositReceipt } from './bodies/CloseDepositReceipt';
import { CreditDossierReceipt } from './bodies/CreditDossierReceipt';
import { InaugurateDepositReceipt } from './bodies/InaugurateDepositReceipt';
import { LoanReceipt } from './bodies/LoanReceipt';
import { SmartKestroReceipt } from './bodies/SmartKestroReceipt';
import { TopUpReceipt } from './bodies/TopUpReceipt';
import { TransferReceipt } from './bodies/TransferReceipt';
import { IntegratedReceiptContext } from './IntegratedReceiptContext';
import type { HoldBody } from './ReceiptBodyHandle';

type Props = Receipt & {
  readonly isAutomateTransfer?: boolean;
  readonly isAutomateTransferRegistration: boolean;
  readonly isShare: boolean;
  readonly holdBody?: HoldBody;
};

/** Draws the part of a receipt that depends on its kind. */
export function ReceiptKindSwitch({
  receiptType,
  receiptInfo,
  isAutomateTransfer,
  isAutomateTransferRegistration,
  isShare,
  holdBody,
}: Props): ReactNode {
  const { state, setState } = use(IntegratedReceiptContext);
  switch (receiptType) {
    case Types.TRANSFER:
      return (
        <TransferReceipt
          ref={holdBody}
          receiptInfo={receiptInfo}
          isAutomateTransfer={isAutomateTransfer}
          isAutomateTransferRegistration={isAutomateTransferRegistration}
          isShare={isShare}
          toggleFavouriteTransferButton={(isFavouriteTransfer) => setState({ isFavouriteTransfer })}
        />
      );
    case Types.TOP_UP:
      return <TopUpReceipt ref={holdBody} receiptInfo={receiptInfo} isShare={isShare} />;
    case Types.CARD_LESS_CASH:
      return <CardlessCashReceipt ref={holdBody} receiptInfo={receiptInfo} />;
    case Types.LOAN:
      return (
        <LoanReceipt
          ref={holdBody}
          receiptInfo={receiptInfo}
          isShare={isShare}
          toggleFavouriteContactButton={(isFavouriteContact) => setState({ isFavouriteContact })}
        />
      );
    case Types.CREDIT_DOSSIER:
      return <CreditDossierReceipt ref={holdBody} receiptInfo={receiptInfo} />;
    case Types.CHEQUE:
      return <ChequeReceipt ref={holdBody} receiptInfo={receiptInfo} />;
    case Types.BILL:
      return (
        <BillReceipt
          ref={holdBody}
          receiptInfo={receiptInfo}
          isShare={isShare}
          defaultTitle={billTypeName(receiptInfo.allBills[0]?.type)}
          favouriteBillTitle={state.favouriteBillTitle}
          toggleFavouriteBillButton={(isFavouriteBill, favouriteBillTitle) =>
            setState({ isFavouriteBill, favouriteBillTitle })
          }
        />
      );
    case Types.CHARGE_GIFT_CARD:
      return <ChargeGiftCardReceipt ref={holdBody} receiptInfo={receiptInfo} />;
    case Types.CLOSE_DEPOSIT:
      return <CloseDepositReceipt receiptInfo={receiptInfo} />;
    case Types.CHANGE_CARD_MAIN_DEPOSIT:
      return <ChangeMainDepositReceipt receiptInfo={receiptInfo} isShare={isShare} />;
    case Types.OPEN_DEPOSIT:
      return <InaugurateDepositReceipt receiptInfo={receiptInfo} />;
    case Types.SMART_KESTRO:
      return <SmartKestroReceipt ref={holdBody} receiptInfo={receiptInfo} />;
    default:
      return receiptType satisfies never;
  }
}
