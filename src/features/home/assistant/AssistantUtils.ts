import { openSheet } from '#/kit/ui';

const TYPE = { VOICE: 'VOICE_ASSISTANT', TEXT: 'CHAT_ASSISTANT' } as const;
export type AssistantType = (typeof TYPE)[keyof typeof TYPE];

let isShow = false;

/** Opens the assistant, which turns what customers say or write into a step of the app. */
export const AssistantUtils = {
  TYPE,

  /** The assistant isn't offered to anybody yet. */
  isEligibleToShow: (): boolean => false,

  async show(type: AssistantType = TYPE.VOICE): Promise<void> {
    if (isShow) return;
    isShow = true;
    try {
      const { AssistantManager } = await import('./AssistantManager');
      await openSheet(AssistantManager, { type }).gone;
    } finally {
      isShow = false;
    }
  },
} as const;
