import { swallowClick } from './swallowClick.web';

/** How far the pressed mouse must move to count as a drag, in points. */
const SLOP = 4;

export interface MouseDrag {
  readonly onGrasp: (event: PointerEvent) => void;
  readonly onDrag: (event: PointerEvent) => void;
  readonly onLetGo: () => void;
}

/** Makes a mouse drag work where browsers support only dragging by finger. Returns a function that stops listening. */
export function listenToMouseDrag(element: HTMLElement, { onGrasp, onDrag, onLetGo }: MouseDrag): () => void {
  let start: PointerEvent | undefined;
  let isDragged = false;
  const grasp = (event: PointerEvent) => {
    if (event.pointerType !== 'mouse' || event.button !== 0) return;
    start = event;
    onGrasp(event);
  };
  const drag = (event: PointerEvent) => {
    if (!start) return;
    isDragged ||= Math.hypot(event.clientX - start.clientX, event.clientY - start.clientY) > SLOP;
    if (isDragged) onDrag(event);
  };
  const letGo = () => {
    if (!start) return;
    if (isDragged) swallowClick();
    start = undefined;
    isDragged = false;
    onLetGo();
  };
  element.addEventListener('pointerdown', grasp);
  window.addEventListener('pointermove', drag);
  window.addEventListener('pointerup', letGo);
  return () => {
    element.removeEventListener('pointerdown', grasp);
    window.removeEventListener('pointermove', drag);
    window.removeEventListener('pointerup', letGo);
  };
}
