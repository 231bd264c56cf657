import type { ReactNode } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import type { GiftCardImage } from '#/app/GiftCard';
import { i18n } from '#/i18n';
import { openSheet, Sheet, type SheetProps, Touchable } from '#/kit/ui';
import { Constants } from '#/theme/Constants';
import { toPicture } from './ImageUtils';

interface Props extends SheetProps<string> {
  readonly imageList: readonly GiftCardImage[];
}

function ImagePickerModal({ sheet, imageList }: Props): ReactNode {
  return (
    <Sheet sheet={sheet} title={i18n.giftCard.chooseGiftCardText} maxHeight={0.7 * Constants.screenHeight}>
      <View style={styles.pictures}>
        {imageList.map(({ imageId, file }, index) => (
          <Touchable
            key={imageId}
            accessibilityLabel={`${i18n.giftCard.chooseGiftCardText} ${index + 1}`}
            onPress={() => sheet.close(imageId)}
            style={styles.place}
          >
            <Image source={{ uri: toPicture(file) }} resizeMode="cover" style={styles.picture} />
          </Touchable>
        ))}
      </View>
    </Sheet>
  );
}

/** Lets the customer choose a picture; returns its ID. */
export const choosePicture = (imageList: readonly GiftCardImage[]): Promise<string | undefined> =>
  openSheet(ImagePickerModal, { imageList }).answer;

const styles = StyleSheet.create({
  pictures: { flexDirection: 'row', flexWrap: 'wrap', gap: 10 },
  place: { flexGrow: 1, flexBasis: '45%', aspectRatio: 1.5 },
  picture: { width: '100%', height: '100%', borderRadius: 10 },
});
