/**
 * Writes into the field in use as its user would: undo takes it back, and the field's listeners
 * hear of it. False where that can't be done. A text set as `value` spoils undo, and redo then
 * writes old digits between the new ones.
 */
export const replaceText = (input: HTMLInputElement, text: string) => {
  if (input.ownerDocument.activeElement !== input) return false;
  const shown = input.value;
  let kept = 0;
  while (kept < text.length && shown[kept] === text[kept]) kept += 1;
  input.setSelectionRange(kept, shown.length);
  const command = kept === text.length ? 'delete' : 'insertText';
  // Tests run where there is no such function.
  return Boolean(document.execCommand?.(command, false, text.slice(kept)));
};
