import { type RefObject, useEffect } from 'react';
import { useReferencedElement } from '@/libs/hooks/useReferencedElement';

/** Marks the button for its focus ring: "auto-focus" while in focus, "active" while pressed. */
export const useButtonAutoFocus = (buttonRef: RefObject<HTMLElement | null>) => {
  const button = useReferencedElement(buttonRef);

  useEffect(() => {
    if (!button) return;
    const { classList } = button;

    const handleFocus = () => classList.add('auto-focus');
    const handleBlur = () => classList.remove('auto-focus');
    const handleMouseDown = () => {
      classList.add('active');
      // The mouse may be let go anywhere.
      window.addEventListener('mouseup', () => classList.remove('active', 'auto-focus'), {
        once: true,
      });
    };

    // A dialog can have put the focus here while it was being drawn.
    if (document.activeElement === button) handleFocus();
    button.addEventListener('mousedown', handleMouseDown);
    button.addEventListener('focus', handleFocus);
    button.addEventListener('blur', handleBlur);
    return () => {
      button.removeEventListener('mousedown', handleMouseDown);
      button.removeEventListener('focus', handleFocus);
      button.removeEventListener('blur', handleBlur);
    };
  }, [button]);
};
