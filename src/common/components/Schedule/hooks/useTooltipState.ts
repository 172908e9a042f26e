import { useState } from 'react';

/** For a tooltip that at times can't open. It doesn't come back by itself: the pointer may be gone. */
export const useTooltipState = (canOpen: boolean) => {
  const [isOpen, setIsOpen] = useState(false);
  if (isOpen && !canOpen) setIsOpen(false);
  return {
    open: isOpen && canOpen,
    onOpenChange: (next: boolean) => setIsOpen(next && canOpen),
  };
};
