import type { RefObject } from 'react';
import { useCallbackRef } from '@/libs/hooks/useCallbackRef';
import { useEventListenerOnElement } from '@/libs/hooks/useEventListenerOnElement';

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
    if (!isAccepted(start + event.data + end)) event.preventDefault();
  });
  useEventListenerOnElement(inputRef, 'beforeinput', refuseOthers);
};
