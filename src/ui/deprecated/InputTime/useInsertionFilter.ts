import type { RefObject } from 'react';
import { useCallbackRef } from '@/libs/hooks/useCallbackRef';
import { useEventListenerOnElement } from '@/libs/hooks/useEventListenerOnElement';

/** What people type between hours and minutes; the field writes a colon. */
export const SEPARATOR = /^[:.,\s]$/;

/** Refuses what is typed or pasted before it is written, so that caret and undo stay as they are. */
export const useInsertionFilter = (
  inputRef: RefObject<HTMLInputElement | null>,
  isAccepted: (text: string) => boolean,
) => {
  const refuseOthers = useCallbackRef((event: Event) => {
    const input = inputRef.current;
    if (!input || !(event instanceof InputEvent) || event.data === null) return;
    const { value, selectionStart, selectionEnd } = input;
    const start = value.slice(0, selectionStart ?? value.length);
    const end = value.slice(selectionEnd ?? value.length);
    const meant = event.data.replace(SEPARATOR, ':');
    const isMeant = isAccepted(start + meant + end);
    if (isMeant && meant === event.data) return;
    event.preventDefault();
    if (isMeant) document.execCommand('insertText', false, meant);
  });
  useEventListenerOnElement(inputRef, 'beforeinput', refuseOthers);
};
