/** Changes the template's `build.gradle`, and says so when the place is no longer there. */
export function replaceOnce(text: string, place: RegExp, by: string): string {
  if (!place.test(text))
    throw new Error(`The Android project has changed: ${place} is not in its build.gradle.`);
  return text.replace(place, by);
}
