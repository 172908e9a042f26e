import { useCallback, useState } from 'react';

const AT_REST = { isVisible: false, isForcedToBeHidden: false, message: '' };

/** Turns what an item's drag handling reports into what `TooltipWithWarning` shows. */
export const useDragTooltipWarning = () => {
  const [warning, setWarning] = useState(AT_REST);

  const onItemDragChange = useCallback((isDragging: boolean) => {
    if (!isDragging) setWarning((previous) => ({ ...previous, isVisible: false }));
  }, []);

  /** The first error of a drag stays until the drag ends. */
  const onItemDragError = useCallback((message: string) => {
    setWarning((previous) =>
      previous.isVisible ? previous : { isVisible: true, isForcedToBeHidden: false, message },
    );
  }, []);

  const onItemClick = useCallback(() => {
    setWarning((previous) => ({ ...previous, isForcedToBeHidden: true }));
  }, []);

  return {
    isWarningVisible: warning.isVisible,
    isWarningForcedToBeHidden: warning.isForcedToBeHidden,
    warningMessage: warning.message,
    onItemDragChange,
    onItemDragError,
    onItemClick,
  };
};
