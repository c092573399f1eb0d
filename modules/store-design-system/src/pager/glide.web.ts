/** Per millisecond: with this one a page arrives after about a third of a second. */
const stiffness = 0.018;

const isMotionReduced = () => window.matchMedia('(prefers-reduced-motion: reduce)').matches;

/**
 * Scrolls like a spring that doesn't swing, beginning with the speed that the element has (in
 * pixels per millisecond). Gives back what stops it.
 */
export const glide = (
  element: HTMLElement,
  target: number,
  speed: number,
  onEnd: () => void,
): (() => void) => {
  const distance = element.scrollLeft - target;
  const start = performance.now();
  let frame = 0;

  const arrive = () => {
    element.scrollLeft = target;
    onEnd();
  };
  const step = (now: number) => {
    // A frame may bear the time at which it began, which lies before the start.
    const time = Math.max(now - start, 0);
    const rest = (distance + (speed + stiffness * distance) * time) * Math.exp(-stiffness * time);
    if (Math.abs(rest) < 0.5 || rest * distance < 0) return arrive();
    element.scrollLeft = target + rest;
    frame = requestAnimationFrame(step);
  };

  frame = requestAnimationFrame(isMotionReduced() ? arrive : step);
  return () => cancelAnimationFrame(frame);
};
