import type { ReactNode } from 'react';
import { ScrollView, View } from 'react-native';
import { i18n } from '#/i18n';
import { CustomText } from '#/kit/ui';
import { IntegratedReceiptTypes as Types } from '#/models/IntegratedReceiptTypes';
import type { IntegratedReceiptProps } from '#/models/ReceiptInfo';
import { reachByKeys } from '#/platform/reachByKeys';
import { Colors } from '#/theme/Colors';
import { Constants } from '#/theme/Constants';
import { TearLine } from '#/ui/receipt/TearLine';
import { Elevation } from '#/ui/styles/elevation';
import { Surface } from '#/ui/styles/Surface';
import { TEXT_END } from '#/ui/styles/textEnd';
import { themedStyles } from '#/ui/styles/themedStyles';
import { Tones } from '#/ui/styles/tones';
import type { HoldBody } from './ReceiptBodyHandle';
import { ReceiptExtraView } from './ReceiptExtraView';
import { getDestinationComment, getReceiptReferenceNumber } from './receiptFields';
import { ReceiptHeader } from './ReceiptHeader';
import { ReceiptKindSwitch } from './ReceiptKindSwitch';
import { SectionHeading } from './SectionHeading';

type ReceiptBodyViewProps = IntegratedReceiptProps & {
  /** Draws the receipt as the picture that customers share: without animations and buttons. */
  readonly isShare?: boolean;
  /** Shown as the receipt's time if its record has none. */
  readonly openedAt?: Date;
  readonly holdBody?: HoldBody;
};

/** A receipt, on the screen or as a picture. */
export function ReceiptBodyView(props: ReceiptBodyViewProps): ReactNode {
  if (props.isShare) {
    return (
      <View style={styles.paper}>
        <ReceiptPanelView {...props} />
      </View>
    );
  }
  return (
    <ScrollView
      ref={reachByKeys}
      showsVerticalScrollIndicator={false}
      contentContainerStyle={styles.scrolled}
    >
      <ReceiptPanelView {...props} />
      <ReceiptExtraView {...props} />
    </ScrollView>
  );
}

function ReceiptPanelView(props: ReceiptBodyViewProps): ReactNode {
  const { isShare = false, automateTransferDetails, displayConfig } = props;
  return (
    <Surface value="panel">
      <View style={[styles.panel, isShare && styles.sharedPanel]}>
        <ReceiptHeader content={props} isShare={isShare} hideStatus={displayConfig?.hideStatus} />
        <TearLine />
        <View style={styles.sections}>
          <ReceiptKindSwitch
            {...props}
            isShare={isShare}
            isAutomateTransferRegistration={automateTransferDetails !== undefined}
          />
        </View>
        <ReceiptDestinationCommentView {...props} />
        <ReceiptReferenceNumberView {...props} />
      </View>
    </Surface>
  );
}

function ReceiptDestinationCommentView({
  receiptType,
  receiptInfo,
  isAutomateTransfer,
}: ReceiptBodyViewProps): ReactNode {
  const comment = receiptType === Types.TRANSFER && isAutomateTransfer && getDestinationComment(receiptInfo);
  if (!comment) return null;
  return (
    <View style={styles.comment}>
      <SectionHeading title={i18n.paymentScreen.destinationComment} />
      <CustomText kind="note" resizable={false} fontWeight="bold" style={styles.commentText}>
        {comment}
      </CustomText>
    </View>
  );
}

function ReceiptReferenceNumberView(props: ReceiptBodyViewProps): ReactNode {
  const referenceNumber = getReceiptReferenceNumber(props);
  if (props.isAutomateTransfer || !referenceNumber) return null;
  return (
    <View style={styles.reference}>
      <CustomText kind="note" quiet resizable={false} fontWeight="bold">
        {i18n.receipt.params.REFERENCE_NUMBER}
      </CustomText>
      <CustomText resizable={false} fontWeight="bold" selectable style={styles.referenceNumber}>
        {referenceNumber}
      </CustomText>
    </View>
  );
}

const styles = themedStyles(() => ({
  paper: { padding: 15, backgroundColor: Colors.screenBackgroundColor },
  scrolled: { paddingBottom: 10 },
  panel: {
    // On a small phone, a taller panel would hide that "Show bills" follows below it.
    minHeight: Math.min(400, Constants.screenHeight * 0.6),
    marginTop: 10,
    marginHorizontal: 15,
    marginBottom: 15,
    borderRadius: Constants.panelRadius,
    backgroundColor: Colors.panelBackgroundColor,
    overflow: 'hidden',
    ...Elevation.tile,
  },
  sharedPanel: { marginHorizontal: 10, marginBottom: 10 },
  sections: { flexGrow: 1, paddingTop: 5, paddingBottom: 15 },
  comment: { padding: 25, paddingTop: 10 },
  commentText: { marginTop: 10 },
  reference: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: 10,
    marginHorizontal: 25,
    paddingVertical: 15,
    borderTopWidth: 1,
    borderColor: Tones.hairline,
  },
  referenceNumber: { flexShrink: 1, marginStart: 'auto', textAlign: TEXT_END },
}));
