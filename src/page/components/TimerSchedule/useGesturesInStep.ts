import { useEffect } from 'react';
import { useCallbackRef } from '@/libs/hooks/useCallbackRef';
import type { createMouseTracking } from './actions/scheduleActions/createMouseTracking';

type Tracking = Pick<ReturnType<typeof createMouseTracking>, 'onGridMove' | 'onPointerMove'>;

/** Takes the gestures along wherever the pointer goes, and whatever scrolls the grid under it. */
export const useGesturesInStep = ({ onGridMove, onPointerMove }: Tracking): void => {
  const followGrid = useCallbackRef(onGridMove);
  const followPointer = useCallbackRef(onPointerMove);

  useEffect(() => {
    const listening = new AbortController();
    const { signal } = listening;
    window.addEventListener('mousemove', followPointer, { signal });
    // Scrolls are told to nobody above the scrolled element, unless they catch them on their way.
    window.addEventListener('scroll', followGrid, { signal, capture: true, passive: true });
    return () => listening.abort();
  }, [followGrid, followPointer]);
};
