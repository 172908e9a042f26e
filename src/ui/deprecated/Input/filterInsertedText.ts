/**
 * Asks `read` of each text that is typed, pasted or dropped what to insert in its place. What it
 * refuses leaves the text, the selection and the steps to undo as they were.
 */
export const filterInsertedText = (input: HTMLInputElement, read: (text: string) => string) =>
  input.addEventListener('beforeinput', (event) => {
    const { data } = event;
    if (!data || event.isComposing) return;
    const text = read(data);
    if (text === data) return;
    event.preventDefault();
    // No other way to insert a text can be undone.
    if (text) document.execCommand('insertText', false, text);
  });
