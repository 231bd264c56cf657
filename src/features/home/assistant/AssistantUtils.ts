import { openSheet } from '#/kit/ui';

let isShow = false;

/** The one door to the assistant, which turns what customers say or write into a step of the app. */
export const AssistantUtils = {
  TYPE: { VOICE: 'VOICE_ASSISTANT', TEXT: 'CHAT_ASSISTANT' },

  /** Nobody is offered it yet. */
  isEligibleToShow: (): boolean => false,

  async show(type: AssistantType = 'VOICE_ASSISTANT'): Promise<void> {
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

export type AssistantType = 'VOICE_ASSISTANT' | 'CHAT_ASSISTANT';
