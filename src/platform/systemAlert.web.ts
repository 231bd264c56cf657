/** The browser's own alert. The browser also words its only button. */
export function showSystemAlert(title: string, message: string, _button: string, onPress: () => void): void {
  window.alert(`${title}\n\n${message}`);
  onPress();
}
