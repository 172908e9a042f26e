import { type NativeImage, nativeImage } from 'electron';
import { trayFrameFile } from './shellFiles';

export const FRAME_COUNT = 181;

const images = new Map<number, NativeImage>();

/** Each frame's file is read once; frame 1 is the resting icon. */
export const renderIconIndex = (frame = 1): NativeImage => {
  const cached = images.get(frame);
  if (cached) return cached;
  const image = nativeImage.createFromPath(trayFrameFile(frame));
  image.setTemplateImage(true);
  images.set(frame, image);
  return image;
};
