import { memo, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { BottomTabs } from './BottomTabs';
import { hiding } from './hiding';
import { Mover } from './Mover';
import { endMotion } from './operations';
import { ScreenFrame } from './ScreenFrame';
import { ScreenHost } from './ScreenHost';
import { SideMenu } from './SideMenu';
import type { Page } from './store';
import { SwipeBack } from './SwipeBack';

interface PageViewProps {
  readonly page: Page;
  readonly isFront: boolean;
  readonly hidden: boolean;
  readonly isRoot: boolean;
}

export const PageView = memo(function PageView({ page, isFront, hidden, isRoot }: PageViewProps): ReactNode {
  const { key, screens, current, tabBar, sideMenu, motion, leaving } = page;
  const front = screens[current];
  const canSwipe = isFront && !isRoot && !motion && front?.options.popGesture !== false;
  return (
    <Mover
      motion={motion}
      leaving={leaving || !isFront}
      hidden={hidden}
      blocked={!isFront || Boolean(motion)}
      onEnd={() => endMotion(key)}
    >
      <SwipeBack pageKey={key} enabled={canSwipe}>
        <View style={styles.fill}>
          {screens.map((screen, index) => (
            <View key={screen.id} {...hiding(index !== current)}>
              <ScreenFrame options={screen.options} isAboveTabs={Boolean(tabBar)}>
                <ScreenHost screen={screen} />
              </ScreenFrame>
            </View>
          ))}
        </View>
        {tabBar && <BottomTabs page={page} />}
        {sideMenu && <SideMenu menu={sideMenu} />}
      </SwipeBack>
    </Mover>
  );
});

const styles = StyleSheet.create({
  fill: { flex: 1 },
});
