import { Platform } from 'react-native';
import type { TransitionName } from '#/app/CurrentScreen';
import type { ScreenOptions, Transition } from '#/platform/navigation';
import { Constants } from '#/theme/Constants';
import { GeneralUtils } from '#/utils/GeneralUtils';

const SHOW = [0, 1] as const;
const HIDE = [1, 0] as const;

/** Slides a new screen in by a short distance, in the reading direction. */
function slide(): Transition {
  const aside = GeneralUtils.isRtl() ? 50 : -50;
  return {
    push: {
      leaving: { alpha: HIDE, x: [0, aside], duration: 200 },
      entering: { alpha: SHOW, x: [-aside, 0], duration: 200 },
    },
    pop: {
      leaving: { alpha: HIDE, x: [0, -aside], duration: 200 },
      entering: { alpha: SHOW, x: [aside, 0], duration: 200 },
    },
  };
}

const MODAL: Transition = {
  push: {
    leaving: { alpha: [1, 0.1], scale: [1, 0.9], duration: 400 },
    entering: { alpha: [0.1, 1], y: [Constants.screenHeight, 0], duration: 400 },
  },
  pop: {
    leaving: { alpha: [1, 0.1], y: [0, Constants.screenHeight + Constants.statusBarHeight], duration: 400 },
    entering: { alpha: [0.1, 1], scale: [0.9, 1], duration: 400 },
  },
};

const FADE: Transition = {
  push: { entering: { alpha: SHOW, duration: 150 } },
  pop: { leaving: { alpha: HIDE, duration: 150 } },
};

const FADE_AND_ZOOM: Transition = {
  push: {
    leaving: { alpha: HIDE, scale: [1, 0.9], duration: 250 },
    entering: { alpha: SHOW, scale: [1.3, 1], duration: 250 },
  },
  pop: {
    leaving: { alpha: HIDE, scale: [1, 1.3], duration: 250 },
    entering: { alpha: SHOW, scale: [0.9, 1], duration: 250 },
  },
};

export const SET_STACK_ANIMATION: Transition = {
  reset: { leaving: { alpha: HIDE, duration: 300 }, entering: { alpha: SHOW, duration: 700 } },
};

export function getAnimationConfig(name: TransitionName, isModal: boolean): ScreenOptions['transition'] {
  const isIOS = Platform.OS === 'ios';
  if (isModal) return isIOS ? 'modal' : MODAL;
  if (name === 'fade') return FADE;
  if (name === 'fadeAndZoom') return FADE_AND_ZOOM;
  return isIOS ? 'slide' : slide();
}
