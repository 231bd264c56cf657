/** Browsers can't block screenshots. They can only hide the page while it is in the background. */
const SCREEN = 'screen';
const holders = new Set<string>();

function hideWhenLeft(): void {
  const root = document.getElementById('root');
  if (root) root.style.visibility = document.hidden && holders.size > 0 ? 'hidden' : '';
}

/** Does nothing: browsers have no list of recent apps with pictures of pages. */
export const hideFromRecentApps = async (): Promise<void> => undefined;

export async function protectScreen(holder = SCREEN): Promise<void> {
  holders.add(holder);
  document.addEventListener('visibilitychange', hideWhenLeft);
}

export async function unprotectScreen(holder = SCREEN): Promise<void> {
  holders.delete(holder);
  hideWhenLeft();
}
