import { throttle } from '@/libs/utils/throttle';
import { exposeGlobal, readGlobal } from './globalRegistry';
import { passiveEvent } from './passiveEvent';

const LISTENER_NAME = 'ResizeServiceCallback';
const THROTTLE_MS = 600;

const measure = () => ({ width: window.innerWidth, height: window.innerHeight });

const createResizeService = () => {
  const handlers: (() => void)[] = [];
  let lastSize = measure();

  const listener = throttle(() => {
    const size = measure();
    if (size.width === lastSize.width && size.height === lastSize.height) return;
    lastSize = size;
    for (const handler of [...handlers]) handler();
  }, THROTTLE_MS);

  // A module that is loaded again takes the place of its former self.
  const formerListener = readGlobal(LISTENER_NAME);
  if (typeof formerListener === 'function') {
    window.removeEventListener('resize', formerListener as typeof listener);
  }
  window.addEventListener('resize', listener, passiveEvent);
  exposeGlobal(LISTENER_NAME, listener);

  return {
    add(handler: () => void) {
      handlers.push(handler);
    },
    /** Takes out one of the handler's places in the list. */
    remove(handler: () => void) {
      const index = handlers.indexOf(handler);
      if (index !== -1) handlers.splice(index, 1);
    },
    /** The size last told to the handlers, not the window's present one. */
    size: () => lastSize,
  };
};

/** Tells its handlers, in the order in which they were added, that the window's size changed. */
export const ResizeService = createResizeService();
