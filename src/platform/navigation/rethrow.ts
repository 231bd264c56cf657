/** Throws outside of React, where the app's error handler hears of it. */
export function rethrow(error: unknown): void {
  setTimeout(() => {
    throw error;
  });
}
