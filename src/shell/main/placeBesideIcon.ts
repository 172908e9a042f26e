import type { Rectangle, Size } from 'electron';

const within = (value: number, start: number, end: number) =>
  Math.round(Math.max(start, Math.min(value, end)));

/**
 * Centred under an icon in the upper half of the screen, above one in the lower; on screen, and no
 * higher than that.
 */
export const placeBesideIcon = (icon: Rectangle, window: Size, screen: Rectangle): Rectangle => {
  const { width } = window;
  const height = Math.min(window.height, screen.height);
  const isInUpperHalf = icon.y + icon.height / 2 < screen.y + screen.height / 2;
  const x = icon.x + icon.width / 2 - width / 2;
  const y = isInUpperHalf ? icon.y + icon.height : icon.y - height;
  return {
    x: within(x, screen.x, screen.x + screen.width - width),
    y: within(y, screen.y, screen.y + screen.height - height),
    width,
    height,
  };
};
