export const watchRoll = (interval: number, listener: (roll: number) => void): (() => void) => {
  let lastReading = Number.NEGATIVE_INFINITY;
  const onReading = ({ gamma, timeStamp }: DeviceOrientationEvent) => {
    if (gamma === null || timeStamp - lastReading < interval) return;
    lastReading = timeStamp;
    listener((gamma * Math.PI) / 180);
  };
  window.addEventListener('deviceorientation', onReading);
  return () => window.removeEventListener('deviceorientation', onReading);
};
