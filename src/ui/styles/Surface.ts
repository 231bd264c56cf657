import { createContext } from 'react';

export type Surface = 'screen' | 'panel';

/** The background behind a widget. Text fields use it to stand out: they are pale on a screen and grey on a panel. */
export const Surface = createContext<Surface>('screen');
