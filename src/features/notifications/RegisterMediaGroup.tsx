import { createRef, type ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { ScreensName } from '#/app/ScreensName';
import { i18n } from '#/i18n';
import {
  BaseScreen,
  CustomText,
  CustomTextInput,
  DepositPicker,
  FormScroll,
  Order,
  PageLock,
  PanelContainer,
  ScreenView,
  showSuccess,
} from '#/kit/ui';
import { AppConstants, DateUtils, Services, StringUtils } from '#/kit/utils';
import { feeSource } from '#/models/depositKinds';
import type { MediaGroup } from '#/network/services/notificationServices';
import type { Finding, Whereabouts } from '#/security/payment/Order';
import { Icons } from '#/theme/Icons';
import { HintList } from '#/ui/basics/HintRowItem';

export interface RegisterMediaGroupProps {
  readonly group: MediaGroup;
  /** Whether the customer already uses this kind of notification. */
  readonly isCurrent: boolean;
  readonly onRegistered: () => void;
}

interface State {
  readonly address?: string;
  readonly depositNumber?: string;
}

const mediasPlace = (): Whereabouts => ({
  screenName: ScreensName.pushNotificationReport.pushMediasSetting,
  title: i18n.notificationCenter.mediaSelectionSetting,
});

const CHANGE_NUMBER = ScreensName.mobileNumberManagement.userMobileNumber;

/** The costs and the address of one kind of notification, before the customer orders it. */
export class RegisterMediaGroup extends BaseScreen<RegisterMediaGroupProps, State> {
  override state: State = { address: this.props.group.mediaAddress };
  private readonly lock = createRef<PageLock>();

  override componentDidMount(): void {
    this.subscribe<string>([AppConstants.OBSERVER_TOPICS.UPDATE_USER_MOBILE_NUMBER], ({ data }) =>
      this.setState({ address: data }),
    );
  }

  private get isFeeDue(): boolean {
    return !this.props.isCurrent && (this.props.group.commission ?? 0) > 0;
  }

  private readonly register = (): void => {
    const { group, onRegistered } = this.props;
    const { address, depositNumber } = this.state;
    const { mediaCommission, mediaRegisteredSuccessfullyMessage } = i18n.notificationCenter;
    if (!address) this.showMistake(mediaCommission.addMobileNumberValidation);
    else if (this.isFeeDue && !depositNumber) this.showMistake(mediaCommission.chooseDepositValidation);
    else {
      void this.lock.current?.carryOut(
        () =>
          new Order(Services.registerToMediaGroup({ mediaGroupId: group.mediaGroupId, depositNumber }), {
            onDone: () => {
              this.navigationPop();
              onRegistered();
              showSuccess(mediaRegisteredSuccessfullyMessage);
            },
            refusals: 'notificationCenter.exceptions',
            // The customer may have ordered this kind of notification on another phone, so reload the list.
            onRefused: onRegistered,
            trace: { find: () => this.findRegistered(), place: mediasPlace() },
          }),
      );
    }
  };

  private async findRegistered(): Promise<Finding<unknown>> {
    const { data } = await Services.getMediaGroupsInformation({});
    const isRegistered = data.currentId === this.props.group.mediaGroupId;
    return isRegistered ? { is: 'done', answer: undefined } : { is: 'notYet' };
  }

  private renderHints(): ReactNode {
    const { isCurrent, group } = this.props;
    const { mediaIsActiveUntil, unlimitedDate, mediaCommission } = i18n.notificationCenter;
    const day = DateUtils.toLocaleDate(group.mediaExpireDate, DateUtils.Formats.simpleDate8);
    const free = isCurrent ? mediaCommission.commissionIsPaid.info1 : mediaCommission.free.info1;
    const fee = this.isFeeDue
      ? mediaCommission.commissionTitle.replaceAll(
          '%Amount%',
          StringUtils.formatAmountWithCurrency(group.commission),
        )
      : free;
    return <HintList hints={[day ? mediaIsActiveUntil.replaceAll('%Date%', day) : unlimitedDate, fee]} />;
  }

  private renderAddress(): ReactNode {
    const { mediaAddressTitle, mediaCommission } = i18n.notificationCenter;
    const { address } = this.state;
    const open = () =>
      this.navigateTo({ screenName: CHANGE_NUMBER, passProps: { updateMobileNumber: true } });
    const accessibilityLabel = address ? i18n.general.edit : mediaCommission.mediaWithoutNumber;
    const icon = address ? Icons.generalMedium.edit : Icons.generalMedium.plus;
    return (
      <CustomTextInput
        value={address}
        placeholder={mediaAddressTitle[this.props.group.mediaType]}
        number
        editable={false}
        buttons={[{ icon, accessibilityLabel, onPress: open }]}
      />
    );
  }

  override render(): ReactNode {
    const { saveAndActivate, mediaCommission } = i18n.notificationCenter;
    return (
      <ScreenView
        paddingHorizontal={0}
        footerButtons={this.props.isCurrent ? undefined : [{ text: saveAndActivate, onPress: this.register }]}
      >
        <FormScroll>
          <PanelContainer hasShadow>{this.renderHints()}</PanelContainer>
          <PanelContainer hasShadow style={styles.fields}>
            {this.renderAddress()}
            {this.isFeeDue && (
              <>
                <CustomText>{mediaCommission.chooseDepositText}</CustomText>
                <DepositPicker
                  placeholder={mediaCommission.chooseDeposit}
                  required
                  filter={feeSource()}
                  onSelectItem={(deposit) => this.setState({ depositNumber: deposit?.depositNumber })}
                />
              </>
            )}
          </PanelContainer>
        </FormScroll>
        <PageLock ref={this.lock} />
      </ScreenView>
    );
  }
}

const styles = StyleSheet.create({
  fields: { gap: 15 },
});
