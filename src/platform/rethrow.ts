/** Throws the error in a task of its own: the current code goes on, and the app's error handler gets the error. */
export function rethrow(error: unknown): void {
  setTimeout(() => {
    throw error;
  });
}
