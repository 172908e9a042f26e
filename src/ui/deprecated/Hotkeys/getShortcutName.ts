/**
 * Turns a key press into the name that a keyMap is looked up by, or into undefined for one that
 * names no shortcut, such as any with Alt.
 */
type KeyPress = Pick<KeyboardEvent, 'key' | 'altKey' | 'ctrlKey' | 'metaKey' | 'shiftKey'>;

const toKeyName = (key: string) => {
  if (key === 'Backspace' || key === 'Delete') return 'delete';
  // Names such as "Escape" keep their capitals; single characters lose them, so Caps Lock makes no
  // difference.
  return key.length === 1 ? key.toLowerCase() : key;
};

/** Such as "a", "Escape" or "cmd+shift+z"; "cmd+" stands for Ctrl too. */
export const getShortcutName = ({ key, altKey, ctrlKey, metaKey, shiftKey }: KeyPress) => {
  if (!key || altKey || key === 'Meta' || key === 'Control') return undefined;
  const name = toKeyName(key);
  return `${metaKey || ctrlKey ? 'cmd+' : ''}${shiftKey && name === 'z' ? 'shift+' : ''}${name}`;
};
