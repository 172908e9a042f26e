import { type RefObject, useEffect, useRef } from 'react';
import { useCallbackRef } from '@/libs/hooks/useCallbackRef';

/** All but "input" leave the text alone; they tell where the selection was before an edit. */
const EVENTS = [
  'input',
  'keydown',
  'keyup',
  'mousedown',
  'mouseup',
  'select',
  'contextmenu',
  'drop',
];

/** Takes back each edit that the pattern doesn't accept, before anybody else hears of it. */
export const usePatternFilter = (
  inputRef: RefObject<HTMLInputElement | null>,
  isAccepted: ((text: string) => boolean) | null,
  onText: (text: string) => void,
) => {
  const accepted =
    useRef<Pick<HTMLInputElement, 'value' | 'selectionStart' | 'selectionEnd'>>(null);
  const reportText = useCallbackRef(onText);

  useEffect(() => {
    const input = inputRef.current;
    if (!input) return;

    const filter = () => {
      const { value, selectionStart, selectionEnd } = input;
      if (!isAccepted || isAccepted(value)) {
        accepted.current = { value, selectionStart, selectionEnd };
      } else if (accepted.current) {
        input.value = accepted.current.value;
        input.setSelectionRange(accepted.current.selectionStart, accepted.current.selectionEnd);
      } else {
        input.value = '';
      }
      reportText(input.value);
    };

    for (const name of EVENTS) input.addEventListener(name, filter);
    return () => {
      for (const name of EVENTS) input.removeEventListener(name, filter);
    };
  }, [inputRef, isAccepted, reportText]);
};
