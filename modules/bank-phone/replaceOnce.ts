/** Changes a file of Expo's template. Throws if the place to be changed is no longer there. */
export function replaceOnce(text: string, place: RegExp, by: string): string {
  if (!place.test(text)) throw new Error(`The template has changed: ${place} is no longer in it.`);
  return text.replace(place, by);
}
