import { existsSync, readFileSync } from 'node:fs';

class NativeImage {
  constructor(readonly dataUrl: string) {}

  /** The desk recolours every tray image to its menu bar. */
  setTemplateImage() {}
}

export type { NativeImage };

export const nativeImage = {
  createFromPath(path: string) {
    const sharpPath = path.replace(/\.png$/, '@2x.png');
    const file = readFileSync(existsSync(sharpPath) ? sharpPath : path);
    return new NativeImage(`data:image/png;base64,${file.toString('base64')}`);
  },
};
