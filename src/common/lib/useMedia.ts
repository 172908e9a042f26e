/*
 * Renders a component again when `getMedia` gives another value after a call from ResizeService;
 * `subscribe` stands outside the hook, so React doesn't resubscribe on each render.
 */
import { useSyncExternalStore } from 'react';
import { getMedia } from '@/libs/web/media';
import { ResizeService } from '@/libs/web/ResizeService';

const subscribe = (listener: () => void) => {
  ResizeService.add(listener);
  return () => ResizeService.remove(listener);
};

/** The window's breakpoint: "small", "medium", "large" or "xlarge". */
const useMedia = (): string => useSyncExternalStore(subscribe, getMedia);

export default useMedia;
