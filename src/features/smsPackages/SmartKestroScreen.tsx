import { createRef, type ReactNode } from 'react';
import { View } from 'react-native';
import { ScreensName } from '#/app/ScreensName';
import { i18n } from '#/i18n';
import {
  BaseScreen,
  CustomText,
  type Page,
  PagedList,
  PanelContainer,
  type RowPlace,
  ScreenView,
} from '#/kit/ui';
import { DateUtils } from '#/kit/utils';
import { SmartKestroContext } from '#/models/SmartKestroContext';
import { Apis } from '#/network/Apis';
import { PacketCategory, type Membership, type SmsPackage } from '#/network/apis/NotificationApi';
import type { NewPackagesProps } from './NewPackagesProps';
import { offerReactivation } from './ReactivationSheet';
import { SmartKestroCurrentActiveItem } from './SmartKestroCurrentActiveItem';
import { SmartKestroPackageItem } from './SmartKestroPackageItem';
import { readPackage } from './SmsPackage';

interface State {
  /** The customer's SMS packages. Unset until the bank has sent them. */
  readonly packages?: readonly SmsPackage[];
  readonly membership?: Membership;
}

const { CURRENT, OLD, NEW } = PacketCategory;

/** The customer's SMS packages: the active one, and those that he can reactivate. */
export class SmartKestroScreen extends BaseScreen<object, State> {
  override state: State = {};
  private readonly list = createRef<PagedList<SmsPackage>>();

  override onShow(): void {
    if (!SmartKestroContext.smartKestroNeedUpdate) return;
    SmartKestroContext.smartKestroNeedUpdate = false;
    this.reload();
  }

  private readonly reload = (): void => {
    this.setState({ packages: undefined });
    void this.list.current?.reload();
  };

  private readonly load = async (): Promise<Page<SmsPackage>> => {
    const { data } = await Apis.notification.getPacketInformation();
    const { packetList = [], currentContactMembershipInfo: membership } = data;
    const packages = packetList.map(readPackage);
    this.setState({ packages, membership });
    const own = [CURRENT, OLD].flatMap((category) =>
      packages.filter((one) => one.packetCategory === category),
    );
    return { items: own };
  };

  private describeVacancy(): string {
    const { defaultKestroIsActive, noPackageIsActivated } = i18n.notificationCenter.smartKestro;
    const { phoneNumber, currentGroupExpirationDate } = this.state.membership ?? {};
    if (!phoneNumber) return noPackageIsActivated;
    const day = DateUtils.toLocaleDate(currentGroupExpirationDate, DateUtils.Formats.simpleDate8);
    return defaultKestroIsActive.replace('{0}', phoneNumber).replace('{1}', day);
  }

  private readonly openNew = (): void => {
    const { packages = [] } = this.state;
    const passProps: NewPackagesProps = {
      packages: packages.filter(({ packetCategory }) => packetCategory === NEW),
      current: packages.find(({ packetCategory }) => packetCategory === CURRENT),
    };
    this.navigateTo({
      screenName: ScreensName.smartKestro.smartKestroAgreements,
      title: i18n.notificationCenter.smartKestro.agreements.title,
      passProps,
    });
  };

  private readonly renderPackage = (item: SmsPackage, { isFirst }: RowPlace): ReactNode => {
    if (item.packetCategory === CURRENT) return <SmartKestroCurrentActiveItem item={item} />;
    const { title, description } = i18n.notificationCenter.smartKestro.oldActivePackageHint;
    return (
      <View>
        {isFirst && (
          <PanelContainer panelType="info">
            <CustomText kind="note" fontWeight="bold">
              {title}
            </CustomText>
            <CustomText kind="note">{description}</CustomText>
          </PanelContainer>
        )}
        <SmartKestroPackageItem item={item} onPress={() => offerReactivation(item, this.reload)} />
      </View>
    );
  };

  override render(): ReactNode {
    const { screenTitle, activateNewPackage, activePackage, oldActivePackage } =
      i18n.notificationCenter.smartKestro;
    return (
      <ScreenView
        title={screenTitle}
        paddingHorizontal={0}
        footerButtons={[{ text: activateNewPackage, disable: !this.state.packages, onPress: this.openNew }]}
      >
        <PagedList
          ref={this.list}
          load={this.load}
          keyOf={({ packetCategory, packetId }) => `${packetCategory} ${packetId}`}
          sectionOf={({ packetCategory }) => (packetCategory === CURRENT ? activePackage : oldActivePackage)}
          renderItem={this.renderPackage}
          emptyMessage={this.describeVacancy()}
          emptyButton={null}
          exceptions="notificationCenter.exceptions"
        />
      </ScreenView>
    );
  }
}
