import type { Point, Rectangle, Size } from 'electron';

const within = (value: number, start: number, end: number) =>
  Math.round(Math.max(start, Math.min(value, end)));

/** Centred under an icon in the upper half of the screen, above one in the lower; on screen. */
export const placeBesideIcon = (icon: Rectangle, window: Size, screen: Rectangle): Point => {
  const isInUpperHalf = icon.y + icon.height / 2 < screen.y + screen.height / 2;
  const x = icon.x + icon.width / 2 - window.width / 2;
  const y = isInUpperHalf ? icon.y + icon.height : icon.y - window.height;
  return {
    x: within(x, screen.x, screen.x + screen.width - window.width),
    y: within(y, screen.y, screen.y + screen.height - window.height),
  };
};
