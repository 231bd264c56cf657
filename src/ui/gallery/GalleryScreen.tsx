import { type ReactNode, Suspense } from 'react';
import { ScrollView, View } from 'react-native';
import { Icons } from '#/theme/Icons';
import { BaseScreen } from '../base/BaseScreen';
import { CustomText } from '../basics/CustomText';
import { ScreenView } from '../screen/ScreenView';
import { themedStyles } from '../styles/themedStyles';
import { Tones } from '../styles/tones';
import { choose, readChoice } from './choice';
import { sections } from './sections';

/** Shows every widget in all its states, for development and for taking screenshots. */
export class GalleryScreen extends BaseScreen {
  override render(): ReactNode {
    const { language, display, section } = readChoice();
    return (
      <ScreenView
        title={section ?? 'Gallery'}
        showNavigationButton={section !== undefined}
        onNavigationPress={() => choose({ section: undefined })}
        paddingHorizontal={0}
        topBarActionButtons={[
          {
            icon: Icons.language,
            tooltip: 'Language',
            onPress: () => choose({ language: language === 'fa_ir' ? 'en_us' : 'fa_ir' }),
          },
          {
            icon: Icons.theme,
            tooltip: 'Display',
            onPress: () => choose({ display: display === 'DARK' ? 'LIGHT' : 'DARK' }),
          },
        ]}
      >
        <ScrollView contentContainerStyle={styles.content} keyboardShouldPersistTaps="handled">
          {Object.entries(sections)
            .filter(([name]) => section === undefined || name === section)
            .map(([name, Section]) => (
              <View key={name} style={styles.section}>
                <View style={styles.heading}>
                  <CustomText kind="note" fontWeight="bold" onPress={() => choose({ section: name })}>
                    {name}
                  </CustomText>
                  <View style={styles.line} />
                </View>
                <Suspense>
                  <Section />
                </Suspense>
              </View>
            ))}
        </ScrollView>
      </ScreenView>
    );
  }
}

const styles = themedStyles(() => ({
  content: { padding: 15 },
  section: { marginBottom: 15 },
  heading: { flexDirection: 'row', alignItems: 'center', marginBottom: 12 },
  line: { flex: 1, height: 1, marginStart: 8, backgroundColor: Tones.hairline },
}));
