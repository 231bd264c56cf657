/** Throws outside of whatever runs now, where the app's error handler hears of it. */
export function rethrow(error: unknown): void {
  setTimeout(() => {
    throw error;
  });
}
