import { useEffect, useReducer } from 'react';
import type { EntityByType } from '@/common/dunavo/types/entities';

/** True for the first drawing of an entry that has just been logged. */
export const useEntrance = (entity: EntityByType['loggedTime']): boolean => {
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  const isEntering = '_animateEntrance' in entity && entity._animateEntrance === true;

  useEffect(() => {
    if (!isEntering || !('_animateEntrance' in entity)) return;
    // The record remembers it, since its card may be mounted again.
    delete entity._animateEntrance;
    redraw();
  }, [entity, isEntering]);

  return isEntering;
};
