import { type RefObject, useEffect, useLayoutEffect } from 'react';
import { useOnClickOutside } from '../deprecated/hooks/useOnClickOutside';

/** From the window's edges, in pixels. */
const DISTANCE = 8;
/** Enough for three rows, wherever the menu opens. */
const LEAST_HEIGHT = 156;

type Options = {
  menu: RefObject<HTMLElement | null>;
  trigger: RefObject<HTMLElement | null>;
  isOpen: boolean;
  onPressOutside: () => void;
};

const keepInWindow = (element: HTMLElement) => {
  const { clientWidth, clientHeight } = document.documentElement;
  const { style, scrollTop } = element;
  const end = clientWidth - DISTANCE;
  Object.assign(style, { maxWidth: `${end - DISTANCE}px`, maxHeight: '', translate: '' });

  const { left, right, top } = element.getBoundingClientRect();
  // It may still unfold.
  const bottom = top + element.offsetHeight;
  style.translate = `${Math.max(DISTANCE - left, Math.min(0, end - right))}px`;
  const room = Math.min(bottom, clientHeight - DISTANCE) - Math.max(top, DISTANCE);
  const isLong = room < element.offsetHeight;
  style.overflowY = isLong ? 'auto' : '';
  if (!isLong) return;
  style.maxHeight = `${Math.max(room, LEAST_HEIGHT)}px`;
  element.scrollTop = scrollTop;
};

const showCurrentRow = (element: HTMLElement) => {
  const row = element.querySelector<HTMLElement>('[aria-selected="true"]');
  // Only the menu may scroll, not what it stands on.
  if (row) element.scrollTop = row.offsetTop - (element.clientHeight - row.offsetHeight) / 2;
};

/** For a menu whose rows take the focus. */
export const useOpenMenu = ({ menu, trigger, isOpen, onPressOutside }: Options) => {
  useOnClickOutside(onPressOutside, [menu, trigger], isOpen);

  // All that a page hears of a press on another program.
  useEffect(() => {
    if (!isOpen) return;
    const leave = () => {
      const { activeElement, body } = document;
      // A row would take the focus with it, and whoever comes back would press keys in vain.
      if (activeElement === body || menu.current?.contains(activeElement)) trigger.current?.focus();
      onPressOutside();
    };
    window.addEventListener('blur', leave);
    return () => window.removeEventListener('blur', leave);
  }, [isOpen, menu, trigger, onPressOutside]);

  // After every drawing, since what it lists may change while it is open.
  useLayoutEffect(() => {
    if (!isOpen || !menu.current) return;
    keepInWindow(menu.current);
    // The row that had the focus may be gone.
    if (document.activeElement === document.body) trigger.current?.focus();
  });

  useLayoutEffect(() => {
    if (isOpen && menu.current) showCurrentRow(menu.current);
  }, [isOpen, menu]);
};
