import { type ComponentType, memo, type ReactNode } from 'react';
import { HostContext } from './HostContext';
import { retryScreen } from './operations';
import { loadedScreen } from './registry';
import { ScreenBoundary } from './ScreenBoundary';
import { getState, type ScreenNode } from './store';

/** Renders one screen or overlay. Memoised, so that it doesn't render again when other screens change. */
export const ScreenHost = memo(function ScreenHost({ screen }: { screen: ScreenNode }): ReactNode {
  const { id, name, passProps, failed } = screen;
  const Screen = loadedScreen(name) as ComponentType<Record<string, unknown>> | undefined;
  if (Screen) {
    return (
      <ScreenBoundary id={id}>
        <HostContext value={id}>
          <Screen {...passProps} componentId={id} />
        </HostContext>
      </ScreenBoundary>
    );
  }
  const { Waiting, LoadFailed } = getState().placeholders;
  if (failed && LoadFailed) return <LoadFailed id={id} retry={() => retryScreen(screen)} />;
  return Waiting ? <Waiting /> : null;
});
