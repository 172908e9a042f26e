/** Focuses the field with the caret behind its text. */
export const focusInput = (input?: HTMLInputElement | HTMLTextAreaElement | null): void => {
  if (!input) return;
  input.focus();
  // Number and e-mail fields have no caret that a page may place.
  if (input.selectionStart !== null) {
    input.setSelectionRange(input.value.length, input.value.length);
  }
};
