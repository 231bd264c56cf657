const handlers = new Set<() => void>();

export const onAppLaunched = (handler: () => void): void => void handlers.add(handler);

/** Called when the root view mounts: at each launch, also when the process was still running. */
export const announceLaunch = (): void => handlers.forEach((handler) => handler());
