import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { i18n } from '#/i18n';
import { CustomButton, CustomButtonStyles, RadioGroup } from '#/kit/ui';
import { PermissionUtils, Permissions, StringUtils } from '#/kit/utils';
import { PinHint, PinPanel } from './PinPanel';
import type { SecondPins } from './secondPins';

export const STATIC_PIN_TYPES = { LimitedStaticPin: 'LimitedStaticPin', StaticPin: 'StaticPin' } as const;

interface StaticPinPanelProps {
  readonly pins: SecondPins;
  /** True if the card has a static second PIN, whether switched on or off. */
  readonly isDefined: boolean;
  /** True if the customer may use a static PIN for all amounts. */
  readonly isUnlimited: boolean;
  /**
   * Counts the customer's choices. Each one mounts the buttons again, so that they show what the bank has confirmed.
   */
  readonly tries: number;
  readonly bankName: string;
  readonly onChange: (changes: Partial<SecondPins>) => void;
  readonly onSetPress: () => void;
  readonly onChangePress: () => void;
}

const { LimitedStaticPin, StaticPin } = STATIC_PIN_TYPES;

export function StaticPinPanel(props: StaticPinPanelProps): ReactNode {
  const { pins, isDefined, isUnlimited, tries, bankName, onChange } = props;
  const texts = i18n.changeSecondPassword;
  const isOn = pins.isLimitedOn || pins.isStaticOn;
  const canSet = PermissionUtils.userHasPermissions(Permissions.SET_CARD_SECOND_PIN);
  const canChange = PermissionUtils.userHasPermissions(Permissions.CHANGE_CARD_SECOND_PASSWORD);
  const choose = (kind: unknown) =>
    onChange({ isLimitedOn: kind === LimitedStaticPin, isStaticOn: kind === StaticPin });

  return (
    <PinPanel
      title={texts.staticPinTitle}
      guide={isUnlimited || !isDefined ? texts.staticSecondPinGuide : texts.limitedStaticPinDescription}
      isOn={isOn}
      onSwitch={isDefined ? (on) => onChange({ isLimitedOn: on, isStaticOn: false }) : undefined}
    >
      {isDefined && isOn && (isUnlimited || pins.isStaticOn) && (
        <View style={styles.kinds}>
          <RadioGroup
            key={`${tries} ${pins.isLimitedOn}`}
            orientation="vertical"
            defaultSelectedValue={pins.isLimitedOn ? LimitedStaticPin : StaticPin}
            options={[
              { title: texts.limitedStaticPinGuide, value: LimitedStaticPin },
              { title: texts.unLimitedStaticPinGuide, value: StaticPin },
            ]}
            onSelectionChange={choose}
          />
        </View>
      )}
      {!isDefined && !canSet && (
        <PinHint text={StringUtils.replacePlaceholders(texts.staticPinActivatedTitle, bankName)} />
      )}
      {isDefined && isOn && canChange && <Link title={texts.changePassword} onPress={props.onChangePress} />}
      {(isOn || !isDefined) && canSet && <Link title={texts.setCardSecondPin} onPress={props.onSetPress} />}
    </PinPanel>
  );
}

const Link = ({ title, onPress }: { readonly title: string; readonly onPress: () => void }): ReactNode => (
  <CustomButton
    title={title}
    backgroundStyles={[CustomButtonStyles.link, styles.link]}
    textStyles={CustomButtonStyles.textLink}
    onPress={onPress}
  />
);

const styles = StyleSheet.create({
  kinds: { marginTop: 15 },
  link: { alignSelf: 'flex-start', margin: 0, marginStart: -15, marginTop: 5 },
});
