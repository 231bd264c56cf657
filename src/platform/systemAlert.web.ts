/** The browser's own alert; its one button has the browser's wording. */
export function showSystemAlert(title: string, message: string, _button: string, onPress: () => void): void {
  window.alert(`${title}\n\n${message}`);
  onPress();
}
