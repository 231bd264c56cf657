import { type ReactNode, useState } from 'react';
import { View } from 'react-native';
import { i18n, textOf } from '#/i18n';
import {
  CustomText,
  forgetMistake,
  openSheet,
  Order,
  Sheet,
  SheetButtons,
  type SheetProps,
  showMistake,
  useSheetLock,
} from '#/kit/ui';
import type { ChequeSheetRecord } from '#/models/ChequeSheet';
import { IntegratedReceiptTypes } from '#/models/IntegratedReceiptTypes';
import { Apis } from '#/network/Apis';
import type { Finding } from '#/security/payment/Order';
import { ReasonItem } from '#/security/payment/ReasonItem';
import { ChequeStatus } from '../../shared/enumerations';
import { booksOf, type PlaceOfSheet, readSheet, writeUnlessMistakable } from './sheetOrders';

interface Lost {
  readonly place: PlaceOfSheet;
  readonly cheque: ChequeSheetRecord;
  /** Called when the bank refuses to block the cheque sheet, since the sheet may have changed. */
  readonly onRefused: () => void;
}

/**
 * Finds out whether a cheque sheet was blocked when the bank's answer got lost. If not, the order can be repeated,
 * since the bank blocks a sheet only once.
 */
async function findBlocked(place: PlaceOfSheet): Promise<Finding<ChequeSheetRecord> | undefined> {
  const sheet = await readSheet(place);
  if (sheet?.status === ChequeStatus.INTERBANK_BLOCK) return { is: 'done', answer: sheet };
  return sheet?.blockable ? { is: 'notDone' } : undefined;
}

function blockCheque({ place, cheque, onRefused }: Lost, blockedReason: string): Order {
  const { depositNumber, serialNumber } = place;
  const command = Apis.cheque.blockCheque({ depositNumber, sheetSerialNumbers: serialNumber, blockedReason });
  return new Order(
    command.followedBy(() => readSheet(place)),
    {
      refusals: 'exceptions.login',
      onRefused,
      trace: { find: () => findBlocked(place), place: booksOf(place) },
      receipt: (found) => ({
        title: i18n.integratedReceipt.types.cheque.BLOCK_ACTION,
        receiptType: IntegratedReceiptTypes.CHEQUE,
        receiptInfo: {
          ...cheque,
          dueDate: cheque.registeredCheckDate,
          chequeStatus: found?.status,
          reason: textOf(i18n.cheque.blockReasons, blockedReason),
        },
      }),
    },
  );
}

function BlockReasonsPicker({ sheet, ...lost }: SheetProps & Lost): ReactNode {
  const lock = useSheetLock(sheet);
  const [chosen, setChosen] = useState<string>();
  const { blockHint } = i18n.payCheque.screens.preview;
  const codes = Object.keys(i18n.cheque.blockReasons);

  const choose = (code: string): void => {
    forgetMistake();
    setChosen(code);
  };

  const block = (): void => {
    if (chosen === undefined) showMistake(i18n.exceptions.payCheque.block_reason_is_required.trim());
    else void lock.carryOut(() => writeUnlessMistakable(lost.place, () => blockCheque(lost, chosen)));
  };

  return (
    <Sheet
      sheet={sheet}
      title={i18n.cheque.blockSheetReason}
      loading={lock.isLocked}
      draggable={!lock.isLocked}
      buttons={
        <SheetButtons
          title={i18n.integratedReceipt.types.cheque.BLOCK_ACTION}
          isDanger
          onPress={block}
          secondTitle={i18n.general.cancel}
          onSecondPress={sheet.dismiss}
        />
      }
    >
      <CustomText style={{ marginBottom: 15 }}>{blockHint}</CustomText>
      <View role="radiogroup" aria-label={blockHint}>
        {codes.map((code, index) => (
          <ReasonItem
            key={code}
            index={index}
            itemCount={codes.length}
            selectedIndex={chosen === undefined ? undefined : codes.indexOf(chosen)}
            reason={{ code, description: textOf(i18n.cheque.blockReasons, code) }}
            onPress={() => choose(code)}
          />
        ))}
      </View>
    </Sheet>
  );
}

/** Asks why a cheque sheet is to be blocked, such as loss or robbery, and blocks it. */
export const blockSheet = (lost: Lost): void => void openSheet(BlockReasonsPicker, lost);
