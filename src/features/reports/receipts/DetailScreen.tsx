import { createRef, type ReactNode } from 'react';
import { ScrollView, View } from 'react-native';
import { i18n } from '#/i18n';
import {
  BaseScreen,
  CustomShare,
  LinkButton,
  type Page,
  PagedList,
  type PageRequest,
  ScreenView,
} from '#/kit/ui';
import { PermissionUtils, Permissions, Services } from '#/kit/utils';
import type { ReceiptDestination, DigitalReceipt } from '#/network/services/reportServices';
import { reachByKeys } from '#/platform/reachByKeys';
import { Colors } from '#/theme/Colors';
import { Icons } from '#/theme/Icons';
import { SectionHeader } from '#/ui/lists/SectionHeader';
import { themedStyles } from '#/ui/styles/themedStyles';
import { RecordPanel } from '#/ui/facts/RecordPanel';
import { openDestination } from './openDestination';
import { describeReceipt, generateTextMessage, summarizeDestination } from './receiptFacts';
import { ReceiptPanel } from './ReceiptPanel';

interface State {
  readonly destinations: readonly ReceiptDestination[];
}

const PAGE = 10;

/** One receipt, with everybody who was paid. */
export class DetailScreen extends BaseScreen<{ readonly detail: DigitalReceipt }, State> {
  override state: State = { destinations: [] };

  private readonly keys = new WeakMap<object, string>();
  private lastKey = 0;
  private readonly share = createRef<CustomShare>();

  private readonly load = async ({ offset }: PageRequest): Promise<Page<ReceiptDestination>> => {
    const { receiptId, operationDate } = this.props.detail;
    const { data } = await Services.getReceiptDetail({ receiptId, operationDate, offset });
    return { items: data.receiptDestinationDetails, hasMore: data.hasMoreItem };
  };

  private renderSummary(): ReactNode {
    const { detail } = this.props;
    return <ReceiptPanel receipt={detail} facts={describeReceipt(detail)} />;
  }

  private readonly renderDestination = (destination: ReceiptDestination): ReactNode => {
    const { detail } = this.props;
    return (
      <RecordPanel
        facts={summarizeDestination(detail, destination)}
        actions={
          <LinkButton
            icon={Icons.more}
            title={i18n.receipt.detail}
            onPress={() => openDestination(detail, destination, this.state.destinations.length)}
          />
        }
      />
    );
  };

  /** A batch may contain the same payee and amount twice, so keys are assigned by object. */
  private readonly keyOf = (destination: object): string => {
    const key = this.keys.get(destination) ?? String((this.lastKey += 1));
    this.keys.set(destination, key);
    return key;
  };

  private renderDestinations(): ReactNode {
    const { destinations } = this.state;
    if (!PermissionUtils.userHasPermissions(Permissions.GET_RECEIPT_DETAILS)) {
      return (
        <ScrollView ref={reachByKeys} contentContainerStyle={styles.content}>
          {this.renderSummary()}
        </ScrollView>
      );
    }
    return (
      <PagedList
        load={this.load}
        pageLength={PAGE}
        keyOf={this.keyOf}
        header={
          <>
            {this.renderSummary()}
            {destinations.length > 0 && <SectionHeader title={i18n.receipt.destination} />}
          </>
        }
        renderItem={this.renderDestination}
        onLoad={({ items = [] }) => this.setState({ destinations: items })}
      />
    );
  }

  override render(): ReactNode {
    const { detail, title } = this.props;
    return (
      <ScreenView
        title={title}
        paddingHorizontal={0}
        footerButtons={[
          {
            text: i18n.share.share,
            icon: Icons.generalMedium.share,
            onPress: () => this.share.current?.show(),
          },
        ]}
      >
        {this.renderDestinations()}
        <CustomShare
          ref={this.share}
          imageContent={() => <View style={styles.picture}>{this.renderSummary()}</View>}
          textContent={() => generateTextMessage(detail, this.state.destinations)}
        />
      </ScreenView>
    );
  }
}

const styles = themedStyles(() => ({
  content: { paddingTop: 5 },
  picture: { paddingTop: 15, backgroundColor: Colors.screenBackgroundColor },
}));
