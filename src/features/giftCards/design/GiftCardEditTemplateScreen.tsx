import type { ReactNode } from 'react';
import { ScrollView, View } from 'react-native';
import { ScreensName } from '#/app/ScreensName';
import { i18n, textOf } from '#/i18n';
import {
  BaseScreen,
  CustomText,
  Icon,
  openSheet,
  PanelContainer,
  ScreenView,
  Sheet,
  type SheetProps,
} from '#/kit/ui';
import { Pressable } from '#/platform/pressable';
import { Colors } from '#/theme/Colors';
import { Constants } from '#/theme/Constants';
import { CustomerColors } from '#/theme/CustomerColors';
import { Icons } from '#/theme/Icons';
import { themedStyles } from '#/ui/styles/themedStyles';
import { ColorItem } from './ColorItem';
import { GiftCardPreviewContainer } from './GiftCardPreviewContainer';
import { type CardMode, cardModes, ColorCode, type GiftCardUIProps } from './looks';

interface Props {
  readonly imageId: string;
  readonly selectedText: string;
}

interface State {
  readonly mode: CardMode;
  readonly backgroundColor: string;
}

/** Where the customer chooses a light or dark card and its colour. The preview changes at once. */
export class GiftCardEditTemplateScreen extends BaseScreen<Props, State> {
  override state: State = { mode: 'light', backgroundColor: ColorCode.PRIMARY };

  private getLooks(): GiftCardUIProps {
    const { imageId, selectedText } = this.props;
    const { mode, backgroundColor } = this.state;
    return { imageId, selectedText, backgroundColor, ...cardModes[mode](), isEmptyCard: false };
  }

  private readonly goOn = (): void =>
    this.navigateTo({
      screenName: ScreensName.newGiftCard.register,
      title: this.props.title,
      passProps: { giftCardUIProps: this.getLooks() },
    });

  private readonly preview = (): void => void openSheet(PreviewSheet, { looks: this.getLooks() });

  override render(): ReactNode {
    const { backgroundColor } = this.state;
    return (
      <ScreenView paddingHorizontal={0} footerButtons={[{ text: i18n.general.continue, onPress: this.goOn }]}>
        <ScrollView>
          <PanelContainer hasShadow paddingHorizontal={10} paddingVertical={10}>
            <GiftCardPreviewContainer giftCardUIProps={this.getLooks()} />
            <Heading icon={Icons.giftCard.chooseImage} text={i18n.giftCard.orderGiftCard.mode} />
            <View role="radiogroup" style={styles.choices}>
              {this.renderMode('light', i18n.settingMenus.displaySetting.light)}
              {this.renderMode('dark', i18n.settingMenus.displaySetting.dark2)}
            </View>
            <Heading icon={Icons.giftCard.changeColor} text={i18n.favorite.selectColor} />
            <View role="radiogroup" style={styles.colours}>
              {Object.entries(ColorCode).map(([code, color]) => (
                <ColorItem
                  key={code}
                  name={textOf(i18n.giftCard.colours, code)}
                  color={color}
                  radius={30}
                  isSelected={color === backgroundColor}
                  onColorPress={(chosen) => this.setState({ backgroundColor: chosen })}
                />
              ))}
            </View>
          </PanelContainer>
          <Pressable accessibilityRole="button" onPress={this.preview} style={styles.link}>
            <Icon icon={Icons.giftCard.previewIcon} size={25} color={CustomerColors.primaryShade} />
            <CustomText fontWeight="bold" style={styles.linkText}>
              {i18n.giftCard.orderGiftCard.preview}
            </CustomText>
          </Pressable>
        </ScrollView>
      </ScreenView>
    );
  }

  private renderMode(mode: CardMode, title: string): ReactNode {
    const isChosen = this.state.mode === mode;
    return (
      <Pressable
        role="radio"
        aria-checked={isChosen}
        onPress={() => this.setState({ mode })}
        style={[styles.choice, isChosen && styles.chosen]}
      >
        <CustomText fontWeight={isChosen ? 'bold' : 'normal'} style={isChosen && styles.linkText}>
          {title}
        </CustomText>
      </Pressable>
    );
  }
}

const Heading = ({ icon, text }: { readonly icon: string; readonly text: string }): ReactNode => (
  <View style={styles.heading}>
    <Icon icon={icon} size={20} color={CustomerColors.primaryShade} />
    <CustomText kind="note" fontWeight="bold">
      {text}
    </CustomText>
  </View>
);

/** A preview of the whole card, with placeholders for data that isn't known yet. */
const PreviewSheet = ({ sheet, looks }: SheetProps & { readonly looks: GiftCardUIProps }): ReactNode => (
  <Sheet sheet={sheet} label={i18n.giftCard.orderGiftCard.preview} maxHeight={0.7 * Constants.screenHeight}>
    <GiftCardPreviewContainer giftCardUIProps={{ ...looks, isPreviewModal: true, isEmptyCard: true }} />
  </Sheet>
);

const styles = themedStyles(() => ({
  heading: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    marginTop: 15,
    marginBottom: 10,
    marginHorizontal: 5,
  },
  choices: { flexDirection: 'row', gap: 10, paddingHorizontal: 5 },
  choice: {
    flex: 1,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    backgroundColor: Colors.screenBackgroundColor,
  },
  chosen: { backgroundColor: CustomerColors.primaryTint },
  colours: { flexDirection: 'row', justifyContent: 'space-between' },
  link: { height: 44, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8 },
  linkText: { color: CustomerColors.primaryShade },
}));
