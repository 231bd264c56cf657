import type { RefObject } from 'react';
import { Keyboard, type ScrollView, TextInput, type View } from 'react-native';

const MARGIN = 20;

interface Scroller {
  readonly view: RefObject<ScrollView | null>;
  readonly content: RefObject<View | null>;
}

/**
 * Scrolls to the field that is being filled in once the keyboard has come up in front of it: iPhones do so only when
 * something is typed. Gives what ends it.
 */
export function keepFieldInSight({ view, content }: Scroller): () => void {
  const show = (): void => {
    const field = TextInput.State.currentlyFocusedInput() as View | null;
    const window = view.current?.getNativeScrollRef();
    if (!field || !window || !content.current) return;
    field.measureLayout(content.current, (_left, top, _width, height) =>
      field.measureInWindow((_x, y) =>
        window.measureInWindow((_windowX, windowY, _windowWidth, windowHeight) => {
          const isHidden = y + height > windowY + windowHeight;
          if (isHidden) view.current?.scrollTo({ y: top + height + MARGIN - windowHeight });
        }),
      ),
    );
  };
  const subscription = Keyboard.addListener('keyboardDidShow', show);
  return () => subscription.remove();
}
