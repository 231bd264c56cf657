import type { ReactNode } from 'react';
import { View } from 'react-native';
import { i18n } from '#/i18n';
import { Colors } from '#/theme/Colors';
import { Icons } from '#/theme/Icons';
import { Title } from '../basics/Title';
import { TopBarButton } from '../screen/TopBarButton';
import { themedStyles } from '../styles/themedStyles';

export interface BasicModalHeaderProps {
  /** The sheet that it heads. */
  readonly modalRef?: { close(): void; showSearchView(): void };
  readonly title?: string;
  /** Given: the sheet searches, so its search button is shown. */
  readonly onSearch?: (text: string) => void;
  readonly draggable?: boolean;
  /** The sheet looks like a page, and so does its bar. */
  readonly fullScreen?: boolean;
  readonly backgroundColor?: string;
}

export function BasicModalHeader({
  modalRef,
  title,
  onSearch,
  draggable = true,
  fullScreen = false,
  backgroundColor = Colors.screenBackgroundColor,
}: BasicModalHeaderProps): ReactNode {
  if (!title) return null;
  const hasButtons = !draggable || onSearch !== undefined;
  return (
    <View style={[styles.bar, (onSearch || fullScreen) && styles.high, { backgroundColor }]}>
      {hasButtons && (
        <View style={styles.edge}>
          {!draggable && (
            <TopBarButton
              icon={Icons.generalMedium.close}
              accessibilityLabel={i18n.general.close}
              onPress={() => modalRef?.close()}
            />
          )}
        </View>
      )}
      <Title
        kind="heading"
        // Sheets without a title still need the bar for their buttons.
        accessibilityRole={title.trim() ? 'header' : undefined}
        numberOfLines={3}
        style={styles.title}
      >
        {title}
      </Title>
      {hasButtons && (
        <View style={styles.edge}>
          {onSearch && (
            <TopBarButton
              type="end"
              icon={Icons.generalMedium.search}
              accessibilityLabel={i18n.general.search}
              onPress={() => modalRef?.showSearchView()}
            />
          )}
        </View>
      )}
    </View>
  );
}

const styles = themedStyles(() => ({
  bar: { minHeight: 50, flexDirection: 'row', alignItems: 'center', paddingHorizontal: 5 },
  // As high as the search field that drops down over it.
  high: { minHeight: 70 },
  edge: { width: 50, height: 50, justifyContent: 'center', overflow: 'hidden' },
  title: { flex: 1, paddingHorizontal: 10, paddingVertical: 5, textAlign: 'center' },
}));
