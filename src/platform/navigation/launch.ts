const handlers = new Set<() => void>();

export const onAppLaunched = (handler: () => void): void => void handlers.add(handler);

/** The root view has come up: at each launch, also when the process had lived on. */
export const announceLaunch = (): void => handlers.forEach((handler) => handler());
