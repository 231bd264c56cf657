/** Changes a file of the template, and says so when the place is no longer there. */
export function replaceOnce(text: string, place: RegExp, by: string): string {
  if (!place.test(text)) throw new Error(`The template has changed: ${place} is no longer in it.`);
  return text.replace(place, by);
}
