import { createRef, type ReactNode } from 'react';
import { type ImageSourcePropType, View } from 'react-native';
import { vibrate } from '#/platform/vibration';
import { BaseComponent } from '../base/BaseComponent';
import { Loader } from '../basics/Loader';
import { type CarouselHandle, CustomCarousel } from '../carousel/CustomCarousel';
import { EmptySliderItem } from './EmptySliderItem';
import { SliderStyles } from './SliderStyles';

export interface AccountSliderProps<Item, Chosen = Item> {
  readonly loading?: boolean;
  /** "light" on a dark or coloured ground. */
  readonly loadingColor?: 'dark' | 'light';
  /** The list could not be loaded. */
  readonly error?: boolean;
  /** The page that shows first; from then on an account stays in sight wherever a new list puts it. */
  readonly currentSliderIndex?: number;
  /** Offered where there is nothing to show. */
  readonly refreshFunction?: () => void;
  /** Hears of the account in sight: at first, and whenever another one comes into sight. */
  readonly onSnapToItem?: (item: Item) => void;
  /** The accounts are being managed, not chosen. */
  readonly showMoreButton?: boolean;
  /** Shown in a strip under each account; a press on the strip chooses it. */
  readonly itemFooterView?: ReactNode;
  readonly itemFooterButton?: ReactNode;
  readonly onItemFooterButtonPress?: (item: Chosen) => void;
}

/** What a slider asks of the faces it shows. */
interface SliderFace {
  setNicknameLoading(loading: boolean): void;
}

/** What the sliders of cards and deposits have in common. */
export abstract class AccountSlider<
  Item extends object,
  Face extends SliderFace,
  Props extends AccountSliderProps<Item, never>,
> extends BaseComponent<Props> {
  protected readonly carousel = createRef<CarouselHandle>();
  private readonly faces = new Map<string, Face>();
  /** The account that the owner believes to be in sight. */
  private reported?: string;
  /** The one that was, also while the list is being loaded again. */
  private inSight?: string;

  /** In the order of the pages. */
  protected abstract getItems(): readonly Item[];
  protected abstract keyOf(item: Item): string;
  protected abstract renderFace(item: Item, keep: (face: Face | null) => void): ReactNode;
  protected abstract describe(): {
    readonly label: string;
    readonly image: ImageSourcePropType;
    readonly empty: string;
    readonly failed: string;
  };

  /** Places are those of the list as it is now, which may not have been drawn yet. */
  snapToItem = (index: number): void => this.forceUpdate(() => this.carousel.current?.snapToItem(index));

  getCurrentSliderIndex = (): number => this.carousel.current?.getCurrentIndex() ?? 0;

  /** Without an account the one in sight is meant; by the time the bank answers, that may be another one. */
  setNicknameLoading = (loading: boolean, item?: Item): void =>
    this.getFace(item)?.setNicknameLoading(loading);

  protected getFace(
    item: Item | undefined = this.getItems()[this.getCurrentSliderIndex()],
  ): Face | undefined {
    return item && this.faces.get(this.keyOf(item));
  }

  /** The account in sight may have gone with a new list; nobody must pay from it. */
  override componentDidUpdate(): void {
    if (!this.carousel.current) this.reported = undefined;
    const item = this.getItems()[this.getCurrentSliderIndex()];
    if (item && this.reported !== undefined && this.keyOf(item) !== this.reported) this.report(item);
  }

  private report(item: Item): void {
    this.reported = this.inSight = this.keyOf(item);
    this.props.onSnapToItem?.(item);
  }

  private readonly turn = (item: Item): void => {
    vibrate(5);
    this.report(item);
  };

  private readonly reportFirst = (): void => {
    const item = this.getItems()[this.getCurrentSliderIndex()];
    if (item) this.report(item);
  };

  private renderPage(item: Item): ReactNode {
    const key = this.keyOf(item);
    return this.renderFace(item, (face) => {
      if (face) this.faces.set(key, face);
      else this.faces.delete(key);
    });
  }

  private renderContent(): ReactNode {
    const { loading, loadingColor = 'dark', error, currentSliderIndex, refreshFunction } = this.props;
    if (loading) return <Loader loading color={loadingColor} />;
    const items = this.getItems();
    const known = items.findIndex((item) => this.keyOf(item) === this.inSight);
    const { label, image, empty, failed } = this.describe();
    if (items.length === 0) {
      return (
        <EmptySliderItem image={image} message={error ? failed : empty} onTryAgainPress={refreshFunction} />
      );
    }
    return (
      <CustomCarousel
        ref={this.carousel}
        data={items}
        keyExtractor={(item) => this.keyOf(item)}
        renderItem={({ item }) => this.renderPage(item)}
        initialIndex={known < 0 ? currentSliderIndex : known}
        onSnapToItem={this.turn}
        onLayout={this.reportFirst}
        label={label}
        onDark={loadingColor === 'light'}
      />
    );
  }

  override render(): ReactNode {
    const { itemFooterView, loading } = this.props;
    const isVacant = !loading && this.getItems().length === 0;
    return (
      <View style={SliderStyles.sliderContainer(Boolean(itemFooterView), isVacant)}>
        {this.renderContent()}
      </View>
    );
  }
}
