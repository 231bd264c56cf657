/** Browsers cannot keep a page out of screenshots; what they can do is hide it while it is in the background. */
const CLASS = 'protected-screen';

function hideWhenLeft(): void {
  const root = document.getElementById('root');
  if (!root) return;
  const hidden = document.hidden && document.documentElement.classList.contains(CLASS);
  root.style.visibility = hidden ? 'hidden' : '';
}

/** Browsers picture no pages for others. */
export const hideFromRecentApps = async (): Promise<void> => undefined;

export async function protectScreen(): Promise<void> {
  document.documentElement.classList.add(CLASS);
  document.addEventListener('visibilitychange', hideWhenLeft);
}

export async function unprotectScreen(): Promise<void> {
  document.documentElement.classList.remove(CLASS);
  document.removeEventListener('visibilitychange', hideWhenLeft);
  hideWhenLeft();
}
