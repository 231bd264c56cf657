import { type ReactNode, useState } from 'react';
import { View } from 'react-native';
import { i18n, textOf } from '#/i18n';
import {
  CustomText,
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
import { ReasonItem } from '#/security/payment/ReasonItem';
import { findSheets, type PlaceOfSheet, writeUnlessMistakable } from './openSheets';

interface Lost {
  readonly place: PlaceOfSheet;
  readonly cheque: ChequeSheetRecord;
}

function blockCheque({ place, cheque }: Lost, blockedReason: string): Order {
  const { depositNumber, serialNumber } = place;
  const command = Apis.cheque.blockCheque({ depositNumber, sheetSerialNumbers: serialNumber, blockedReason });
  return new Order(
    command.followedBy(() => findSheets(place)),
    {
      refusals: 'exceptions.login',
      receipt: (found) => ({
        title: i18n.integratedReceipt.types.cheque.BLOCK_ACTION,
        receiptType: IntegratedReceiptTypes.CHEQUE,
        receiptInfo: {
          ...cheque,
          dueDate: cheque.registeredCheckDate,
          chequeStatus: found?.[0]?.status,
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
            onPress={() => setChosen(code)}
          />
        ))}
      </View>
    </Sheet>
  );
}

/** Blocks a sheet that was lost or stolen, once its owner has said which of it. */
export const blockSheet = (lost: Lost): void => void openSheet(BlockReasonsPicker, lost);
