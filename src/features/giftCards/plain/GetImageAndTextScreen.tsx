import { createRef, type ReactNode } from 'react';
import { Image, View } from 'react-native';
import { GiftCard, type GiftCardImage } from '#/app/GiftCard';
import { ScreensName } from '#/app/ScreensName';
import { i18n } from '#/i18n';
import {
  BaseScreen,
  CustomText,
  CustomTextInput,
  FormScroll,
  LinkButton,
  PanelContainer,
  ScreenView,
} from '#/kit/ui';
import { AppConstants } from '#/kit/utils';
import { Apis } from '#/network/Apis';
import type { GiftCardCategory } from '#/network/apis/GiftCardApi';
import { Icons } from '#/theme/Icons';
import { type CarouselHandle, CustomCarousel } from '#/ui/carousel/CustomCarousel';
import { themedStyles } from '#/ui/styles/themedStyles';
import { choosePicture } from '../ImagePickerModal';
import { toPicture } from '../ImageUtils';
import { PreparedTexts } from '../TextPickerModal';
import type { NewGiftCard } from './GetAmountAndDetailsScreen';
import { listSteps } from './steps';

interface State {
  readonly image?: GiftCardImage;
  readonly selectedText?: string;
  readonly categoryList: readonly GiftCardCategory[];
}

/** Where the customer chooses the picture and the text of a plain gift card. */
export class GetImageAndTextScreen extends BaseScreen<object, State> {
  private readonly images = GiftCard.getInstance().giftCardImages ?? [];
  override state: State = { image: this.images[0], categoryList: [] };

  private readonly carousel = createRef<CarouselHandle>();

  override componentDidMount(): void {
    Apis.giftCard.getCategoriesAndTexts().then(
      ({ data }) => this.setState({ categoryList: data.giftCardCategoryDetail ?? [] }),
      // If the texts can't be loaded, the card can still be bought without a text.
      () => undefined,
    );
  }

  private readonly showList = async (): Promise<void> => {
    const id = await choosePicture(this.images);
    const index = this.images.findIndex(({ imageId }) => imageId === id);
    if (index >= 0) this.carousel.current?.snapToItem(index);
  };

  private readonly chooseText = async (): Promise<void> => {
    const filled = this.state.categoryList.filter((one) => one.giftCardCategoriesWithTexts?.length);
    const selectedText = await new PreparedTexts().choose(filled);
    if (selectedText) this.setState({ selectedText });
  };

  private readonly goOn = (): void => {
    const { image, selectedText } = this.state;
    if (!image) {
      this.showError(i18n.general.error, i18n.giftCard.chooseImageError);
      return;
    }
    const requestNewGiftCardData: NewGiftCard = {
      backgroundImageFile: toPicture(image.file),
      imageId: image.imageId,
      selectedColor: image.defaultColor,
      selectedText,
    };
    this.navigateTo({
      screenName: ScreensName.virtualGiftCard.getAmountAndDetails,
      title: i18n.giftCard.issueNewGiftCard,
      passProps: { requestNewGiftCardData },
    });
  };

  private readonly renderImage = ({ item }: { readonly item: GiftCardImage }): ReactNode => (
    <Image source={{ uri: toPicture(item.file) }} resizeMode="cover" style={styles.image} />
  );

  override render(): ReactNode {
    const { chooseGiftCardText, listView, chooseText, continue: goOn } = i18n.giftCard;
    return (
      <ScreenView
        paddingHorizontal={0}
        steps={listSteps()}
        currentStep={AppConstants.APP_STEPS.VIRTUAL_GIFT_CARD.GET_IMAGE_TEXT}
        footerButtons={[{ text: goOn, onPress: this.goOn }]}
      >
        <FormScroll>
          <View style={styles.heading}>
            <CustomText role="heading" fontWeight="bold">
              {chooseGiftCardText}
            </CustomText>
            <LinkButton title={listView} onPress={() => void this.showList()} />
          </View>
          <CustomCarousel
            ref={this.carousel}
            data={this.images}
            renderItem={this.renderImage}
            keyExtractor={({ imageId }) => imageId}
            onSnapToItem={(image) => this.setState({ image })}
            label={chooseGiftCardText}
          />
          <PanelContainer hasShadow style={styles.words}>
            <CustomTextInput
              value={this.state.selectedText}
              placeholder={chooseText}
              editable={false}
              // Show the whole text, not just its first line.
              multiline={Boolean(this.state.selectedText)}
              onPress={this.chooseText}
              buttons={[{ icon: Icons.down, onPress: this.chooseText, accessibilityLabel: chooseText }]}
            />
          </PanelContainer>
        </FormScroll>
      </ScreenView>
    );
  }
}

const styles = themedStyles(() => ({
  heading: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 15,
  },
  image: { width: '92%', aspectRatio: 1.5, borderRadius: 20 },
  words: { marginTop: 15 },
}));
