import type { channels as english } from '../en/channels';

export const channels: typeof english = {
  mobile: 'همراه‌بانک',
  internetBank: 'اینترنت‌بانک',
};
