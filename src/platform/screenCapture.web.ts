/** Browsers cannot keep a page out of screenshots; what they can do is hide it while it is in the background. */
const SCREEN = 'screen';
const holders = new Set<string>();

function hideWhenLeft(): void {
  const root = document.getElementById('root');
  if (root) root.style.visibility = document.hidden && holders.size > 0 ? 'hidden' : '';
}

/** Browsers picture no pages for others. */
export const hideFromRecentApps = async (): Promise<void> => undefined;

export async function protectScreen(holder = SCREEN): Promise<void> {
  holders.add(holder);
  document.addEventListener('visibilitychange', hideWhenLeft);
}

export async function unprotectScreen(holder = SCREEN): Promise<void> {
  holders.delete(holder);
  hideWhenLeft();
}
