import type { ViewProps } from 'react-native';
import { type Touch, touchEnded, touchStarted } from './strayPress';

const toTouch = ({ clientX, clientY, timeStamp }: PointerEvent): Touch => ({
  x: clientX,
  y: clientY,
  time: timeStamp,
});

// In the capture phase, since touchables stop the propagation. A mouse counts like a finger.
const options = { capture: true, passive: true };
document.addEventListener('pointerdown', (event) => touchStarted(toTouch(event)), options);
document.addEventListener('pointerup', (event) => touchEnded(toTouch(event)), options);
document.addEventListener('pointercancel', () => touchEnded(), options);

export const rootTouchProps: ViewProps = {};
