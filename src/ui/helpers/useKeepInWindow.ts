import { type RefObject, useLayoutEffect } from 'react';

/** From the window's edges, in pixels. */
const DISTANCE = 8;

/** Holds a menu between the window's sides when it opens, however long what it lists. */
export const useKeepInWindow = (menu: RefObject<HTMLElement | null>, isOpen: boolean) => {
  useLayoutEffect(() => {
    const element = menu.current;
    if (!isOpen || !element) return;
    const end = document.documentElement.clientWidth - DISTANCE;
    element.style.maxWidth = `${end - DISTANCE}px`;
    element.style.translate = '';
    const { left, right } = element.getBoundingClientRect();
    element.style.translate = `${Math.max(DISTANCE - left, Math.min(0, end - right))}px`;
  }, [menu, isOpen]);
};
