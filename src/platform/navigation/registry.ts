import type { ScreenComponent, ScreenLoader } from './types';

const LOAD_TIMEOUT = 20_000;

interface Entry {
  loader: ScreenLoader;
  component?: ScreenComponent;
  loading?: Promise<ScreenComponent>;
}

const entries = new Map<string, Entry>();

/** Each launch registers the screens again. Code that is already loaded is kept. */
export function register(name: string, loader: ScreenLoader): void {
  const entry = entries.get(name);
  if (entry) entry.loader = loader;
  else entries.set(name, { loader });
}

export const isRegistered = (name: string): boolean => entries.has(name);

export const loadedScreen = (name: string): ScreenComponent | undefined => entries.get(name)?.component;

export function loadScreen(name: string): Promise<ScreenComponent> {
  const entry = entries.get(name);
  if (!entry) return Promise.reject(new Error(`No screen is registered as "${name}"`));
  if (entry.component) return Promise.resolve(entry.component);
  entry.loading ??= fetchScreen(name, entry).finally(() => (entry.loading = undefined));
  return entry.loading;
}

async function fetchScreen(name: string, entry: Entry): Promise<ScreenComponent> {
  const code = entry.loader();
  // Stored at once if the code is already loaded, so that the screen can render without waiting.
  if (!(code instanceof Promise)) return (entry.component = code);
  let timer: ReturnType<typeof setTimeout> | undefined;
  const tooLate = new Promise<never>((_, reject) => {
    timer = setTimeout(() => reject(new Error(`The screen "${name}" did not load in time`)), LOAD_TIMEOUT);
  });
  try {
    const component = await Promise.race([code, tooLate]);
    if (!component) throw new Error(`The screen "${name}" has no component`);
    return (entry.component = component);
  } finally {
    clearTimeout(timer);
  }
}
