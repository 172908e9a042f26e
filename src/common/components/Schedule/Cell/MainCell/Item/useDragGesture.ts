import { type RefObject, useLayoutEffect, useRef } from 'react';

export type DragPoint = {
  /** Since the press, in px. */
  movement: [x: number, y: number];
  /** The length of `movement`. */
  distance: number;
  isButtonHeld: boolean;
  event: MouseEvent;
};

type DragHandlers = {
  /** Hears of the press and, before `onRelease`, of the release too. */
  onMove: (point: DragPoint) => void;
  onRelease: (point: DragPoint) => void;
  /** The button is up again, but the page wasn't told, as when its window was hidden meanwhile. */
  onReleaseMissed: () => void;
};

/** Follows a press on the element over the whole page, also one that a program dispatches. */
export const useDragGesture = (target: RefObject<HTMLElement | null>, handlers: DragHandlers) => {
  const latest = useRef(handlers);
  useLayoutEffect(() => {
    latest.current = handlers;
  });

  useLayoutEffect(() => {
    const element = target.current;
    if (!element) return;
    let following = new AbortController();

    const follow = (press: MouseEvent) => {
      const read = (event: MouseEvent, isButtonHeld: boolean): DragPoint => {
        const x = event.clientX - press.clientX;
        const y = event.clientY - press.clientY;
        return { movement: [x, y], distance: Math.hypot(x, y), isButtonHeld, event };
      };

      const move = (event: MouseEvent) => {
        // Programs that dispatch events often leave `buttons` out.
        if (event.isTrusted && !(event.buttons & 1)) {
          following.abort();
          latest.current.onReleaseMissed();
        } else {
          latest.current.onMove(read(event, true));
        }
      };

      const release = (event: MouseEvent) => {
        if (event.button !== 0) return;
        following.abort();
        const point = read(event, false);
        try {
          latest.current.onMove(point);
        } finally {
          latest.current.onRelease(point);
        }
      };

      following.abort();
      following = new AbortController();
      const { signal } = following;
      // Moves come last, so that the cells have told where the pointer is; nothing may keep the
      // release from coming at all.
      window.addEventListener('mousemove', move, { signal });
      window.addEventListener('mouseup', release, { signal, capture: true });
      latest.current.onMove(read(press, true));
    };

    const press = (event: MouseEvent) => {
      if (event.button === 0) follow(event);
    };
    element.addEventListener('mousedown', press);
    return () => {
      element.removeEventListener('mousedown', press);
      following.abort();
    };
  }, [target]);
};
