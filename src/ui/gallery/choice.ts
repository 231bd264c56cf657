import { System } from '#/app/System';

/**
 * What the gallery of widgets shows. It is kept in the page's address: "?language=fa_ir&display=DARK&section=Fields".
 */
interface GalleryChoice {
  readonly language: 'fa_ir' | 'en_us';
  readonly display: 'LIGHT' | 'DARK';
  /** Shows only this section; all sections if undefined. */
  readonly section?: string;
}

export function readChoice(): GalleryChoice {
  const query = new URLSearchParams(location.search);
  const language = query.get('language') ?? System.getInstance().themeConfig.localeSetting.defaultLocale;
  return {
    language: language === 'en_us' ? 'en_us' : 'fa_ir',
    display: query.get('display') === 'DARK' ? 'DARK' : 'LIGHT',
    section: query.get('section') ?? undefined,
  };
}

/** Reloads the page, as the app restarts after a change of language or display. */
export function choose(changes: Partial<GalleryChoice>): void {
  const next = Object.entries({ ...readChoice(), ...changes }).filter(([, value]) => value !== undefined);
  location.search = new URLSearchParams(next as [string, string][]).toString();
}
