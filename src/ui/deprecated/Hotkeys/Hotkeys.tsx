import { useLayoutEffect, useRef } from 'react';
import { trackEvent } from '@/common/lib/gtm';
import { getShortcutName } from './getShortcutName';
import { hasPrecedence, joinHotkeys, leaveHotkeys } from './hotkeyPrecedence';

/** Functions by the names of their shortcuts, such as "Escape", "delete" or "cmd+shift+z". */
type KeyMap = Record<string, (() => void) | undefined>;

export type HotkeysProps = {
  keyMap?: KeyMap;
  /** Also for keys that are typed into a field. */
  allowInput?: boolean;
  /** Answers also while a newer listener is mounted. */
  ignorePriority?: boolean;
  /** Leaves the keys to the newest listener too, and falls silent with it. */
  noOverride?: boolean;
};

const isField = (target: EventTarget | null) =>
  target instanceof Element &&
  (/^(input|textarea)$/i.test(target.tagName) || target.hasAttribute('contenteditable'));

/** Draws nothing. Of all that are mounted, the newest answers the window's key presses. */
const Hotkeys = (props: HotkeysProps) => {
  const current = useRef(props);
  useLayoutEffect(() => {
    current.current = props;
  });

  useLayoutEffect(() => {
    const listener = joinHotkeys(!!current.current.noOverride);
    const openedBy = window.event;

    const handleKeyDown = (event: KeyboardEvent) => {
      // The press that opened a dialog must not answer it too, nor press the button focused there.
      if (event === openedBy) {
        if (document.activeElement !== event.target) event.preventDefault();
        return;
      }
      // While a letter is being composed, Enter and Escape belong to it.
      if (event.isComposing) return;
      // The browser's own dialogs close by Escape, unless somebody answers it.
      if (document.querySelector('dialog[open]')) return;

      const { keyMap, allowInput, ignorePriority } = current.current;
      if (!ignorePriority && !hasPrecedence(listener)) return;
      if (!allowInput && isField(event.target)) return;

      const name = getShortcutName(event);
      const run = name && keyMap?.[name];
      if (typeof run !== 'function') return;
      event.preventDefault();
      run();
      trackEvent('Hotkey', { shortcut: name });
    };

    window.addEventListener('keydown', handleKeyDown);
    return () => {
      window.removeEventListener('keydown', handleKeyDown);
      leaveHotkeys(listener);
    };
  }, []);

  return null;
};

export default Hotkeys;
