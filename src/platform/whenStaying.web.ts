/**
 * Calls `act` when the customer next presses something, which shows that he stays on this page. If he is leaving it,
 * Firefox and Safari break off its requests at once, though the page runs on until the next one has come.
 */
export const whenStaying = (act: () => void): void =>
  globalThis.addEventListener('click', act, { capture: true, once: true });
