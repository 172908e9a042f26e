import { useCallback, useRef } from 'react';
import type { CellItem } from '@/common/dunavo/types/cell';

/** Leaves the element on the item for as long as it is drawn: the links between tasks start there. */
export const useItemBox = (item: Pick<CellItem, '_boxRef'>) => {
  const boxRef = useRef<HTMLDivElement>(null);
  const setBox = useCallback(
    (box: HTMLDivElement) => {
      boxRef.current = box;
      item._boxRef = box;
      return () => {
        boxRef.current = null;
        if (item._boxRef === box) item._boxRef = undefined;
      };
    },
    [item],
  );
  return { boxRef, setBox };
};
