import { isDark } from '#/theme/displaySetting';

/** Shadows in the light display. In the dark display shadows hardly show, so a faint border is added. */
export const Elevation = {
  get tile() {
    return {
      boxShadow: isDark()
        ? '0 0 0 1px #FFFFFF12, 0 6px 14px #00000038'
        : '0 1px 2px #0E3A420A, 0 4px 12px #0E3A4212',
    };
  },
  get alert() {
    return { boxShadow: isDark() ? '0 0 0 1px #FFFFFF12, 0 20px 40px #00000066' : '0 20px 40px #0000004D' };
  },
};
