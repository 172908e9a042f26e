import {
  type CropView,
  calculatePosition,
  getBorders,
  getCroppingRect,
  getDimensions,
  isVertical,
  type PlacedPicture,
  turn,
} from './cropGeometry';

export type LoadedPicture = Required<PlacedPicture> & { resource: HTMLImageElement };

type Box = { x: number; y: number; width: number; height: number };

const QUARTER = Math.PI / 2;

const drawRoundedRect = (context: CanvasRenderingContext2D, box: Box, radius: number) => {
  const { x, y, width, height } = box;
  if (radius === 0) return context.rect(x, y, width, height);
  const [left, right] = [x + radius, x + width - radius];
  const [top, bottom] = [y + radius, y + height - radius];
  context.arc(left, top, radius, 2 * QUARTER, 3 * QUARTER);
  context.arc(right, top, radius, 3 * QUARTER, 4 * QUARTER);
  context.arc(right, bottom, radius, 0, QUARTER);
  context.arc(left, bottom, radius, QUARTER, 2 * QUARTER);
  context.closePath();
};

type Mask = { color: readonly number[]; borderRadius: number; pixelRatio: number };

/** The mask: covers everything but the window. */
export const paint = (
  context: CanvasRenderingContext2D,
  view: CropView,
  { color, borderRadius, pixelRatio }: Mask,
) => {
  const { width, height } = getDimensions(view);
  const [x, y] = getBorders(view.border);
  const radius = Math.min(Math.max(borderRadius, 0), width / 2 - x, height / 2 - y);

  context.save();
  context.scale(pixelRatio, pixelRatio);
  context.fillStyle = `rgba(${color.slice(0, 4).join(',')})`;
  context.beginPath();
  drawRoundedRect(context, { x, y, width: width - 2 * x, height: height - 2 * y }, radius);
  context.rect(width, 0, -width, height);
  context.fill('evenodd');
  context.restore();
};

const rotateCanvas = (context: CanvasRenderingContext2D, rotate: number) => {
  const { width, height } = context.canvas;
  context.translate(width / 2, height / 2);
  context.rotate((rotate * Math.PI) / 180);
  context.translate(-width / 2, -height / 2);
  if (isVertical(rotate)) context.translate((width - height) / 2, (height - width) / 2);
};

/** Beneath what the canvas already shows. */
export const paintImage = (
  context: CanvasRenderingContext2D,
  view: CropView,
  picture: LoadedPicture,
  pixelRatio: number,
) => {
  const { x, y, width, height } = calculatePosition(view, picture, view.border);
  context.save();
  rotateCanvas(context, view.rotate);
  context.scale(pixelRatio, pixelRatio);
  context.globalCompositeOperation = 'destination-over';
  context.drawImage(picture.resource, x, y, width, height);
  context.restore();
};

const createCanvas = (size: { width: number; height: number }, rotate: number) =>
  Object.assign(document.createElement('canvas'), turn(size, rotate));

/** At the window's size; what the picture doesn't cover stays transparent. */
export const cropToWindow = (view: CropView, picture?: LoadedPicture) => {
  const canvas = createCanvas(view, view.rotate);
  const context = canvas.getContext('2d');
  if (picture && context) paintImage(context, { ...view, border: 0 }, picture, 1);
  return canvas;
};

/** At the picture's own resolution. */
export const cropToNaturalSize = (view: CropView, picture?: LoadedPicture) => {
  if (!picture) return cropToWindow(view);
  const { naturalWidth, naturalHeight } = picture.resource;
  const crop = getCroppingRect(view, picture);
  const size = {
    width: Math.round(crop.width * naturalWidth),
    height: Math.round(crop.height * naturalHeight),
  };
  const canvas = createCanvas(size, view.rotate);
  const context = canvas.getContext('2d');
  if (context) {
    rotateCanvas(context, view.rotate);
    context.drawImage(picture.resource, -crop.x * naturalWidth, -crop.y * naturalHeight);
  }
  return canvas;
};
