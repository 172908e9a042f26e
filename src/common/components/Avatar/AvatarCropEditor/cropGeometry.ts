import { clamp } from '@/common/lib/math';

/** The window and how the picture stands in it, as the editor's properties say. */
export type CropView = {
  /** Of the window before rotation, in CSS pixels. */
  width: number;
  height: number;
  /** Around the window; a pair is horizontal, vertical. */
  border: number | readonly [number, number];
  scale: number;
  /** In degrees. */
  rotate: number;
  /** The window's centre in fractions of the picture, in place of the picture's own. */
  position?: Point;
  disableBoundaryChecks: boolean;
};

export type Point = { x: number; y: number };
type Size = { width: number; height: number };

/** The window's centre in fractions of the picture, and the size that covers the window. */
export type PlacedPicture = Point & Partial<Size>;

export const isVertical = (rotate: number): boolean => rotate % 180 !== 0;

/** Quarter turns swap the sides. */
export const turn = ({ width, height }: Size, rotate: number): Size =>
  isVertical(rotate) ? { width: height, height: width } : { width, height };

export const getBorders = (border: CropView['border']): readonly [number, number] =>
  typeof border === 'number' ? [border, border] : border;

/** Of the canvas, in CSS pixels. */
export const getDimensions = (view: CropView): Size => {
  const [horizontal, vertical] = getBorders(view.border);
  const { width, height } = turn(view, view.rotate);
  return { width: width + 2 * horizontal, height: height + 2 * vertical };
};

/** The smallest size at which a picture covers the window. */
export const getInitialSize = (view: Size, { width, height }: Size): Size =>
  view.height / view.width > height / width
    ? { width: (width * view.height) / height, height: view.height }
    : { width: view.width, height: (height * view.width) / width };

/** What the window shows, in fractions of the picture. */
export const getCroppingRect = (view: CropView, picture: PlacedPicture) => {
  const center = view.position ?? picture;
  const proportion = view.width / view.height;
  const pictureProportion = (picture.width ?? view.width) / (picture.height ?? view.height);
  const width = Math.min(1, proportion / pictureProportion) / view.scale;
  const height = Math.min(1, pictureProportion / proportion) / view.scale;
  // A picture that is smaller than the window may go as far as the window's opposite edge.
  const isFree = view.disableBoundaryChecks || width > 1 || height > 1;
  const keepInside = (start: number, length: number) =>
    isFree ? clamp(start, -length, 1) : clamp(start, 0, 1 - length);

  return {
    x: keepInside(center.x - width / 2, width),
    y: keepInside(center.y - height / 2, height),
    width,
    height,
  };
};

/** The picture's box on a canvas with such a border. */
export const calculatePosition = (
  view: CropView,
  picture: PlacedPicture & Size,
  border: CropView['border'],
) => {
  const crop = getCroppingRect(view, picture);
  const [horizontal, vertical] = getBorders(border);
  const [left, top] = isVertical(view.rotate) ? [vertical, horizontal] : [horizontal, vertical];
  const width = picture.width * view.scale;
  const height = picture.height * view.scale;
  return { x: left - crop.x * width, y: top - crop.y * height, width, height };
};

/** The window's new centre after the pointer has moved by so many pixels. */
export const dragPicture = (
  view: CropView,
  picture: PlacedPicture & Size,
  movement: Point,
): Point => {
  const crop = getCroppingRect(view, picture);
  const angle = (view.rotate * Math.PI) / 180;
  const [cos, sin] = [Math.cos(angle), Math.sin(angle)];
  const x = movement.x * cos + movement.y * sin;
  const y = movement.y * cos - movement.x * sin;
  return {
    x: crop.x + crop.width / 2 - x / (picture.width * view.scale),
    y: crop.y + crop.height / 2 - y / (picture.height * view.scale),
  };
};
