import { useEffect, useRef, useState, type ReactNode } from 'react';
import { View } from 'react-native';
import { System } from '#/app/System';
import { session } from '#/network/session';
import { CustomButton } from '#/ui/basics/CustomButton';
import { CustomButtonStyles } from '#/ui/basics/CustomButtonStyles';
import { say, Specimen } from '#/ui/gallery/Specimen';
import { signIn } from '#/ui/gallery/signIn';
import { Loader } from '#/ui/basics/Loader';
import { OtpUtils } from '#/utils/otp/OtpUtils';
import { CardSecondPasswordInput } from '#/security/CardSecondPasswordInput';
import { showEnrollModal, showSignModal } from '#/security/certificates/certificateSheets';
import { ConstraintsInput } from '#/security/ConstraintsInput';
import { OtpItem } from '#/security/otp/OtpItem';
import { OtpSmsInput, type OtpSmsInputProps } from '#/security/otp/OtpSmsInput';

const SEED = '3132333435363738393031323334353637383930';
const PIN = '123456';
const PERIOD = 30_000;

/** The states in which the phone's generator of one-time passwords can be. */
const GENERATORS = {
  off: 'Codes by SMS',
  inactive: 'Generator to be activated',
  locked: `Generator behind its PIN (${PIN})`,
  open: 'Generator open',
} as const;
type Generator = keyof typeof GENERATORS;

async function arrange(generator: Generator): Promise<void> {
  await signIn();
  const system = System.getInstance();
  system.mivoServerConfigs.internalOtpEnabled = generator !== 'off';
  system.mivoServerConfigs.ticketGeneratedMethod = generator === 'off' ? '' : 'OTP';
  // Sets the session to the state between the two steps of a login.
  const { way, cif } = session;
  if (way) session.begin({ way, cif });
  if (generator !== 'locked') session.enter();
  await OtpUtils.resetAllOtpConfigs();
  if (generator === 'locked' || generator === 'open') {
    await OtpUtils.setPassword(PIN);
    await OtpUtils.addNewOtp(undefined, 'MODERN_FIRST_PASSWORD', undefined, 5, PERIOD, SEED);
    await OtpUtils.addNewOtp(undefined, 'CARD_SECOND_PASSWORD', undefined, 6, PERIOD, SEED);
  }
  await OtpUtils.addNewOtp(undefined, 'BRANCH', undefined, 6, PERIOD, SEED);
}

function Code({ isCounting = false, ...props }: OtpSmsInputProps & { isCounting?: boolean }): ReactNode {
  const [value, setValue] = useState(props.value);
  const input = useRef<OtpSmsInput>(null);
  useEffect(() => {
    if (isCounting) input.current?.startCounting();
  }, [isCounting]);
  return (
    <OtpSmsInput
      {...props}
      ref={input}
      value={value}
      onChangeText={setValue}
      onStickButtonPress={() => input.current?.startCounting()}
      placeholder={say('رمز', 'Code')}
      keyboardType="numeric"
      secureTextEntry
    />
  );
}

function CardPin({ isStatic = false }: { readonly isStatic?: boolean }): ReactNode {
  const [pin, setPin] = useState('');
  const input = useRef<CardSecondPasswordInput>(null);
  return (
    <CardSecondPasswordInput
      ref={input}
      value={pin}
      onPinChange={setPin}
      onOtpUpdate={setPin}
      onSendOtpPress={() => input.current?.startCountingSecondPass()}
      pan="9900011650146821"
      isDynamicPinEnabled={!isStatic}
      onlyStaticPin={isStatic}
    />
  );
}

/**
 * Shows every field for a second factor, in the gallery of widgets. Their states depend on the phone, so buttons change
 * the phone's state.
 */
export function SecondFactorsSection(): ReactNode {
  const [generator, setGenerator] = useState<Generator>('off');
  const [isReady, setReady] = useState(false);
  useEffect(() => {
    setReady(false);
    void arrange(generator).then(() => setReady(true));
  }, [generator]);

  if (!isReady) return <Loader loading />;
  return (
    <View key={generator}>
      {Object.entries(GENERATORS).map(([name, title]) => (
        <CustomButton
          key={name}
          title={title}
          disable={name === generator}
          backgroundStyles={CustomButtonStyles.secondary}
          textStyles={CustomButtonStyles.textSecondary}
          onPress={() => setGenerator(name as Generator)}
        />
      ))}
      <Specimen caption="Card's second password, dynamic and static">
        <View style={{ gap: 10 }}>
          <CardPin />
          <CardPin isStatic />
        </View>
      </Specimen>
      <Specimen caption="All proofs at once">
        <ConstraintsInput
          showSecondPassword
          showTicket
          showOtpCounter
          showOtpChallenge
          otpChallengeValues={{ first: '' }}
        />
      </Specimen>
      <Specimen caption="Code field: to be asked for, on its way, sent, used already">
        <View style={{ gap: 10 }}>
          <Code hasStickButton value="" />
          <Code hasStickButton loading value="" />
          <Code hasStickButton isCounting value="48213" />
          <Code otpUsageLessThanPeriod value="48213" />
        </View>
      </Specimen>
      <Specimen caption="Certificates: to be enrolled, one or either; to sign with">
        <CustomButton
          title={say('یک گواهی', 'One to enrol')}
          onPress={() => void showEnrollModal({ certificateList: ['NAMAD'] })}
        />
        <CustomButton
          title={say('دو گواهی', 'Two to enrol')}
          onPress={() => void showEnrollModal({ certificateList: ['NAMAD', 'ETEMAD'] })}
        />
        <CustomButton
          title={say('امضا', 'Sign')}
          onPress={() => void showSignModal({ certificateList: ['NAMAD', 'ETEMAD'] })}
        />
      </Specimen>
      <Specimen caption="Generator">
        <OtpItem
          otpType="BRANCH"
          otpTitle={say('رمز شعبه', 'Branch password')}
          otpGenerationPeriod={PERIOD}
        />
      </Specimen>
    </View>
  );
}
