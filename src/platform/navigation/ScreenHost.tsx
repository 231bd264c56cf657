import { type ComponentType, createElement, memo, type ReactNode, useState } from 'react';
import { retryScreen } from './operations';
import { loadedScreen } from './registry';
import { getState, type ScreenNode } from './store';

/** Draws one screen or overlay; untouched by whatever else happens in the layer. */
export const ScreenHost = memo(function ScreenHost({ screen }: { screen: ScreenNode }): ReactNode {
  const { id, name, passProps, failed } = screen;
  const [Waiting] = useState(() => getState().placeholders.Waiting);
  const { LoadFailed } = getState().placeholders;
  const Screen = loadedScreen(name);
  if (Screen) {
    const Component = Screen as ComponentType<Record<string, unknown>>;
    return createElement(Component, { ...passProps, componentId: id });
  }
  if (failed && LoadFailed) return <LoadFailed retry={() => void retryScreen(screen)} />;
  return Waiting ? <Waiting /> : null;
});
