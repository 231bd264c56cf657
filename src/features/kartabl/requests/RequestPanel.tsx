import type { ReactNode } from 'react';
import { View } from 'react-native';
import { i18n } from '#/i18n';
import { CustomText, fact, PanelContainer } from '#/kit/ui';
import { DateUtils, StringUtils } from '#/kit/utils';
import type { KartablDetail } from '#/network/services/kartablServices';
import { Constants } from '#/theme/Constants';
import { fittingSize } from '#/ui/styles/fittingSize';
import { type Fact, factIfAny } from '#/ui/facts/facts';
import { KartablStatus } from '#/ui/messages/KartablStatus';
import { grown } from '#/ui/styles/grown';
import { SharedLine } from '#/ui/styles/sharedLine';
import { themedStyles } from '#/ui/styles/themedStyles';
import { cleanName } from '#/utils/text/cleanup';
import { nameKartablService } from '#/utils/kartabl/kartablNames';

const LARGEST_AMOUNT = 28;
const CURRENCY_WIDTH = 110;

const writeTime = (time?: number): string => DateUtils.toLocaleDate(time, DateUtils.Formats.fullDate5);

/** What the request asks for, beginning with the amount. */
export function RequestPanel({ detail }: { readonly detail: KartablDetail }): ReactNode {
  const { kartablId, serviceName, status, amount, currency } = detail;
  const texts = i18n.kartabl;
  const facts: readonly (Fact | undefined)[] = [
    factIfAny(texts.sourceDeposit, detail.sourceDepositNumber),
    fact(texts.kartablId, kartablId),
    factIfAny(texts.creationDate, writeTime(detail.creationDate)),
    factIfAny(texts.expireDate, writeTime(detail.expireDate)),
    factIfAny(texts.referenceId, detail.referenceId),
  ];
  const sum = amount === undefined ? '' : StringUtils.separateNumberWithCommas(amount);
  return (
    <PanelContainer hasShadow>
      <View style={styles.top}>
        <CustomText fontWeight="bold" style={styles.service}>
          {nameKartablService(serviceName)}
        </CustomText>
        <KartablStatus status={status} />
      </View>
      {sum !== '' && (
        <View accessible style={styles.sum}>
          <CustomText
            fontWeight="bold"
            maxFontSizeMultiplier={1}
            style={[
              styles.amount,
              { fontSize: fittingSize(sum, Constants.screenWidth - CURRENCY_WIDTH, LARGEST_AMOUNT) },
            ]}
          >
            {sum}
          </CustomText>
          <CustomText>{StringUtils.getCurrencyName(currency)}</CustomText>
        </View>
      )}
      <View style={styles.facts}>
        {facts.map(
          (one) =>
            one && (
              <View key={one.label} accessible style={styles.fact}>
                <CustomText kind="note" quiet>
                  {one.label}
                </CustomText>
                <CustomText kind="note">{one.value}</CustomText>
              </View>
            ),
        )}
      </View>
      {detail.description ? (
        <View accessible style={styles.description}>
          <CustomText kind="note" quiet>
            {texts.description}
          </CustomText>
          <CustomText kind="note">{cleanName(detail.description)}</CustomText>
        </View>
      ) : null}
    </PanelContainer>
  );
}

const styles = themedStyles(() => ({
  top: { ...SharedLine.line, alignItems: 'flex-start' },
  service: SharedLine.text,
  sum: { flexDirection: 'row', alignItems: 'center', gap: 8, marginBottom: 10 },
  amount: { lineHeight: 44 },
  facts: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 10 },
  // Large letters need the width of both columns.
  fact: { width: grown(1) > 1.2 ? '100%' : '50%', paddingEnd: 5 },
  description: { marginTop: 10 },
}));
