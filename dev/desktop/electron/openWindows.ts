/*
 * Holds the windows not yet closed, by id, in order of creation.
 */
import type { WebContents } from './WebContents';

type OpenWindow = {
  readonly webContents: WebContents;
  hide(): void;
  focus(): void;
  blur(): void;
  close(): void;
};

export const openWindows = new Map<number, OpenWindow>();
